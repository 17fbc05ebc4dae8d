namespace Game;

/// <summary>What a training has brought: a swing, then point by point. It may be tried again before it is accepted.</summary>
public sealed class TrainingResultPopup : UIPopup
{
    const int Great = 3, Excellent = 5;

    [Node] KivRefPrefab m_refCard = null!;
    [Node] KivSpriteChanger m_sprChangerTotalValueIcon = null!;
    [Node] KivSwitch m_switchIsPitcher = null!;
    [Node] List<KivSpriteChanger> m_listSprChangerStat = [];
    [Node] KivButton m_btnRetry = null!, m_btnConfirm = null!;
    [Node] TrainingResultEventReciever m_anim = null!;
    readonly int[] points = new int[5];
    PlayerCardBig m_playerCard = null!;
    InstructResult m_instructResult = null!;
    int m_currentTotalStatNum;
    bool _isInstructed;

    public static void create(InstructResult result, bool isInstructed, bool isAccumulate) => Open<TrainingResultPopup>("trainingResultPopup", isAccumulate).SetInfo(result, isInstructed);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_refCard.OnCreate += card => m_playerCard = card.Get<PlayerCardBig>()!;
    }

    public void ShowSample(JsonNode data) => SetInfo(new(data), !JsonUtils.GetBool(data, "isNew"));

    // One that was seen before is there at once.
    void SetInfo(InstructResult result, bool isInstructed)
    {
        Begin(result);
        if (!isInstructed)
        {
            OnFinishAnimCasting();
            return;
        }
        foreach (var stat in result.listStat) Count(stat);
        m_anim.Play("result_fx_keepState");
        ShowResult();
    }

    void Begin(InstructResult result)
    {
        (m_instructResult, m_currentTotalStatNum, _isInstructed) = (result, 0, false);
        foreach (var card in new[] { result.oldPlayer, result.newPlayer }) GameContext.Instance.GetRoster().SetAllStarRecordEffectApply(card);        // as in the list
        Array.Clear(points);
        ShowPoints();
        m_btnRetry.Node.Active = m_btnConfirm.Node.Active = false;
        m_switchIsPitcher.SetCase(result.oldPlayer.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? "true" : "false");
        m_playerCard.SetInfo(new(result.oldPlayer, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, false));
        m_sprChangerTotalValueIcon.SetSprite($"{result.totalInstructStat}");
    }

    // ---- point by point: each clip calls for the next step

    internal void OnFinishAnimCasting()
    {
        // what this training has brought, not the points that were kept
        var (sound, clip) = m_instructResult.listStat.Count switch { < Great => (SoundPlayer.SOUND_TRAINING_GOOD, "good"), < Excellent => (SoundPlayer.SOUND_TRAINING_GREAT, "great"), _ => (SoundPlayer.SOUND_TRAINING_EXCELLENT, "excellent") };
        SoundPlayer.Instance.Play(sound);
        m_anim.Play("result_fx_shot_" + clip);
    }

    internal void OnFinishAnimResultShot() => m_anim.Play("result_fx_windowMoving");

    internal void OnFinishAnimStatAppear()
    {
        ShowPoints();
        while (m_currentTotalStatNum < m_instructResult.listStat.Count)
        {
            int row = Count(m_instructResult.listStat[m_currentTotalStatNum++]);
            if (row < 0) continue;
            ShowPoints();
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_TRAINING_POINT);
            m_anim.Play($"result_fx_statAppear_{row + 1}");
            return;
        }
        ShowResult();
    }

    // Its row; -1 for a rating that nobody knows.
    int Count(string stat)
    {
        int row = stat switch
        {
            "CONTACT" or "MOVEMENT" => 0, "POWER" or "CONTROL" => 1, "BATTING_EYE" or "OSLG" => 2, "SPEED" or "MT" => 3, "DF" or "STAMINA" => 4, _ => -1,
        };
        if (row >= 0) points[row]++;
        return row;
    }

    void ShowPoints()
    {
        foreach (var (changer, count) in m_listSprChangerStat.Zip(points)) changer.SetSprite($"{count}");
    }

    void ShowResult()
    {
        ShowPoints();
        m_playerCard.SetInfo(new(m_instructResult.newPlayer, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE));
        m_btnRetry.Node.Active = m_instructResult.remainRetryCnt > 0;
        m_btnConfirm.Node.Active = _isInstructed = true;
    }

    // ---- once more

    void OnClickRetry()
    {
        TrainingStatResetPopup.create(m_instructResult.retryCash, m_instructResult.remainRetryCnt, Screen == null ? [] : Screen.Info.OddsFor(m_instructResult.oldPlayer),
            () => KivNetAPI.Repeat(this, () => KivNetAPI.retryInstruct(null, m_instructResult.slotNo, processRetry, processError)), true);
    }

    void processRetry(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        if (IsDestroyed) return;
        Begin(new(JsonUtils.GetNode(data, "result")));
        m_anim.Play("result_fx_reTraining");
    }

    // ---- accepting

    void OnClickConfirm() => FinishTraining();

    public override void onBackBtnClick()
    {
        if (_isInstructed) FinishTraining();
    }

    static TrainingLayer? Screen => UILobby.Exists ? UILobby.Instance.TrainingLayer : null;

    void FinishTraining() => KivNetAPI.Repeat(this, () => KivNetAPI.finishInstruct(null, m_instructResult.slotNo, processFinish, processError));

    // Also when the player has gone elsewhere: then only the roster is renewed.
    void processFinish(JsonNode data)
    {
        var info = new InstructInfo(JsonUtils.GetNode(data, "info"));
        if (info.roster is { } roster) GameContext.Instance.SetRoster(roster, true);
        var screen = Screen;
        if (IsDestroyed || screen == null) return;
        screen.SetInstInfoData(info);
        var achievements = CompleteAchv.Of(data);
        if (achievements.Count > 0) CompleteAchvPopup.create(achievements, () => OnFinishTraining(screen), true);
        else OnFinishTraining(screen);
    }

    void OnFinishTraining(TrainingLayer screen)
    {
        screen.SetActiveListLayer(GameContext.Instance.GetRoster().GetPlayer(m_instructResult.newPlayer.playerId));
        Hide();
    }

    static bool processError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "NOT_ENOUGH_CASH") return false;
        NotEnoughCashPopup.create(null, true, errorParams);
        return true;
    }
}
