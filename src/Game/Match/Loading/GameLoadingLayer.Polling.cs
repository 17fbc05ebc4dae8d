using static Game.GameData.MATCH_TYPE;

namespace Game;

// Asks the mode for its result until there is one.
public partial class GameLoadingLayer
{
    void WaitForResult() => Ask().Forget(this);

    async Task Ask()
    {
        await Seconds(Math.Max(LeastDelay, m_checkDelay));         // an answer may tell none
        RequestCurrentMatch();
    }

    void RequestCurrentMatch()
    {
        var lobby = UILobby.Instance;
        switch (GameData.Instance.CurrentMatchType)
        {
            case LEAGUE: KivNetAPI.GetCurrentLeague(this, ProcessLeague, ProcessLeagueError, onMsg); break;
            case CLASSIC: KivNetAPI.GetClassic(this, ProcessClassic, onMsg); break;
            case LADDER or FRIEND: KivNetAPI.GetLadderResult(this, ProcessLadder, onMsg); break;
            case CLAN or CLAN_CVC: KivNetAPI.GetCvCResult(this, ProcessCvC, onMsg); break;
            case CLUB_MATCH: KivNetAPI.GetClanWarPlay(this, lobby.ChangeClubMatchView, null, onMsg); break;
            case ARENA: KivNetAPI.GetArenaResult(this, $"{ArenaManager.Instance.CurrentArenaId}", ProcessArena, onMsg); break;
            case SINGLE:
                LiveEventManager.Instance.matchResultCallback = SetLoading;
                LiveEventManager.Instance.RequestPlayResult();
                break;
        }
    }

    /// <summary>After the popup of a failed request, the same is asked again.</summary>
    public void onMsg(Msg msg)
    {
        if (msg.msgType == (int)MSG_TYPE.SERVER_ERROR) RequestCurrentMatch();
    }

    // The new club is shown when the game has been.
    void ShowGame(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data, isDelayed: true);
        if (TakeResult(data)) SetLoading();
    }

    void ProcessLeague(JsonNode data)
    {
        GameData.Instance.CurrentLeagueData = data;
        if (JsonUtils.GetNode(data, "team") is not null && JsonUtils.GetNode(data, "gameResult") is not null)
        {
            ShowGame(data);
            return;
        }
        UILobby.Instance.ChangeLeagueView();
        StatusBar.Return();
    }

    bool ProcessLeagueError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "ALREADY_PLAYING_LEAGUE") return UILobby.Instance.changeLeagueView(errorCode, errorParams, false);
        m_checkDelay = JsonUtils.GetInt(errorParams, "checkDelay");
        WaitForResult();
        return true;
    }

    void ProcessClassic(JsonNode data)
    {
        if (JsonUtils.GetString(data, "type") == "PLAYING")
        {
            WaitForResult();
            return;
        }
        GameData.Instance.CurrentClassicData = data;
        ShowGame(data);
    }

    void ProcessLadder(JsonNode data) => ProcessState(data, d => GameData.Instance.CurrentLadderData = d, _ => UILobby.Instance.ChangeLadderView());
    void ProcessCvC(JsonNode data) => ProcessState(data, d => GameData.Instance.CurrentCvCData = d, UILobby.Instance.ChangeCvCMatchView);

    void ProcessState(JsonNode data, Action<JsonNode?> keep, Action<JsonNode> showMode)
    {
        switch (JsonUtils.GetString(data, "state"))
        {
            case "PLAYING": WaitForResult(); break;
            case "FINISHED":
                keep(data);
                ShowGame(data);
                break;
            case "NOT_MATCHED":
                GameContext.Instance.TakeTeam(data);
                keep(JsonUtils.GetNode(data, "info"));
                showMode(data);
                break;
            default: UILobby.Instance.LeaveGame(); break;
        }
    }

    void ProcessArena(JsonNode data)
    {
        m_checkDelay = JsonUtils.GetInt(data, "checkDelay");
        if (JsonUtils.GetNode(data, "gameResult") is null) WaitForResult(); else ShowGame(data);
    }

    // ---- no game to show

    static void LeaveToMode()
    {
        GameContext.Instance.updateTeamDelay((int)StatusBar.REFRESH_TYPE.ALL);
        if (GameData.Instance.CurrentMatchType == LEAGUE) KivNetAPI.GetCurrentLeague(null, UILobby.Instance.processLeagueMain); else UILobby.Instance.LeaveGame();
    }
}
