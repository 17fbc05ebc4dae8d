using static Game.LAYER_TYPE;

namespace Game;

// Ways to the weekly league of the clans, and to one match in it.
public sealed partial class UILobby
{
    public void processCvC(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLAN_CVC;
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.CVC_VISIT));
        ChangeCvCView(data, false);
    }

    public void ChangeCvCView(JsonNode? data, bool showAni)
    {
        GuideMissionManager.Instance.BannerShow();
        if (IsMissing(data)) return;
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLAN_CVC;
        GameData.Instance.CurrentCvCData = data;
        var type = JsonUtils.GetString(data, "type");
        LegacyLog.Log("<<--- UILobby.ChangeCvCView.type = " + type);
        switch (type)
        {
            case "NOT_MATCH":
                DelCvcMatchLayer();
                SetLayerType(CLAN_IMPOSSIBLE_MATCH_LAYER, data);
                break;
            case "REST": OpenClosed(CLAN_MATCH_CLOSED_LAYER, data, ClanMatchClosedLayer.LAYER_TYPE.CVC_MATCH_CLOSED); break;
            case "READY": OpenClosed(CLAN_MATCH_READY_LAYER, data, ClanMatchClosedLayer.LAYER_TYPE.CVC_MATCH_READY); break;
            case "MAIN":
                DelCvcMatchLayer();
                SetLayerType(CLAN_MATCH_LAYER, data);
                break;
            case "PLAYING": ChangeMatch(JsonUtils.GetNode(data, "gameState"), isDelayed: true); break;
            case "null": gotoMain(null); break;
        }
    }

    public void processCvCMatch(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLAN_CVC;
        ChangeCvCMatchView(data);
    }

    public void ChangeCvCMatchView(JsonNode? data)
    {
        Popup.Instance.HideAll();
        if (JsonUtils.GetString(data, "state") == "TACTIC") SlideStatusBarUp();
        ChangeMatch(data, isDelayed: false);
    }

    // The state of one match. Out of the weekly view the club changes only when the game has been shown.
    void ChangeMatch(JsonNode? game, bool isDelayed)
    {
        switch (JsonUtils.GetString(game, "state"))
        {
            case "NOT_MATCHED":
                SetTeam(game);
                ChangeCvCView(JsonUtils.GetNode(game, "info"), false);
                break;
            case "TACTIC":
                UpdateTeam(game, isDelayed);
                Open<KeyPlayerLayer>(KEY_PLAYER, null, screen => screen.SetInfo(KeyPlayerLayer.MATCH_TYPE.CVC, new LadderMatchInfo(game)));
                break;
            case "PLAYING": SetLayerType(GAME_LOADING, game); break;
            case "FINISHED": ShowResult(game!, wasLeft: isDelayed); break;
            case "null": gotoMain(null); break;
        }
    }

    void OpenClosed(LAYER_TYPE layerType, JsonNode data, ClanMatchClosedLayer.LAYER_TYPE shown)
    {
        DelCvcMatchLayer();
        Open<ClanMatchClosedLayer>(layerType, data, screen => screen.SetLayerType(shown));
    }

    /// <summary>The way back doesn't lead into a match that has changed.</summary>
    public void DelCvcMatchLayer()
    {
        foreach (var layerType in new[] { CLAN_MATCH_READY_LAYER, CLAN_MATCH_ATTACK_LAYER, CLAN_MATCH_DEFENSE_LAYER, CLAN_MATCH_RESULT_SUMMARY_LAYER })
            LayerBackHelper.Instance.Remove(layerType);
    }

    /// <summary>Whoever comes back from another mode looks at the line-ups of the battle again.</summary>
    public void ProcessCvCMatch(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLAN_CVC;
        SetLayerType(CLAN_MATCH_ATTACK_LAYER, data);
    }

    public void ProcessCvCMatchLog(JsonNode data) => SetLayerType(CLAN_MATCH_DEFENSE_LAYER, data);
    public void processCvCLeaderboard(JsonNode data) => SetLayerType(CLAN_MATCH_LEADERBOARD, data);
    public void processClanStadiumLeaderboard(JsonNode data) => SetLayerType(CLAN_STADIUM_LEADERBOARD, data);

    public void GotoCVCResultSummaryLayer() => KivNetAPI.GetCvCResultSummary(this, ProcessResultSummary, ProcessClanError);
    public void ProcessResultSummary(JsonNode data) => Open<ClanMatchClosedLayer>(CLAN_MATCH_RESULT_SUMMARY_LAYER, data,
        screen => screen.SetLayerType(ClanMatchClosedLayer.LAYER_TYPE.CVC_RESULT_SUMMARY));
}
