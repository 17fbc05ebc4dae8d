namespace Game;

// A game of an event, from its start to its reward.
public sealed partial class LiveEventManager
{
    JsonNode? playedMatch;
    NEOKAZ.Reward? completeReward;
    Team? teamAfterReward;
    /// <summary>Called once, when the result of the running game is there.</summary>
    public Action? matchResultCallback;

    // ---- playing

    public void RequestPlaySpecialChallenge(int challengeId, SpecialChallengeMatchTeam match)
    {
        currentSpecialChallengeId = challengeId;
        matchResultCallback = null;
        KivNetAPI.Watch(SetAnimConsumeSpecialChallenge(match.listConsume), () => KivNetAPI.PlaySpecialChallenge(this, challengeId, match.matchNo, StartMatch, OnPlayRefused));
    }

    /// <summary>The bar shows at once what a game costs. What it returns takes that back.</summary>
    static Action SetAnimConsumeSpecialChallenge(List<LiveEventConsume> costs)
    {
        var team = GameContext.Instance.GetTeam();
        var had = (team.ap, team.cash, team.energy.currCnt, team.ticket.currCnt);
        foreach (var cost in costs)
            switch (cost.consumeType)
            {
                case "AP" when team.ap >= cost.amount: team.ap -= cost.amount; break;
                case "CASH" when team.cash >= cost.amount: team.cash -= cost.amount; break;
                case "ENERGY" when !StatusBar.IsEnergyFree && team.energy.currCnt >= cost.amount: team.energy.currCnt -= cost.amount; break;
                case "TICKET" when team.ticket.currCnt >= cost.amount: team.ticket.currCnt -= cost.amount; break;
            }
        GameContext.Instance.updateTeam(team, false);
        return () =>
        {
            (team.ap, team.cash, team.energy.currCnt, team.ticket.currCnt) = had;
            GameContext.Instance.updateTeam(team, false);
        };
    }

    void StartMatch(JsonNode data)
    {
        var code = CurrentType switch { LiveEventType.SC_DC_ENERGY => ActionCode.SC_ENERGY_PLAY, LiveEventType.SC_DC_TICKET => ActionCode.SC_TICKET_PLAY, _ => ActionCode.SC_GM_PLAY };
        if (!IsReport) GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(code));
        playedMatch = data;
        GameContext.Instance.TakeTeam(data);
        StatusBar.Leave();
        UILobby.Instance.ShowStartingPitchers(keyType, data);
    }

    bool OnPlayRefused(string code, JsonNode? values)
    {
        switch (code)
        {
            case "INVALID_SC_MATCH" or "EXCEED_SC_PLAY_CNT" or "INVALID_SC_STATUS": KivUtils.CreateDefaultErrorCommonOkPopup(code, GoToMain); return true;
            case "NOT_EXIST_TEAM_ITEM" or "NOT_ENOUGH_TEAM_ITEM": CommonOKPopup.create(Texts.Of("commonPopup_LiveEvent_001"), GoToMain, true); return true;
            default: return false;
        }
    }

    static void GoToMain()
    {
        if (KivUtils.GetCurrLayerType() != LAYER_TYPE.MAIN) UILobby.Instance.ReturnToMain();
    }

    /// <summary>After the starting pitchers.</summary>
    public void StartGameLoading()
    {
        if (playedMatch is not { } match) return;
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.SINGLE;
        UILobby.Instance.Open<GameLoadingLayer>(LAYER_TYPE.GAME_LOADING, null, loading => loading.SetInfoLiveEvent(match));
    }

    // ---- the result

    public void RequestPlayResult() => RequestSpecialChallengeCurrent(currentSpecialChallengeId);

    void RequestResult(int challengeId)
    {
        HideCreatingPopup();
        KivNetAPI.PlayResultSpecialChallenge(this, challengeId, ShowResult, message =>
        {
            if (message.msgType == (int)MSG_TYPE.SERVER_ERROR) RequestPlayResult();
        });
    }

    void ShowResult(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetNode(data, "gameResult") is not { } result) return;
        GameData.Instance.SetGameResultHeader(new(result));
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.SINGLE;
        if (matchResultCallback is { } callback)
        {
            matchResultCallback = null;
            callback();
            return;
        }
        StatusBar.Leave();
        UILobby.Instance.OnLive();
    }

    // ---- the reward

    /// <summary>Shows what the won match brings, then calls back; what the challenge adds waits for CreateCompleteReward. Without a callback it follows at once.</summary>
    public void RequestGetRewardSpcialChallenge(int challengeId, Action? callback) => KivNetAPI.GetRewardSpecialChallenge(this, challengeId, data =>
    {
        teamAfterReward = JsonUtils.GetObject(data, "team", t => new Team(t));
        completeReward = JsonUtils.GetObject(data, "completeReward", r => new NEOKAZ.Reward(r));
        if (JsonUtils.GetNode(data, "reward") is { } won) CommonRecvRewardPopup.create("DEFAULT", WithoutPrize(), null, new(won), Node, Next, 1, false);
        else
        {
            if (teamAfterReward is not null) GameContext.Instance.updateTeam(teamAfterReward, false);
            callback?.Invoke();
        }

        void Next()
        {
            bool isReport = IsReport;
            if (callback is null) CreateCompleteReward(null); else callback();
            if (isReport) GoToMain();
        }

        // Its money is to be seen when the player receives it.
        Team? WithoutPrize()
        {
            var team = JsonUtils.GetObject(data, "team", t => new Team(t));
            if (team is not null && completeReward is { } prize) (team.ap, team.cash) = (team.ap - prize.ap, team.cash - prize.cash);
            return team;
        }
    });

    /// <summary>Shows the prize for so many wins, if there is one.</summary>
    public void CreateCompleteReward(Action? callback)
    {
        var prize = completeReward;
        completeReward = null;
        if (prize is null) callback?.Invoke();
        else CommonRecvRewardPopup.create("DEFAULT", teamAfterReward, null, prize, Node, () => callback?.Invoke(), 1, false);
    }
}
