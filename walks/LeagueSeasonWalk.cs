namespace Walks;

/// <summary>A whole season: its games are played by request, what follows them is seen, up to the draw of the next season.</summary>
public sealed class LeagueSeasonWalk : Walk
{
    const int MuchEnergy = 1000;
    JsonNode? season;                           // the last answer that asks for a choice

    string Status => (string)season!["league"]!["status"]!;

    protected override void Go()
    {
        Enter();
        Server.With(GameContext.Instance.GetTeam().teamId, club => club.Purse.Energy.Count = MuchEnergy);
        Do("begin the season", () => KivNetAPI.ProceedLeague(null, GoOn));
        Until("all rounds are played", () => season is not null);
        Show(LAYER_TYPE.TITLE_HOLDER);
        while (IsShown(LAYER_TYPE.TITLE_HOLDER)) Press("goBtnGetReward", "goBtnConfirm", "goConfirmBtn", "btnOk");
        while (!IsShown(LAYER_TYPE.CHAMPION))
        {
            Press("goBtnConfirm");
            if (JsonUtils.GetString(GameData.Instance.CurrentLeagueData!["league"], "status") != "READY") continue;
            season = null;
            Do("play the series", () => GoOn(GameData.Instance.CurrentLeagueData!));
            Until("the series is decided", () => season is not null);
            Show(LAYER_TYPE.POSTSEASON);
        }
        Press("btnConfirm");
        Until("the season's result", () => IsShown(LAYER_TYPE.LEAGUE_RESULT));
        Do("the last climb", () => Pass(3));
        while (!IsShown(LAYER_TYPE.LEAGUE_START)) Press("goBtnGetReward", "goConfirmBtn", "btnOk");
        Check("the season is remembered", GameData.Instance.CurrentLeagueData!["records"]!.AsArray().Count == 1);
    }

    // Plays whatever is next, and reads the news between the games.
    void GoOn(JsonNode data)
    {
        season = data;
        if (Status == "FEED") Ask();
        if (Status == "READY") KivNetAPI.PlayLeague(null, true, _ => Ask());
        if (Status is "FEED" or "READY") season = null;

        void Ask() => KivNetAPI.GetCurrentLeague(null, GoOn);
    }

    void Show(LAYER_TYPE screen)
    {
        Do("look at it", () => UILobby.Instance.processLeagueMain(season!));
        Until($"the screen {screen}", () => IsShown(screen));
    }

    // The first of these buttons that is there.
    void Press(params string[] names) => Tap(names.Last(n => n == names[0] || Shown(n) != null));
}
