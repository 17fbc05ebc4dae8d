using static Game.LAYER_TYPE;

namespace Game;

// Ways to the league: an answer chooses the screen of the season's state.
public sealed partial class UILobby
{
    public void LeagueControllerProcessLeague(JsonNode data)
    {
        GameData.Instance.CurrentLeagueData = data;
        ChangeLeagueView();
    }

    public void processLeagueMain(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
        LeagueControllerProcessLeague(data);
    }

    /// <summary>Shows the season as its last answer left it.</summary>
    public void ChangeLeagueView()
    {
        GuideMissionManager.Instance.BannerShow();
        if (GameData.Instance.CurrentLeagueData is not { } data)
        {
            gotoMain(null);
            return;
        }
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
        if (JsonUtils.GetNode(data, "roster") is { } roster) SetRoster(roster);
        var league = ReadLeague(data);
        switch (league.status)
        {
            case GameData.LEAGUE_STATUS_CREATED:                // a new draw or a season given up may have cost something
                UpdateTeam(data, false);
                SetLayerType(LEAGUE_START, data);
                break;
            case GameData.LEAGUE_STATUS_READY or GameData.LEAGUE_STATUS_ROUND_END: SetLayerType(league.IsPennantRace ? LEAGUE_MAIN : LEAGUE_MAIN_POSTSEASON, data); break;
            case GameData.LEAGUE_STATUS_RESULT:
                UpdateTeam(data, false);
                SetLayerType(LEAGUE_RESULT, data);
                break;
            case GameData.LEAGUE_STATUS_DONE:                   // the club changes when the game has been shown
                UpdateTeam(data, true);
                SetLayerType(GAME_LOADING, data);
                break;
            case GameData.LEAGUE_STATUS_TITLE_HOLDER: SetLayerType(TITLE_HOLDER, data); break;
            case GameData.LEAGUE_STATUS_POST_SEASON or GameData.LEAGUE_STATUS_POST_SEASON_END:
                Open<PostSeasonLayer>(POSTSEASON, data, screen => screen.SetConfirmButtonShown(true));
                break;
            case GameData.LEAGUE_STATUS_CHAMPION: SetLayerType(CHAMPION, data); break;
            case GameData.LEAGUE_STATUS_FEED: gotoNewsLayer(data, NewsLayer.FROM_LAYER.LEAGUE); break;
            default: gotoMain(null); break;
        }
    }

    public void processSchedule(JsonNode data)
    {
        var league = ReadLeague(data);
        if (league.status == GameData.LEAGUE_STATUS_DONE) processLeagueMain(data);          // the last game is still to be shown
        else if (league.IsPennantRace) SetLayerType(LEAGUE_SCHEDULE, data);
        else Open<PostSeasonLayer>(POSTSEASON_SCHEDULE, data, screen => screen.SetConfirmButtonShown(false));
    }

    public void processOtherTeamInfoSchedule(JsonNode data) => SetLayerType(LEAGUE_SCHEDULE_OTHER, data);

    public void processRanks(JsonNode data) => gotoPlayerRank(data, PlayerCategory.PLAYER_CATEGORY_FIELDER);
    public void gotoPlayerRank(JsonNode? data, PlayerCategory playerCategory) =>
        Open<PlayerRankLayer>(PLAYER_RANK, data, screen => screen.SetData(data, playerCategory, false));

    public void processLeagueTeamInfo(JsonNode data) =>
        Open<OtherTeamInfoLayer>(OTHER_TEAMINFO_LEAGUE, data, screen => screen.SetInfo(data, OtherTeamInfoLayer.TYPE_FROM_LAYER.LEAGUE));

    // ---- news

    public void processGetFeed(JsonNode data) => gotoNewsLayer(data, NewsLayer.FROM_LAYER.LEAGUE);
    public void gotoNewsLayer(JsonNode data, NewsLayer.FROM_LAYER fromLayer) => OpenNews(NEWS, data, fromLayer);
    public void processClubHouse(JsonNode data) => OpenNews(NEWS, data, SavedFromLayer(NEWS));
    public void processTournamentClubHouse(JsonNode data) => OpenNews(NEWS_TOURNAMENT, data, SavedFromLayer(NEWS_TOURNAMENT));

    public void OpenTournamentNews(JsonNode data) => OpenNews(NEWS_TOURNAMENT, data, NewsLayer.FROM_LAYER.TOURNAMMENT);

    void OpenNews(LAYER_TYPE layerType, JsonNode data, NewsLayer.FROM_LAYER fromLayer, bool keepsScroll = false) =>
        Open<NewsLayer>(layerType, null, screen => screen.SetInfo(data, fromLayer, keepsScroll));

    static NewsLayer.FROM_LAYER SavedFromLayer(LAYER_TYPE layerType) =>
        StackContext2.Instance.FindParamInt(layerType) is > 0 and var from ? (NewsLayer.FROM_LAYER)from : NewsLayer.FROM_LAYER.MAIN;

    /// <summary>A job for the way back; false: what waits behind it goes on when the news are there.</summary>
    public bool gotoNewsFeedJob()
    {
        KivNetAPI.GetFeeds(this, data => OpenNews(NEWS, data, SavedFromLayer(NEWS), keepsScroll: true));
        return false;
    }

    // ---- line-up

    public void processRoster(JsonNode data)
    {
        SetRoster(data);
        OpenPlayerChange(PlayerCategory.PLAYER_CATEGORY_PITCHER);
    }

    internal static void OpenPlayerChange(PlayerCategory playerCategory) => OpenWith<LeaguePlayerChangeLayerChangeHelper>(
        new() { ["PlayerCategory"] = playerCategory, ["TeamRoster"] = GameContext.Instance.GetRoster() });

    // ---- what answers bring for the session; without it the session keeps what it has

    internal static void SetRoster(JsonNode? roster)
    {
        if (JsonUtils.IsNotNull(roster, "startings")) GameContext.Instance.SetRoster(new(roster), true); else Stage.Log("an answer without its line-up");
    }

    static void UpdateTeam(JsonNode? data, bool isDelayed)
    {
        if (ReadTeam(data) is { } team) GameContext.Instance.updateTeam(team, isDelayed);
    }

    static void SetTeam(JsonNode? data)
    {
        if (ReadTeam(data) is { } team) GameContext.Instance.SetTeam(team);
    }

    static Team? ReadTeam(JsonNode? data)
    {
        if (JsonUtils.GetNode(data, "team") is { } team) return new(team);
        Stage.Log("an answer without its club");
        return null;
    }

    static League ReadLeague(JsonNode data) => new(JsonUtils.GetNode(data, "league"));
}
