namespace Game;

/// <summary>What both layouts of the ladder's main screen share: looking for an opponent, and the season's reward.</summary>
public abstract class LadderMainCommonLayer : CommonLayer
{
    [Node] LadderMainRewardLayerButton _rewardLayerButton = null!;
    [Node] Label _lbHeader = null!;
    [Node] KivRemainTimer _remainTimer = null!;
    [Node] KivSwitch _switchMode = null!;
    [Node] KivButton btnRanking = null!;

    protected LadderMainInfo Info { get; private set; } = new(null);
    protected int Tier { get; private set; }
    protected int PrevTier { get; private set; }
    protected int SeasonRankId { get; private set; }
    protected List<CompleteAchv> CompleteAchvs { get; private set; } = [];

    public override void SetInfo(JsonNode? data)
    {
        LadderMainInfo.Take(data);
        base.SetInfo(data!);
        Fill();
    }

    /// <summary>Shows the session's season anew.</summary>
    public void Fill()
    {
        LayerBackHelper.Instance.Remove(LAYER_TYPE.LADDER_JOIN);
        StatusBar.Return();
        var data = GameData.Instance.CurrentLadderData;
        (Tier, PrevTier, SeasonRankId) = (JsonUtils.GetInt(data, "tier"), JsonUtils.GetInt(data, "prevTier"), JsonUtils.GetInt(data, "seasonRankId"));
        CompleteAchvs = CompleteAchv.Take(data);
        Info = LadderMainInfo.Current;
        _switchMode.SetCase(Info.mode == nameof(LadderMainInfo.MODE_TYPE.REWARD) ? Info.mode : Info.isMatched ? "MATCHED" : nameof(LadderMainInfo.MODE_TYPE.READY));
        _lbHeader.Fill(Info.year, Info.no);
        bool isReady = Info.mode == nameof(LadderMainInfo.MODE_TYPE.READY);
        ulong end = isReady ? KivUtils.TimeToAsk(Info.endDate) : Info.endDate;
        _remainTimer.Node.Active = !KivUtils.IsEndRemainTime(end);
        _remainTimer.SetInfo(end, true, isReady ? () => WhenFree(proceed) : static () => { });
        _rewardLayerButton.SetInfo(Info.pointRewardInfo);
        btnRanking.SetEnable(isReady, "Contest_RewardFirst");               // it would show the next season
        ShowPanels(Info);
        if (isReady) FollowOthers(() => KivNetAPI.GetCurrentLadder(this, Leaving(data =>
        {
            if (JsonUtils.GetNode(data, "gameResult") is null) SetInfo(data); else UILobby.Instance.processLadder(data);
        })), KivUtils.Tomorrow);
    }

    protected abstract void ShowPanels(LadderMainInfo info);

    // ---- a game

    protected virtual void OnPlay() { }
    protected virtual void OnMatching() { }

    public void OnClickStart()
    {
        if (Info.group.IsWarningAClass())
        {
            KivUtils.CreateCommonOkPopup(LOCALIZINGID.commonPopup_ladder_002, null, false);
            return;
        }
        OnPlay();
        Play(false);
    }

    void Play(bool playForce)
    {
        GameContext.Instance.setPreventAuthRefresh(true);
        KivNetAPI.Watch(OnNoGame, () => KivNetAPI.PlayLadder(this, playForce, Leaving(processPlay), processError));
    }

    static void OnNoGame()
    {
        GameContext.Instance.setPreventAuthRefresh(false);
        GuideMissionManager.Instance.BannerShow();
    }

    public void processPlay(JsonNode data)
    {
        OnMatching();
        GameContext.Instance.TakeTeam(data);
        LadderMatchPopup.create(JsonUtils.GetInt(data, "point"), JsonUtils.GetInt(data, "checkDelay"), JsonUtils.GetInt(data, "tier"), false);
    }

    public bool processError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "EXIST_INJURY_PLAYER") return false;
        CommonYesNoPopup.create(KivUtils.InjuryQuestion(errorParams), onInjuryPlayerConfirm, null, false, false, "League_PlayBall");
        return true;
    }

    void onInjuryPlayerConfirm()
    {
        Popup.Instance.HideAll();
        Play(true);
    }

    // ---- the season's reward

    public void OnClickGetReward() => ReceiveReward(null);

    // The server may want to know the seasons first, or the club that a player comes from.
    void ReceiveReward(YearSelectOption? years)
    {
        bool OnRefused(string code, JsonNode? errorParams) => YearSelectPopup.Answers(code, ReceiveReward);
        KivNetAPI.ReceiveLadderReward(this, data =>
        {
            if (JsonUtils.GetBool(data, "IsOptionRequire")) KivNetAPI.ReceiveLadderReward(this, JsonUtils.GetString(data, "option"), ProcessRecvReward, OnRefused, years);
            else ProcessRecvReward(data);
        }, OnRefused, years);
    }

    void ProcessRecvReward(JsonNode data)
    {
        var pointReward = JsonUtils.GetNode(data, "pointReward");
        CommonRecvRewardPopup.create("LADDER", data, () =>
        {
            if (pointReward is null) End();
            else CommonRecvRewardPopup.create("LADDER_POINT_REWARD", data, End, reward: pointReward);           // the club has both already
        });

        // Without the new season the old one would offer its reward again.
        void End() => CompleteAchvPopup.Announce(CompleteAchv.Of(data), () => KivNetAPI.Repeat(this, proceed));
    }

    internal override void OnRefused() => WhenFree(proceed);          // it would take a question along

    /// <summary>Asks for the season anew and shows whatever it now needs.</summary>
    public void proceed() => KivNetAPI.GetCurrentLadder(this, data =>
    {
        LayerBackHelper.Instance.RemoveAllAnyCase(GetCurrLayerType());          // whatever comes takes its place
        UILobby.Instance.processLadder(data);
    });

    // ---- ways

    public void OnClickRoster() => Leave(() => LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(null));

    /// <summary>Begins with the season as it stands now, also when a link has led here from the rankings.</summary>
    public void OnClickRanking() => KivNetAPI.GetLadderLeaderboard(this, 1, Leaving(data =>
    {
        StackContext2.Instance.DelParam(LAYER_TYPE.LADDER_LEADERBOARD);
        UILobby.Instance.processLadderMainRank(data);
    }));

    public void OnClickTotalRanking() => KivNetAPI.GetTotalrankMain(this, Leaving(UILobby.Instance.processTotalRank));

    /// <summary>The news as they are read from here.</summary>
    public void processClubHouse(JsonNode data) => UILobby.Instance.gotoNewsLayer(data, NewsLayer.FROM_LAYER.LADDER);
}
