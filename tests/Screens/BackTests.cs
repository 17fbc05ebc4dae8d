using static Game.LAYER_TYPE;

namespace Tests;

/// <summary>The way back: which screens it holds, and which of them opens again.</summary>
public sealed class BackTests : SceneTest
{
    // Screens of helpers; the way back keeps the helper.
    sealed class FirstTestLayer : CommonLayer;
    sealed class SecondTestLayer : CommonLayer;

    abstract class Helper(string screen, bool isReturned) : LayerChangeHelper
    {
        public override void ChangeLayer(DataContext? data)
        {
            Init(screen, isReturned, data);
            ProcessSuccess(null);
        }
        public override void SetInfo(Node gameObject, System.Text.Json.Nodes.JsonNode? data) { }
    }

    sealed class Failing() : Helper("SecondTestLayer", true)
    {
        public override void SetInfo(Node gameObject, System.Text.Json.Nodes.JsonNode? data) => throw new FormatException("no date");
    }

    sealed class First() : Helper("FirstTestLayer", true);
    sealed class Second() : Helper("SecondTestLayer", true);
    sealed class Passing() : Helper("SecondTestLayer", false);

    readonly UILobby lobby;
    readonly LayerBackHelper back;
    readonly TestTransport server = new();

    public BackTests()
    {
        GameContent.SignIn();
        KivNet.Transport = server;
        (lobby, back) = (UILobby.Instance, LayerBackHelper.Instance);
    }

    LAYER_TYPE[] Stack => [.. Enumerable.Range(0, 20).Select(back.GetLayer).TakeWhile(t => t != NONE)];

    void Pass(params ReadOnlySpan<LAYER_TYPE> screens)
    {
        foreach (var screen in screens) back.Add(screen);
    }

    [Theory]
    [InlineData(new[] { MAIN, NEWS, PLAYER_LIST }, MAIN, new[] { MAIN })]
    [InlineData(new[] { MAIN, NEWS }, NEWS, new[] { MAIN, NEWS })]
    [InlineData(new[] { MAIN, NEWS }, LEAGUE_MAIN_POSTSEASON, new[] { MAIN, LEAGUE_MAIN_POSTSEASON })]
    [InlineData(new[] { MAIN, MISSION_TOTAL }, LEAGUE_MAIN_POSTSEASON, new[] { MAIN, MISSION_TOTAL, LEAGUE_MAIN_POSTSEASON })]
    [InlineData(new[] { MAIN, LEAGUE_START }, NEWS, new[] { MAIN, LEAGUE_MAIN, NEWS })]
    [InlineData(new[] { MAIN, LEAGUE_MAIN, LEAGUE_SCHEDULE }, SHOP_MAIN, new[] { MAIN, SHOP_MAIN })]
    [InlineData(new[] { MAIN, LEAGUE_RESULT }, LEAGUE_START, new[] { MAIN, LEAGUE_START })]
    [InlineData(new[] { MAIN, TOURNAMENT_APPLY, TOURNAMENT_ROUND, NEWS_TOURNAMENT, RESULT }, TOURNAMENT_ROUND, new[] { MAIN, TOURNAMENT_APPLY, TOURNAMENT_ROUND })]
    [InlineData(new[] { MAIN, TOURNAMENT_APPLY, TOURNAMENT_FINAL, NEWS_TOURNAMENT, RESULT }, TOURNAMENT_RESULT, new[] { MAIN, TOURNAMENT_APPLY, TOURNAMENT_RESULT })]
    public void Each_screen_has_its_place_on_the_way_back(LAYER_TYPE[] before, LAYER_TYPE opened, LAYER_TYPE[] after)
    {
        Pass(before);
        lobby.addStack(opened);
        Assert.Equal(after, Stack);
    }

    [Fact]
    public void Back_opens_the_screen_before_and_skips_those_that_cannot_be_opened_again()
    {
        Pass(MAIN, PLAYER_LIST, ROSTER, CLAN_INFO_OTHER, PLAYER_PROFILE);              // a line-up, and a clan whose number isn't known
        lobby.gotoBack();
        Assert.IsType<PlayerListLayer>(lobby.currentLayer);
        Assert.Equal([MAIN, PLAYER_LIST], Stack);
    }

    // The server would only bring the champion again.
    [Fact]
    public void Back_skips_what_a_season_was_before()
    {
        Pass(MAIN, PLAYER_LIST, LEAGUE_MAIN_POSTSEASON, POSTSEASON, CHAMPION);
        lobby.gotoBack();
        Assert.IsType<PlayerListLayer>(lobby.currentLayer);
        Assert.Equal([MAIN, PLAYER_LIST], Stack);
    }

