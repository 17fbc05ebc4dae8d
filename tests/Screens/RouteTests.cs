namespace Tests;

/// <summary>Which screen an answer leads to. Here no screen exists, so that each says its name in place of opening.</summary>
public sealed class RouteTests : IDisposable
{
    readonly string folder = TemporaryFolders.Make("routes");
    readonly List<string> log = [];
    readonly Stage stage;
    readonly UILobby lobby;
    readonly TestTransport server = new();

    public RouteTests()
    {
        foreach (var name in new[] { "labels", "fonts", "look", "parts", "sprites" }) Directory.CreateDirectory(Path.Combine(folder, name));
        File.Copy(Path.Combine(GameContent.Folder, "fonts/fonts.tsv"), Path.Combine(folder, "fonts/fonts.tsv"));
        stage = new(new(folder, "EN")) { Output = log.Add };
        lobby = new Node("lobby").Add<UILobby>();
        KivNet.Transport = server;
        GameContext.Instance.SetTeam(new(JsonNode.Parse("""{"teamId":7,"teamName":"Owls"}""")));
    }

    public void Dispose()
    {
        stage.Device.Dispose();
        Directory.Delete(folder, true);
        Faults.NoneIn(log);
    }

    string? Asked => log.Where(l => l.StartsWith("closed: ")).Select(l => l.Split(' ')[^1].Trim('(', ')')).LastOrDefault();

    [Theory]
    [InlineData("""{"status":"READY","leagueMode":"PR"}""", "LEAGUE_MAIN")]
    [InlineData("""{"status":"ROUND_END","leagueMode":"SP"}""", "LEAGUE_MAIN_POSTSEASON")]
    [InlineData("""{"status":"CREATED"}""", "LEAGUE_START")]
    [InlineData("""{"status":"POST_SEASON"}""", "POSTSEASON")]
    [InlineData("""{"status":"DONE"}""", "GAME_LOADING")]
    [InlineData("""{"status":"CREATING"}""", "MAIN")]
    [InlineData("null", "MAIN")]
    public void A_season_opens_the_screen_of_its_state(string league, string screen)
    {
        lobby.LeagueControllerProcessLeague(JsonNode.Parse($$$"""{"league":{{{league}}},"team":{"teamId":7,"teamName":"New"}}""")!);
        // a coming league may have been paid for; a game changes the club only when it was shown
        Assert.Equal((screen, screen == "LEAGUE_START" ? "New" : "Owls"), (Asked, GameContext.Instance.GetTeam().teamName));
    }

    [Theory]
    [InlineData("JOIN", "LADDER_JOIN")]
    [InlineData("READY", "LADDER_MAIN_VER2")]
    [InlineData("CLOSED", null)]
    public void The_ladder_opens_the_screen_of_its_mode(string mode, string? screen)
    {
        GameConstant.Init(JsonNode.Parse("""{"ladderVer6StartDate":4102444800000}"""));
        lobby.processLadder(JsonNode.Parse($$$"""{"ladderInfo":{"mode":"{{{mode}}}"}}""")!);
        Assert.Equal(screen, Asked);
    }

    [Theory]
    [InlineData("""{"type":"SCHEDULE","notParticipate":true}""", "DAILY_PICK_IMPOSSIBLE", "NOGAME")]
    [InlineData("""{"type":"SCHEDULE","notParticipate":true,"schedules":[1]}""", "DAILY_PICK_IMPOSSIBLE", "NOPREDICTP")]
    [InlineData("""{"type":"SCHEDULE","schedules":[1]}""", "DAILY_PICK_P_TEAM_CHOICE", "")]
    [InlineData("""{"type":"RESULT"}""", "DAILY_PICK_P_PLAYER_CHOICE", "")]
    public void Picks_of_players_open_by_what_is_possible(string answer, string screen, string why)
    {
        lobby.ProcessDailyPickP(JsonNode.Parse(answer)!);
        Assert.Equal((screen, why), (Asked, DailyPickImpossibleLayer.infoType));
    }

    [Theory]
    [InlineData("""{"type":"MAIN"}""", "CLAN_MATCH_LAYER")]
    [InlineData("""{"type":"PLAYING","gameState":{"state":"NOT_MATCHED","team":{},"info":{"type":"REST"}}}""", "CLAN_MATCH_CLOSED_LAYER")]
    [InlineData("""{"type":"PLAYING","gameState":{"state":"TACTIC","team":{}}}""", "KEY_PLAYER")]
    [InlineData("{}", "MAIN")]
    public void The_league_of_clans_opens_by_the_state_of_the_match(string answer, string screen)
    {
        foreach (var passed in new[] { LAYER_TYPE.MAIN, LAYER_TYPE.CLAN_MATCH_READY_LAYER, LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER, LAYER_TYPE.NEWS }) LayerBackHelper.Instance.Add(passed);
        lobby.processCvC(JsonNode.Parse(answer)!);
        Assert.Equal((screen, screen.StartsWith("CLAN")), (Asked, LayerBackHelper.Instance.GetLayer(1) == LAYER_TYPE.NEWS));
    }

    // Points now, the season's most, and whether the reward at 200 opens; that at 100 was taken.
    [Fact]
    public void A_ladder_reward_shows_once_for_each_rise_over_it()
    {
        bool IsNew(int point) => lobby.HasNewReward(new(JsonNode.Parse($$$"""
            {"mode":"READY","year":2026,"no":3,"team":{"point":{{{point}}}},"pointRewardInfo":{"maxPoint":{{{point}}},"rewards":[{"point":100,"received":true},{"point":200}]}}
            """)));
        Assert.Equal([false, false, true, false, false], new[] { 150, 180, 250, 250, 300 }.Select(IsNew));
    }

    [Theory]
    [InlineData("SHOP_SPECIAL", "/shop", "SHOP_TEAM")]
    [InlineData("SHOP_CASH_TEAM", "/shop", "SHOP_CASH")]
    [InlineData("CLAN_LOBBY", "/clanLobby", "CLAN_INITIAL_LAYER")]
    [InlineData("TEAM_INFO_BADGE", "/teams/@me", "TEAMINFO")]
    [InlineData("GROWTH_MISSION", "/missions/nu", "LAYER_CHANGE_HELPER_USE")]
    [InlineData("NOWHERE", null, null)]
    public void A_link_asks_for_what_its_place_shows(string link, string? command, string? screen)
    {
        new Node("news").Add<LinkController>().SetInfo(link, LinkController.CALL_BACK_TYPE.NONE);
        stage.Step(.1f);
        stage.Step(.1f);
        Assert.Equal(screen, Asked);
        Assert.Equal(command, server.Commands.SingleOrDefault());
        Assert.Equal(link == "TEAM_INFO_BADGE" ? 3 : 0, DataParameter.GetIntParam(LinkController.PARAM_TEAM_INFO_TAB, true));
        Assert.Equal(link == "GROWTH_MISSION" ? "request" : "", DataParameter.GetStringParam("GuideMissionLayerTabDataParameterKey", true));
    }

    [Fact]
    public void Each_answer_belongs_to_the_link_that_asked_for_it()
    {
        var links = new Node("news").Add<LinkController>();
        links.SetInfo("TRADE", LinkController.CALL_BACK_TYPE.NONE);
        links.SetInfo("MISSION", LinkController.CALL_BACK_TYPE.NONE);
        stage.Step(.1f);
        stage.Step(.1f);
        Assert.Equal(["closed: TradeLayer (SCOUT_REPORT_TRADE)", "closed: MissionTotalLayer (MISSION_TOTAL)"], log.Where(l => l.StartsWith("closed")));
    }
}
