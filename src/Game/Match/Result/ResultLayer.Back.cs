namespace Game;

// The way back to the mode that the game belongs to, which asks the server for its new state.
public sealed partial class ResultLayer
{
    bool isLeaving;                             // a second request would lead on twice

    void Leave()
    {
        isLeaving = true;
        KivNetAPI.Watch(() => isLeaving = false, goToBack);
    }

    void goToBack()
    {
        var (lobby, events) = (UILobby.Instance, LiveEventManager.Instance);
        switch (m_pGameResult.gameType)
        {
            case "LEAGUE": gotoLeaguePlayerExpList(); break;
            case "LADDER": KivNetAPI.GetCurrentLadder(this, process); break;
            case "FRIEND": KivNetAPI.GetFriends(this, process); break;
            case "TOURNAMENT": KivNetAPI.GetTournament(this, process, processError); break;
            case "CLASSIC": KivNetAPI.GetClassic(this, process); break;
            case "CLAN": KivNetAPI.PostProceedClanWar(this, lobby.ChangeClubMatchView, lobby.ProcessClanGameError); break;
            case "FRIEND_LEAGUE": KivNetAPI.GetFriendLeague(this, process); break;
            case "CVC": KivNetAPI.ProceedCvCGame(this, process); break;
            case var type when type == "SINGLE" || type == events.keyType:
                events.clicked = true;
                events.RequestSpecialChallengeCurrent(events.currentSpecialChallengeId);
                break;
            case "ARENA":
                EnableStatusBar();
                LayerChangeHelper.Create<ArenaMainLayerChangeHelper>().ChangeLayer(new() { ["arenaId"] = ArenaManager.Instance.CurrentArenaId });
                break;
            default: lobby.LeaveGame(); break;
        }
    }

    void gotoLeaguePlayerExpList()
    {
        SlideStatusUp();
        UILobby.Instance.SetLayerType(LAYER_TYPE.LEAGUE_PLAYER_EXP_LIST);
        if (UILobby.Instance.currentLayer == this) UILobby.Instance.LeaveGame();              // it couldn't be opened
    }

    void process(JsonNode answer)
    {
        var data = GameData.Instance;
        switch (m_pGameResult.gameType)
        {
            case "LADDER": data.CurrentLadderData = answer; break;
            case "FRIEND" or "FRIEND_LEAGUE": data.CurrentFriendData = answer; break;
            case "TOURNAMENT": data.CurrentTournamentData = answer; break;
            case "CLASSIC": data.CurrentClassicData = answer; break;
            case "CVC": data.CurrentCvCData = answer; break;
        }
        EnableStatusBar();
        UILobby.Instance.OnLobby();
    }

    // A mode that is over has no screen to return to.
    bool processError(string errorCode, JsonNode? errorParams)
    {
        UILobby.Instance.LeaveGame();
        return true;
    }

    static void EnableStatusBar()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.setEnabled(true);
    }
}