    [Fact]
    public void No_way_leads_back_to_a_draft_that_is_over()
    {
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{}}""";
        Pass(MAIN, PREMIUMDRAFT_PACK_SELECT_LAYER, PREMIUMDRAFT_CARD_SELECT_LAYER);
        lobby.OnFinishedPremiumDraftErrorPopup();
        Run(.1f);
        Assert.Equal([MAIN, LAYER_CHANGE_HELPER_USE], Stack);
    }

    [Fact]
    public void A_screen_that_was_passed_twice_is_left_where_the_player_left_it()
    {
        Pass(MAIN, TEAM_STRATEGY, PLAYER_LIST, TEAM_STRATEGY);
        lobby.gotoBack();
        Assert.Equal([MAIN, TEAM_STRATEGY, PLAYER_LIST], Stack);
    }

    // It takes older views of the battle off the way, but not the one that is shown again.
    [Fact]
    public void From_the_next_clan_battle_the_way_still_leads_to_the_clan_after_a_look_at_the_ranking()
    {
        var battle = Sample("ClanMatchClosedLayer");
        battle["type"] = "READY";
        server.Answer = _ => $$"""{"resultCode":"SUCCESS","data":{{battle.ToJsonString()}}}""";
        Pass(MAIN, CLAN_MAIN_LAYER, CLAN_MATCH_READY_LAYER, CLAN_MATCH_LEADERBOARD);
        lobby.gotoBack();
        Run(.1f);
        Assert.IsType<ClanMatchClosedLayer>(lobby.currentLayer);
        Assert.Equal([MAIN, CLAN_MAIN_LAYER, CLAN_MATCH_READY_LAYER], Stack);
    }

    [Fact]
    public void A_helper_opens_its_screen_again_with_what_it_knew()
    {
        Pass(MAIN);
        var first = new First();
        first.ChangeLayer(new() { ["year"] = 2015, ["tab"] = 1 });
        new Passing().ChangeLayer(null);
        new First().ChangeLayer(null);                                                  // the same kind again
        new Second().ChangeLayer(null);
        lobby.gotoBack(new() { ["tab"] = 2 });
        Assert.IsType<FirstTestLayer>(lobby.GetCurrentLayer());
        Assert.Equal([MAIN, LAYER_CHANGE_HELPER_USE, LAYER_CHANGE_HELPER_USE, LAYER_CHANGE_HELPER_USE], Stack);
        new Second().ChangeLayer(null);
        lobby.gotoBack();
        lobby.gotoBack();                                                               // not to the passing one, nor to its like
        Assert.Equal((2015, 1), (first.GetDataContext()!["year"], first.GetDataContext()!["tab"]));
        Assert.Equal([MAIN], Stack[..1]);
    }

    [Fact]
    public void Another_clubs_line_up_comes_back_without_asking_whose_it_was()
    {
        Pass(MAIN);
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LADDER;
        lobby.MoveOtherRoster(new System.Text.Json.Nodes.JsonObject { ["teamRoster"] = Sample("DefaultRosterLayer") });
        lobby.SetLayerType(TEAM_STRATEGY);
        lobby.gotoBack();
        Assert.IsType<OtherTeamRosterLayer>(lobby.currentLayer);
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void Of_two_clubs_each_comes_back_as_itself()
    {
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"team":{}}}""";
        Pass(MAIN);
        foreach (int club in new[] { 11, 22 })
        {
            lobby.VisitClub(club);
            Run(.1f);
            lobby.SetLayerType(TEAM_STRATEGY);
        }
        for (int i = 0; i < 3; i++)
        {
            lobby.gotoBack();
            Run(.1f);
        }
        Assert.Equal(["/teams/11", "/teams/22", "/teams/22", "/teams/11"], server.Commands);
    }

    // What the server refuses is gone: the way leads past it.
    [Theory]
    [InlineData("""{"resultCode":"NOT_ENOUGH_MINERALS"}""", new[] { MAIN, TEAM_STRATEGY, PLAYER_LIST })]
    [InlineData(null, new[] { MAIN, CLAN_SHOP, TEAM_STRATEGY, PLAYER_LIST })]
    public void After_a_failed_way_back_the_next_screen_is_a_new_one(string? answer, LAYER_TYPE[] stack)
    {
        Pass(MAIN, CLAN_SHOP, TEAM_STRATEGY);
        server.Answer = _ => answer;
        lobby.gotoBack();
        Assert.True(back.IsGoingBack());
        Run(.1f);
        Assert.EndsWith("/clan/shop", server.Requests.Single().Url);
        Assert.False(back.IsGoingBack());
        lobby.SetLayerType(PLAYER_LIST);
        Assert.Equal(stack, Stack);
    }

    [Fact]
    public void A_refusal_on_the_way_back_is_read_and_then_the_screen_before_it_opens()
    {
        Pass(MAIN, TEAM_STRATEGY, CLAN_MATCH_ATTACK_LAYER);
        lobby.SetLayerType(MISSION_TOTAL, Sample("MissionTotalLayer"));
        Run(.1f);
        server.Answer = _ => """{"resultCode":"NOT_EXIST_CVC_MATCH_TEAM"}""";
        lobby.gotoBack();
        Run(.5f);
        Assert.Equal(MISSION_TOTAL, KivUtils.GetCurrLayerType());
        Popup.Instance.HideAll();
        Run(.5f);
        Assert.Equal(TEAM_STRATEGY, KivUtils.GetCurrLayerType());
        Assert.Equal([MAIN, TEAM_STRATEGY], Stack);
    }

    // Missions, achievements and the calendar stand side by side.
    [Fact]
    public void A_tab_whose_answer_is_lost_is_left_again_with_its_way_back()
    {
        Pass(MAIN);
        lobby.SetLayerType(MISSION_TOTAL, Sample("MissionTotalLayer"));
        Run(.1f);
        server.Answer = _ => null;
        var tabs = lobby.currentLayer!.Node.Find("radioMain")!.Get<KivRadio>()!;
        Tap(tabs.GetToggles()[1].Node);
        Assert.Equal("achievement", tabs.PressedButtonKey);
        Run(.1f);
        Assert.Equal("mission", tabs.PressedButtonKey);
        Assert.Equal([MAIN, MISSION_TOTAL], Stack);
    }

    [Fact]
    public void Who_has_followed_a_mission_of_the_week_comes_back_to_those_of_the_week()
    {
        Pass(MAIN);
        lobby.SetLayerType(MISSION_TOTAL, Sample("MissionTotalLayer"));
        Run(.1f);
        server.Answer = url => $$"""{"resultCode":"SUCCESS","data":{{Sample(url.EndsWith("/missions") ? "MissionTotalLayer" : "MissionAchievementLayer").ToJsonString()}}}""";
        KivRadio Tabs() => lobby.currentLayer!.Node.Find("radioSub")!.Get<KivRadio>()!;
        void Go(string link)
        {
            var ticket = lobby.currentLayer!.Node.All<MissionTicket>(inactive: false).Last();
            ticket.SetText(1, "", link);
            ticket.Node.Send("OnClickLink");
            Run(.1f);
        }
        Tap(lobby.currentLayer!.Node.Find("tabWeekly")!);
        Go(LinkController.LINK_ACHIEVEMENT);
        Assert.Equal([MAIN, MISSION_TOTAL, MISSION_ACHIEVEMENT], Stack);
        lobby.gotoBack();
        Run(.1f);
        Assert.Equal("weekly", Tabs().PressedButtonKey);
        Go(LinkController.LINK_MISSION);
        Assert.Equal("daily", Tabs().PressedButtonKey);
    }

    [Theory]
    [InlineData(ACHIEVEMENT, "AchievementLayer", "complete")] [InlineData(BADGE_ALBUM, "BadgeAlbumLayer", "mission")] [InlineData(TEAMINFO, "TeamInfoLayer", "item")]
    [InlineData(RECORDEXCHAGE_MAIN_LAYER, "RecordExchangeLayer", "RX_ALLSTAR")] [InlineData(CLAN_SHOP, "ClanShopLayer", "item")]
    public void After_a_look_at_the_shop_the_same_tab_is_open(LAYER_TYPE type, string screen, string tab)
    {
        KivRadio Open()
        {
            lobby.SetLayerType(type, Sample(screen));
            Run(.1f);
            return lobby.currentLayer!.Node.GetBelow<KivRadio>()!;
        }
        Pass(MAIN);
        var tabs = Open();
        tabs.Init(tabs.GetToggles().FindIndex(t => t.Key == tab));
        server.Delay = _ => new TaskCompletionSource().Task;
        lobby.EnterShop(SHOP_CASH);
        Assert.Equal(tab, Open().PressedButtonKey);
    }

    [Fact]
    public void Who_looks_for_points_finds_what_he_wanted_on_the_counter()
    {
        ShopShelfLayer Open()
        {
            lobby.SetLayerType(SHOP_EQUIPMENT, Sample("ShopEquipLayer"));
            Run(.1f);
            return (ShopShelfLayer)lobby.currentLayer!;
        }
        static string Picked(ShopShelfLayer shop) => shop.Node.Find("lbName")!.Get<Label>()!.Text;
        Pass(MAIN);
        var shop = Open();
        var first = Picked(shop);
        shop.Pick(shop.Node.All<ShopShelfSlot>(false).Last().Item);
        var wanted = Picked(shop);
        Assert.NotEqual(first, wanted);
        server.Delay = _ => new TaskCompletionSource().Task;
        lobby.EnterShop(SHOP_CASH);
        Assert.Equal(wanted, Picked(Open()));
    }

    // The card packs ask for the club's tokens first.
    [Fact]
    public void Of_two_requests_for_a_screen_the_second_may_be_lost_as_well()
    {
        Pass(MAIN);
        var packs = new ScoutCardPackMainLayerChangeHelper();
        packs.Init("ScoutCardPackMainLayer", true, null);
        back.Add(LAYER_CHANGE_HELPER_USE, packs);
        Pass(TEAM_STRATEGY);
        server.Answer = url => url.Contains("tokenInventory") ? """{"resultCode":"SUCCESS","data":{}}""" : null;
        lobby.gotoBack();
        Run(.1f);
        Assert.Equal((2, false), (server.Requests.Count, back.IsGoingBack()));
        LinkController.Instance.SetInfo(LinkController.LINK_CARDPACK_CLASSIC, LinkController.CALL_BACK_TYPE.NONE);
        Run(.1f);
        Assert.Equal((4, false), (server.Requests.Count, DataParameter.HasParam(ScoutCardPackUtils.CARDPACK_CATEGORY_PARAM_KEY)));
    }

    [Fact]
    public void A_lost_way_back_from_a_pack_leaves_no_shelf_for_a_later_visit()
    {
        Pass(MAIN);
        var packs = new ScoutCardPackMainLayerChangeHelper();
        packs.Init("ScoutCardPackMainLayer", true, null);
        back.Add(LAYER_CHANGE_HELPER_USE, packs);
        Pass(TEAM_STRATEGY);
        server.Answer = _ => null;
        var page = GameContent.Show("ScoutCardPackPlayerListLayer").Get<ScoutCardPackPlayerListLayer>()!;
        var sample = Sample("ScoutCardPackPlayerListLayer");
        page.SetInfo(sample, new()
        {
            ["scoutCardPackInfoPack"] = new ScoutCardPackMainInfo(sample["shop"]).cardPacks.Values.First()[0], [ScoutCardPackUtils.CARDPACK_CATEGORY_PARAM_KEY] = "CARDPACK_CLASSIC",
        });
        page.SetCurrLayer();
        server.Requests.Clear();
        page.OnClickBack();
        Run(.1f);
        Assert.Equal((1, false), (server.Requests.Count, DataParameter.HasParam(ScoutCardPackUtils.CARDPACK_CATEGORY_PARAM_KEY)));
    }

    [Fact]
    public void A_lost_screen_with_another_way_back_leaves_the_old_one()
    {
        Pass(MAIN, NEWS, TEAM_STRATEGY);
        server.Answer = url => url.EndsWith("/roster") ? """{"resultCode":"SUCCESS","data":{"startings":[]}}""" : null;
        lobby.OpenOnOtherWay(UILobby.BackToMainOnly, () => new ArenaLobbyLayerChangeHelper().ChangeLayer(null));
        Assert.Equal([MAIN], Stack);
        Run(.1f);
        Assert.Equal([MAIN, NEWS, TEAM_STRATEGY], Stack);
    }

    [Fact]
    public void A_screen_that_fails_on_its_answer_is_told_and_leaves_the_player_where_he_is()
    {
        Pass(MAIN);
        new First().ChangeLayer(null);
        new Failing().ChangeLayer(null);
        Assert.Equal(1, log.RemoveAll(l => l.Contains("no date")));
        Run(.1f);
        Assert.IsType<FirstTestLayer>(lobby.GetCurrentLayer());
        Popup.Instance.GetTopMost()!.GetBelow<DefaultErrorPopup>()!.onCloseClick();
        Assert.Equal([MAIN, LAYER_CHANGE_HELPER_USE], Stack);
        lobby.SetLayerType(PLAYER_LIST);
        Assert.IsType<PlayerListLayer>(lobby.currentLayer);
    }

    [Fact]
    public void A_way_back_without_end_stays_where_it_is()
    {
        lobby.gotoBack();
        Pass(MAIN);
        lobby.gotoBack();
        Assert.Equal([MAIN], Stack);
        Assert.False(back.IsGoingBack());
    }
}
