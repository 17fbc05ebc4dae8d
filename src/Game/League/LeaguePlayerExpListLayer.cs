namespace Game;

/// <summary>After a league game: what each player of the line-up has learned. It stays until the player goes on, be it to the points of a new level.</summary>
public sealed class LeaguePlayerExpListLayer : CommonLayer
{
    const string Starter = "SP", Closer = "CP", Reliever = "RP";

    [Node] List<LeaguePlayerExpListSlot> m_listFielderExpSlot = [], m_listPitcherRpExpSlot = [];
    [Node] LeaguePlayerExpListSlot m_spExpSlot = null!, m_cpExpSlot = null!;
    [Node] Node m_btnPoints = null!, goButtons = null!, coach = null!;
    GameResultHeader? m_pGameResult;
    int m_runningCnt;                           // slots that still show something
    int risen;                                  // who has new points to spend, if the player wants to go there
    bool isLeaving;

    public override void SetInfo(JsonNode? data)
    {
        SampleGame.Take(data);
        DisableAllSlot();
        SetInfo(GameData.Instance.GetGameResultHeader());
    }

    void DisableAllSlot()
    {
        foreach (var slot in m_listFielderExpSlot.Concat(m_listPitcherRpExpSlot).Append(m_spExpSlot).Append(m_cpExpSlot)) slot.SetActive(false);
    }

    public void SetInfo(GameResultHeader? game)
    {
        m_pGameResult = game;
        (isLeaving, risen) = (false, 0);
        m_btnPoints.Active = false;
        OnUpdate();
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_WIN, .5f);
        initList();
    }

    // Automatic games go on by themselves, and what lies over them has the coach's corner.
    protected override void OnUpdate() => goButtons.Active = coach.Active = !AutoLeagueManager.Instance.IsNowAutoPlaying();

    static GameResultTeamSet Own(GameResultHeader game) => GameContext.Instance.IsMyTeam(game.homeTeam.teamId) ? game.home : game.away;

    PlayerExp? Risen => m_pGameResult is { IsComplete: true } game ? game.playerExps.Find(e => e.Rises(Own(game).players.GetValueOrDefault(e.playerId)?.bonusMaxLv ?? 0) && !IsSpent(e)) : null;

    // A game that was left before its end may be seen after its points were spent, or after the player has gone.
    static bool IsSpent(PlayerExp exp) => GameContext.Instance.GetRoster().FindPlayer(exp.playerId) is not { } card || card.lv > exp.lv && card.GetRemainBonusStat() <= 0;

    // Not before the player has seen who it was.
    void ShowPoints() => m_btnPoints.Active = !TutorialManager.IsRunning && Risen is not null;

    void initList()
    {
        if (m_pGameResult is not { IsComplete: true } game)
        {
            AskForLeague();
            return;
        }
        var side = Own(game);
        SeenCards.Instance.Add(GameContext.Instance.GetRoster().players.Where(p => side.pitcherIds.Contains(p.playerId) || side.startings.Exists(s => s.playerId == p.playerId)));
        int mvp = game.winStatus == WinStatus.WIN && game.momPlayerId >= 1 ? game.momPlayerId : 0;
        m_runningCnt = side.startings.Count + side.pitcherIds.Count;
        for (int k = 0; k < side.startings.Count; k++) makeSlot(side, side.startings[k].playerId, side.startings[k].posStr, mvp, m_listFielderExpSlot.ElementAtOrDefault(k));
        int relievers = 0;
        foreach (int id in side.pitcherIds)
        {
            bool isStarter = side.players.GetValueOrDefault(id)?.pitPos == PitcherPosition.PITCHER_POS_SP;
            if (isStarter && !m_spExpSlot.Node.Active) makeSlot(side, id, Starter, mvp, m_spExpSlot);
            else if (!isStarter && id == side.cpId) makeSlot(side, id, Closer, mvp, m_cpExpSlot);
            else makeSlot(side, id, Reliever, mvp, m_listPitcherRpExpSlot.ElementAtOrDefault(relievers++));
        }
    }

    // Whoever has no place here, or learned nothing, is done at once.
    void makeSlot(GameResultTeamSet side, int playerId, string position, int mvp, LeaguePlayerExpListSlot? slot)
    {
        if (slot != null && side.players.GetValueOrDefault(playerId) is { } player && findPlayerExp(playerId) is { } exp) slot.SetActive(true, player, position, exp, playerId == mvp, onSlotFinished, ShowPoints);
        else onSlotFinished();
    }

    PlayerExp? findPlayerExp(int playerId) => m_pGameResult!.playerExps.Find(e => e.playerId == playerId);

    void onSlotFinished()
    {
        if (--m_runningCnt <= 0 && AutoLeagueManager.Instance.IsNowAutoPlaying()) AskForLeague();
    }

    void AskForLeague()
    {
        if (isLeaving) return;
        isLeaving = true;
        KivNetAPI.Watch(() => isLeaving = false, () => KivNetAPI.GetCurrentLeague(this, process, processError, onMsg));
    }

    void OnClickGoOn() => GoOn(0);
    void OnClickPoints() => GoOn(Risen!.playerId);

    // The last press counts, also after a lost answer.
    void GoOn(int risen)
    {
        this.risen = risen;
        AskForLeague();
    }

    void process(JsonNode data)
    {
        GameData.Instance.CurrentLeagueData = data;
        if (StatusBar.Instance != null) StatusBar.Instance.setEnabled(true);
        UILobby.Instance.OnLobby();
        if (risen != 0) LinkController.OpenTraining(risen);
    }

    bool processError(string errorCode, JsonNode? errorParams) => UILobby.Instance.changeLeagueView(errorCode, errorParams, false);

    void onMsg(Msg msg)
    {
        if (msg.msgType != (int)MSG_TYPE.SERVER_ERROR) return;
        isLeaving = false;
        AskForLeague();
    }

    protected override void GoBack() => OnClickGoOn();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        GameContext.Instance.setPreventAuthRefresh(false);
    }
}
