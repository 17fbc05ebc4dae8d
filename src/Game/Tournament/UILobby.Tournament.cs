using static Game.LAYER_TYPE;

namespace Game;

// Ways to the tournament.
public sealed partial class UILobby
{
    public void processTournament(JsonNode? data)
    {
        Stage.Current.One<TournamentBracketLayer.Way>().HasMoved = false;
        ChangeTournamentView(data);
    }

    public void ChangeTournamentView(JsonNode? data)
    {
        GuideMissionManager.Instance.BannerShow();
        if (IsMissing(data)) return;
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.TOURNAMENT;
        var info = JsonUtils.GetNode(data, "info");
        var view = JsonUtils.GetString(info, "type");
        if (!Tournament.IsWhole(JsonUtils.GetNode(info, "tm")) || view == "APPLY" && !info!.AsObject().ContainsKey("apply"))
        {
            Stage.Log("an answer without its whole tournament");
            return;
        }
        // It may have opened since the main screen was left, and who has just entered needs no notice that the entry closes.
        if (GameContext.Instance.getMainInfo() is { } main)
        {
            main.tm = new(JsonUtils.GetNode(info, "tm"));
            GameContext.Instance.setMainInfo(main);
        }
        switch (view)
        {
            case "APPLY":
                SetLayerType(TOURNAMENT_APPLY, data);
                // Another one may have opened: no way leads back to the last one's bracket.
                for (var type = TOURNAMENT_ROUND; type <= TOURNAMENT_RESULT; type++) LayerBackHelper.Instance.RemoveAllAnyCase(type);
                break;
            case "ROUND": SetLayerType(new TmRoundInfo(info).IsFinalRound() ? TOURNAMENT_FINAL : TOURNAMENT_ROUND, data); break;
            case "RESULT": SetLayerType(TOURNAMENT_RESULT, data); break;
        }
    }

    public void ShowTournamentGame(JsonNode data)
    {
        if (JsonUtils.GetNode(data, "gameResult") is null)
        {
            KivNetAPI.GetTournament(this, ChangeTournamentView);
            return;
        }
        GameData.Instance.CurrentTournamentData = data;
        SetLayerType(GAME_LOADING, data);
    }

    public void ProcessVisitTour(JsonNode data) => Open<OtherTeamInfoLayer>(OTHER_TEAMINFO_TOURNAMENT, null, screen => screen.SetInfo(data));
}
