namespace Game;

/// <summary>A challenge: its matches on a wheel of posters, and the road of prizes. A match that was just won is celebrated first.</summary>
public sealed class LiveEventSpecialChallengeLayer : CommonLayer
{
    const LAYER_TYPE Type = LAYER_TYPE.LIVE_EVENT_SPECIAL_CHALLENGE;
    const float Arrival = .4f;                  // the screen is in full view

    [Node] KivCoverPageScroll coverPageScroll = null!;
    [Node] LiveEventSpecialChallengeSlot goMatchSlot = null!;
    [Node] SpecialChallengeStageGauge stageGauge = null!;
    [Node] ConsumptionResources goCost = null!;
    [Node] KivLabelChangerParser lbTitle = null!;
    [Node] KivRemainTimer remainTimer = null!;
    [Node] KivButton btnGameStart = null!;
    [Node] Label lbPlayCnt = null!, lbUntil = null!;
    [Node] List<Node> goPostSeason = [];
    [Node] Node goPlayCnt = null!, goArrowLeft = null!, goArrowRight = null!, touchLeft = null!, touchRight = null!;
    SpecialChallengeLobby lobby = null!;
    int currentMatch;
    bool isRewardTaken, isCelebrating;

    static LiveEventManager Events => LiveEventManager.Instance;
    SpecialChallengeMatchTeam Match => lobby.listMatchTeam[currentMatch];
    string ChallengeKey => $"{lobby.endDate}";
    string UniqueMatchId => $"{GameContext.Instance.GetTeam().teamId}{lobby.specialChallengeId}{lobby.matchDateId}{Match.matchNo}";
    // A win that hasn't been celebrated yet.
    bool IsJustWon(int index) => index < lobby.listMatchTeam.Count && lobby is { IsReward: true, isFirstWin: true } && !isRewardTaken && index == lobby.lastPlayMatchNo - 1 && !SpecialChallengeSaveData.Load().ContainsMatchId(ChallengeKey, UniqueMatchId);

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        StatusBar.Return();
        GameContext.Instance.PreventAuthRefresh(this);
        lobby = new(data);
        remainTimer.SetInfo(lobby.matchRefreshDate);
        currentMatch = FirstShown();
        bool isJustWon = IsJustWon(currentMatch);
        ShowMatches(isJustWon);
        bool isReport = Events.IsReport, isPostSeason = Events.CurrentType == LiveEventType.PS_CHALLENGE;
        stageGauge.Node.Active = !isReport;
        if (!isReport)
            stageGauge.SetInfo(lobby.listMatchTeam.Count(m => m.matchClear) - (isJustWon ? 1 : 0),
                [.. lobby.listMatchTeam.Select(m => lobby.listCompleteReward.Find(r => r.clearCnt == m.matchNo))]);
        goPlayCnt.Active = lobby.maxPlayCnt > 0;
        CountGames().Forget(this);
        lbTitle.SetLabel(isReport ? 1 : isPostSeason ? 2 : 0);
        lbUntil.Id = isReport || isPostSeason ? "Challenge_EndsIn" : "Challenge_NewIn";             // only the manager's is on every week
        foreach (var sign in goPostSeason) sign.Active = isPostSeason;
        AskAfter(lobby.matchRefreshDate, () => Events.Open(lobby.specialChallengeId));          // it goes on with new matches, or has ended
    }

    // Of this day: the next one begins from nothing.
    int Played => lobby.dailyRefreshDate > 0 && KivUtils.IsEndRemainTime(lobby.dailyRefreshDate) ? 0 : lobby.playCnt;

    async Task CountGames()
    {
        lbPlayCnt.Fill(Played, lobby.maxPlayCnt);
        if (Played == 0) return;
        await Until(() => Played == 0);
        lbPlayCnt.Fill(0, lobby.maxPlayCnt);
        ShowStart();
    }

    void ShowStart()
    {
        bool hasGames = lobby.maxPlayCnt == 0 || Played < lobby.maxPlayCnt;
        btnGameStart.SetEnable(Match.open && hasGames, hasGames ? "Event_Locked" : "E_EXCEED_SC_PLAY_CNT");
    }

    /// <summary>The match that stood in the middle, of which challenge and which set of its matches.</summary>
    sealed record Place(int Challenge, ulong Matches, int Match);

    Place PlaceOf(int match) => new(lobby.specialChallengeId, lobby.matchDateId, match);

    // The match just won, the one that stood here before the player went on, or the first that is still to be won.
    int FirstShown()
    {
        int last = lobby.listMatchTeam.Count - 1, open = lobby.listMatchTeam.FindIndex(m => !m.matchClear);
        if (open >= 0 && !Events.IsReport) CurrentMatchSaveData.Save(null);
        int shown = lobby is { IsReward: true, lastPlayMatchNo: > 0 } ? lobby.lastPlayMatchNo - 1
            : StackContext2.Instance.FindParam(Type, typeof(Place)) is Place place && place == PlaceOf(place.Match) ? place.Match
            : open >= 0 ? open : Events.IsReport ? 0 : CurrentMatchSaveData.Find() is not { } saved ? last : saved <= last ? saved : 0;       // it may be another challenge's
        return Math.Clamp(shown, 0, Math.Max(0, last));
    }

    void ShowMatches(bool isJustWon)
    {
        // what lies on the wheel is a page
        goMatchSlot.Node.SetParent(Node);
        goMatchSlot.Node.Active = false;
        foreach (var match in lobby.listMatchTeam) Rows.Add<LiveEventSpecialChallengeSlot>(goMatchSlot.Node, coverPageScroll.Node).SetInfo(match, isJustWon && match.matchNo == lobby.lastPlayMatchNo);
        coverPageScroll.Init();
        coverPageScroll.SetOnStopFun(OnCenter);
        coverPageScroll.SetOnDragFun((_, index) => ShowArrows(index));
        coverPageScroll.SetCenter(currentMatch);
        if (lobby.listMatchTeam.Count > 0) return;
        ShowArrows(0);
        btnGameStart.SetEnable(false);
        goCost.SetInfo([]);
    }

    void OnCenter(Node slot, int index)
    {
        currentMatch = index;
        StackContext2.Instance.DelParam(Type, typeof(Place));
        StackContext2.Instance.PushParam(Type, PlaceOf(index));
        ShowArrows(index);
        ButtonTouch.Enable(touchLeft, goArrowLeft.Active);
        ButtonTouch.Enable(touchRight, goArrowRight.Active);
        ShowStart();
        goCost.SetInfo(Match.listConsume);
        if (lobby.IsReward && !isRewardTaken) Celebrate(slot.Get<LiveEventSpecialChallengeSlot>()!).Forget(this);
    }

    void ShowArrows(int index) => (goArrowLeft.Active, goArrowRight.Active) = (index > 0, index < lobby.listMatchTeam.Count - 1);

    // ---- after a win

    async Task Celebrate(LiveEventSpecialChallengeSlot slot)
    {
        bool isJustWon = IsJustWon(currentMatch);
        isRewardTaken = true;
        if (isJustWon) StackContext2.Instance.DelParam(Type, typeof(Place));            // the next match comes, also if the answer is lost
        if (isJustWon) await Undisturbed(async () =>
        {
            await Seconds(Arrival);
            await slot.StartClearAnimation();
        });
        Events.RequestGetRewardSpcialChallenge(lobby.specialChallengeId, Events.IsReport ? null : isJustWon ? () => GoOn(slot).Forget(this) : () => Events.CreateCompleteReward(() => TakeNewMatches()));
        SpecialChallengeSaveData.Load().AddUniqueMatchId(ChallengeKey, UniqueMatchId);
    }

    async Task GoOn(LiveEventSpecialChallengeSlot slot)
    {
        await Undisturbed(async () =>
        {
            await slot.StartRewardItemListAnimation();
            await stageGauge.StartGaugeFillAnimation();
        });
        Events.CreateCompleteReward(() =>
        {
            if (!TakeNewMatches() && currentMatch < lobby.listMatchTeam.Count - 1) coverPageScroll.CurUp();
        });
    }

    // When their time has come, they only waited for the reward.
    bool TakeNewMatches()
    {
        if (lobby.matchRefreshDate == 0 || !KivUtils.IsEndRemainTime(lobby.matchRefreshDate)) return false;
        Events.Open(lobby.specialChallengeId);
        return true;
    }

    // Touches and the back key wait.
    async Task Undisturbed(Func<Task> show)
    {
        isCelebrating = true;
        try
        {
            using var blocker = EmptyPopup.create();
            await show();
        }
        finally
        {
            isCelebrating = false;
        }
    }

    public override void OnClickBack()
    {
        if (isCelebrating) return;
        Events.returnsToList = IsAvailableBack();
        base.OnClickBack();
    }

    protected override void OnDestroy()
    {
        GameContext.Instance.setPreventAuthRefresh(false);
        base.OnDestroy();
    }

    // ---- playing

    void OnClickGameStart()
    {
        if (coverPageScroll.IsTurning) return;
        if (lobby.IsAllClear && !Events.IsReport) CurrentMatchSaveData.Save(currentMatch);
        Events.RequestPlaySpecialChallenge(lobby.specialChallengeId, Match);
    }
}
