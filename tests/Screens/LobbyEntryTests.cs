namespace Tests;

/// <summary>The way into the lobby, and what happens when the server refuses to open something.</summary>
public sealed class LobbyEntryTests : SceneTest
{
    readonly TestTransport server = new();
    readonly UILobby lobby;

    public LobbyEntryTests()
    {
        GameContent.SignIn();
        KivNet.Transport = server;
        lobby = UILobby.Instance;
    }

    void ConfirmTopPopup()
    {
        Run(.6f);
        Assert.True(Popup.Instance.GetTopMost()!.Get<CommonOKPopup>()!.Call("onClickedOK"));
        Run(.1f);
    }

    [Theory]
    [InlineData("/arena", null, 0)]
    [InlineData("/missions/nu", """{"resultCode":"SUCCESS","data":{"missions":[{"lv":"x"}]}}""", 1)]
    public void The_lobby_opens_although_a_request_fails(string command, string? answer, int faults)
    {
        GameContext.Instance.SetGuideMissionAttendanceAvailable(true);
        server.Answer = url => url.EndsWith(command) ? answer : """{"resultCode":"SUCCESS","data":{}}""";
        lobby.NextFrame(() => lobby.StartLobby().Forget());
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN);
        string[] asked = ["/guideMission/attend", "/arena", "/friends/zundInvite/missions", "/tokenInventory"];
        Assert.Equal(asked, server.Commands.Where(asked.Contains).Distinct());
        Assert.Equal((GameData.MATCH_TYPE.MAIN, true), (GameData.Instance.CurrentMatchType, GameContext.Instance.IsStatusBarRefresh()));
        Assert.Equal(faults, log.RemoveAll(l => l.StartsWith("[StartLobby]") && l.Contains("Exception")));
    }

    [Fact]
    public void When_the_known_arenas_are_over_the_way_there_asks_for_the_next()
    {
        static string Arena(long start) => $$$$"""{"arenaMainList":[{"arena":{"startTime":{{{{start}}}},"period":{"previewPeriod":60}}}]}""";
        GameData.Instance.ServerTime = 100_000;
        ArenaManager.Instance.ArenaList = new(JsonNode.Parse(Arena(30_000)));
        server.Answer = _ => $$"""{"resultCode":"SUCCESS","data":{{Arena(90_000)}}}""";
        var way = GameContent.Show("liveContentsPopup").GetBelow<ArenaControllerMainLayer>()!;
        Run(.4f);
        Assert.Equal((Texts.Of("Contest_ArenaSoon"), 1), (way.Node.Find("lbStatus")!.Get<Label>()!.Text, server.Commands.Count(c => c == "/arena")));
    }

    [Fact]
    public void An_arena_whose_games_begin_is_asked_for_once()
    {
        GameData.Instance.ServerTime = 100_000;
        server.Answer = _ => null;
        GameContent.Show("ArenaMainLayer", JsonNode.Parse("""{"arena":{"arenaId":7,"startTime":90000,"period":{"readyPeriod":60,"playPeriod":60},"gameCond":{"maxLife":3}},"myTeamNameCard":{},"currLifeCnt":3,"roundReward":[{}]}"""));
        GameData.Instance.ServerTime = 152_000;
        Run(.2f);
        Assert.Equal(["/arena/7"], server.Commands);
    }

    [Fact]
    public void An_arenas_round_that_opens_behind_the_last_ones_reward_is_asked_for()
    {
        GameData.Instance.ServerTime = 100_000;
        server.Answer = url => url.EndsWith("/reward") ? """{"resultCode":"SUCCESS","data":{"reward":{"ap":1000}}}""" : null;
        GameContent.Show("ArenaMainLayer", JsonNode.Parse("""{"arena":{"arenaId":7,"startTime":90000,"period":{"playPeriod":60,"nextRoundPeriod":20},"gameCond":{"maxLife":3}},"myTeamNameCard":{},"currLifeCnt":3,"games":[{"win":true}],"roundReward":[{},{}]}"""));
        Until(() => stage.Root.GetBelow<CommonRecvRewardPopup>() != null);
        GameData.Instance.ServerTime = 112_000;
        stage.Root.GetBelow<CommonRecvRewardPopup>()!.OnOkBtnClick();
        Until(() => server.Commands.Contains("/arena/7"));
    }

    [Theory]
    [InlineData(false, "Cup_Apply"), InlineData(true, "Cup_Entered")]
    public void When_the_known_tournament_is_over_the_way_there_asks_for_the_next(bool hasEntered, string told)
    {
        long now = GameData.Instance.ServerTime = 9_000_000_000_000;
        server.Answer = _ => $$$$"""{"resultCode":"SUCCESS","data":{"tm":{"today":true,"totalStartDate":{{{{now - 1}}}},"totalEndDate":{{{{now + 9_000_000}}}},"baseDate":{{{{now + 3_600_000}}}},"firstApplyPeriod":3600,"applied":{{{{(hasEntered ? "true" : "false")}}}} }}}""";
        var way = GameContent.Show("liveContentsPopup").GetBelow<TournamentControllerMainLayer>()!;
        Run(.4f);
        Assert.Equal((Texts.Of(told), !hasEntered, 1), (way.Node.Find("lbChangerTmStatus")!.Get<Label>()!.Text, TournamentControllerMainLayer.IsNotifyStatus(), server.Commands.Count(c => c == "/main")));
    }

    [Theory]
    [InlineData("", LAYER_TYPE.TOURNAMENT_APPLY)]
    [InlineData("apply", LAYER_TYPE.MAIN)]
    [InlineData("maxRoundNo", LAYER_TYPE.MAIN)]
    public void A_tournament_of_which_something_is_missing_opens_nothing(string missing, LAYER_TYPE shown)
    {
        lobby.SetLayerType(LAYER_TYPE.MAIN);
        var answer = Sample("TournamentApplyLayer");
        answer["info"]!.AsObject().Remove(missing);
        answer["info"]!["tm"]!.AsObject().Remove(missing);
        lobby.processTournament(answer);
        Assert.Equal(shown, KivUtils.GetCurrLayerType());
    }

    [Fact]
    public void After_a_game_the_lobby_goes_on_in_its_mode()
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.ARENA;
        lobby.OnLobby();
        Assert.True(lobby.GetCurrentLayer() == null);                                  // the arena shows its own
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;               // whose data is gone
        lobby.OnLobby();
        Assert.Equal(LAYER_TYPE.MAIN, KivUtils.GetCurrLayerType());
    }

    [Fact]
    public void Who_is_no_longer_in_a_clan_is_told_so_and_comes_to_the_clans_lobby()
    {
        foreach (var passed in new[] { LAYER_TYPE.MAIN, LAYER_TYPE.CLAN_MAIN_LAYER, LAYER_TYPE.CLAN_SHOP }) LayerBackHelper.Instance.Add(passed);
        KivNetAPI.ProcessError("NOT_EXIST_CLAN_TEAM", JsonNode.Parse("""{"isMyTeam":true}"""), null);
        Assert.Equal((LAYER_TYPE.MAIN, LAYER_TYPE.NONE), (LayerBackHelper.Instance.GetFromLayer(), LayerBackHelper.Instance.GetToLayer()));
        server.Answer = _ => """{"resultCode":"CVC_CLOSED"}""";                          // handled without another popup
        ConfirmTopPopup();
        Assert.Equal(["/clanLobby"], server.Commands);
    }

    [Theory]
    [InlineData("CVC_CLOSED", "clanCommonErrorPopup_029")]
    [InlineData("INVALID_CHARACTER", "clanCommonErrorPopup_002")]
    [InlineData("NOT_JOIN_CLAN", null)]
    [InlineData("2", null)]
    public void What_is_refused_to_a_clan_has_its_words(string code, string? label)
    {
        Assert.Equal(label is not null, lobby.ProcessClanError(code, null));
        Run(.1f);
        Assert.Equal(label is not null, Popup.Instance.GetCntPopupList() == 1);
        if (label is not null) Assert.Contains(Popup.Instance.GetTopMost()!.All<Label>(), l => l.Text == DataParser.Instance.getStringById(label));
    }

    [Fact]
    public void A_season_that_is_being_made_brings_the_club_and_leaves_only_the_main_screen_behind()
    {
        foreach (var passed in new[] { LAYER_TYPE.MAIN, LAYER_TYPE.LEAGUE_MAIN, LAYER_TYPE.LEAGUE_SCHEDULE }) LayerBackHelper.Instance.Add(passed);
        Assert.True(lobby.changeLeagueView("ALREADY_CREATING_LEAGUE", JsonNode.Parse("""{"checkDelay":3,"team":{"teamId":7,"ap":123}}"""), true));
        Assert.Equal((LAYER_TYPE.MAIN, 123), (LayerBackHelper.Instance.GetFromLayer(), GameContext.getAp()));
        Assert.False(lobby.changeLeagueView("NOT_ENOUGH_ENERGY", null, false));
    }
}
