namespace Tests;

public class FriendScreenTests : SceneTest
{
    readonly TestTransport server = new();

    public FriendScreenTests()
    {
        KivNet.Transport = server;
        GameData.Instance.ServerTime = 1_900_000_000_000;
        GameContext.Instance.setMainInfo(new());
    }

    FriendMainLayer Show(JsonNode data, GameData.MATCH_TYPE from = GameData.MATCH_TYPE.MAIN)
    {
        var screen = GameContent.Show("FriendMainLayer").Get<FriendMainLayer>()!;
        GameData.Instance.CurrentMatchType = from;
        DataParameter.RemoveKey(FriendMainLayer.TabParameter);
        screen.NextFrame(() => screen.SetInfo(data));
        Run(.1f);
        return screen;
    }

    static JsonObject Friends(params ulong[] titles) => new()
    {
        ["friends"] = new JsonArray([.. titles.Select((end, i) => (JsonNode)new JsonObject { ["champEndDate"] = end, ["team"] = new JsonObject { ["teamId"] = i + 1 } })]),
    };

    [Fact]
    public void A_champion_whose_time_ends_becomes_a_friend_like_others()
    {
        ulong now = (ulong)GameData.Instance.ServerTime;
        var screen = Show(Friends(now + 3_600_000, now + 1000, now - 1000, 0)).Node;
        string Champions() => string.Concat(screen.All<FriendListSlot>().Where(s => s.Node.Active).Select(s => s.Node.Find("btnChampMatch")!.ActiveInTree ? 'c' : 'f'));
        Assert.Equal(("ccff", 2), (Champions(), GameContext.Instance.getMainInfo()!.champBadgeNum));
        GameData.Instance.ServerTime += 2000;
        Run(.1f);
        Assert.Equal(("cfff", 1), (Champions(), GameContext.Instance.getMainInfo()!.champBadgeNum));
        foreach (var slot in screen.All<FriendListSlot>().Where(s => s.Node.Active).Take(2)) slot.Node.Send("OnClickVisit");
        Assert.Equal(["/teams/1", "/friends/2"], server.Commands.TakeLast(2));
    }

    [Fact]
    public void When_the_season_of_champion_points_ends_all_lists_follow()
    {
        var data = Friends(0);
        data["champPointInfo"] = new JsonObject { ["endDate"] = GameData.Instance.ServerTime + 1000, ["teamPoint"] = 7, ["maxPoint"] = 240 };
        data["requestRecv"] = new JsonObject { ["requests"] = new JsonArray(new JsonObject { ["team"] = new JsonObject { ["teamId"] = 7 } }) };
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"champPointInfo":{"maxPoint":240}}}""";
        var screen = Show(data).Node;
        (int, int, string) Shown() => (screen.GetBelow<FriendListLayer>()!.Count, screen.All<FriendRecieveLayer>().Single().Count, screen.Find("lbMatchGauge")!.Get<Label>()!.Text);
        Assert.Equal((1, 1, "7 / 240"), Shown());
        GameData.Instance.ServerTime += 10_000;
        Run(.3f);
        Assert.Equal((0, 0, "0 / 240"), Shown());
    }

    [Theory]
    [InlineData(GameData.MATCH_TYPE.MAIN, 0, false, FriendMainLayer.FriendTabType.NUM_ADD)]
    [InlineData(GameData.MATCH_TYPE.MAIN, 1, false, FriendMainLayer.FriendTabType.NUM_LIST)]
    [InlineData(GameData.MATCH_TYPE.MAIN, 1, true, FriendMainLayer.FriendTabType.NUM_INVITE)]
    [InlineData(GameData.MATCH_TYPE.FRIEND, 0, true, FriendMainLayer.FriendTabType.NUM_LIST)]
    public void The_screen_opens_where_something_waits(GameData.MATCH_TYPE from, int friends, bool isRewarded, FriendMainLayer.FriendTabType expected)
    {
        var data = Friends(new ulong[friends]);
        data["inviteInfo"] = new JsonObject { ["rewards"] = new JsonArray(new JsonObject { ["available"] = isRewarded }) };
        Assert.Equal($"{(int)expected}", Show(data, from).Node.GetBelow<KivRadio>()!.PressedButtonKey);
    }

    [Fact]
    public void A_double_click_declines_one_request_and_not_the_next_one_too()
    {
        int declined = 0;
        server.Answer = url =>
        {
            if (url.EndsWith("/deny")) declined++;
            var left = new JsonObject { ["requests"] = new JsonArray([.. Enumerable.Range(declined, 3 - declined).Select(i => (JsonNode)new JsonObject { ["team"] = new JsonObject { ["teamId"] = i } })]) };
            return $$"""{"resultCode":"SUCCESS","data":{{left.ToJsonString()}}}""";
        };
        var screen = Show(Friends()).Node;
        Tap(screen.All<KivToggleButton>().First(b => b.Key == $"{(int)FriendMainLayer.FriendTabType.NUM_RECIEVE}").Node);
        Run(.5f);
        var first = PlaceOf(screen.Tree(false).First(n => n.IsCalled("btnDelSlot")));
        for (int i = 0; i < 2; i++)
        {
            stage.Touch.Tap(first.X, first.Y);
            Run(.1f);
        }
        Assert.Equal((1, 2), (declined, screen.GetBelow<FriendRecieveLayer>()!.Count));
    }

    [Fact]
    public void A_tab_that_is_opened_again_begins_at_its_top()
    {
        var friends = Friends(new ulong[20]);
        server.Answer = _ => $$"""{"resultCode":"SUCCESS","data":{{friends.ToJsonString()}}}""";
        var screen = Show(friends).Node;
        var list = screen.GetBelow<FriendListLayer>()!.ScrollView;
        float top = list.panel.ClipOffset.Y;
        list.SetDragAmount(0, 1, false);
        Run(.1f);
        Assert.NotEqual(top, list.panel.ClipOffset.Y);
        foreach (int tab in (int[])[2, 0])
        {
            screen.GetBelow<KivRadio>()!.Init(tab);
            Run(.3f);
        }
        Assert.Equal(top, list.panel.ClipOffset.Y);
    }

    [Theory]
    [InlineData("owl", false)] [InlineData("", false)]                // by its name, or among those that the server recommends again
    [InlineData("owl", true)]
    public void Who_looks_at_a_club_that_he_has_found_or_visits_the_shop_comes_back_to_it(string keyword, bool isShop)
    {
        var found = new JsonObject { ["keyword"] = keyword, ["teams"] = new JsonArray([.. Enumerable.Range(1, 20).Select(id => (JsonNode)new JsonObject { ["teamId"] = id })]) };
        var panel = Show(found).Node.GetBelow<FriendAddLayer>()!;
        panel.ScrollView.SetDragAmount(0, 1, false);
        Run(.1f);
        panel.Node.All<FriendListSlot>().First(s => s.Node.Active).Node.Send("OnClickDelSlot");
        float place = panel.ScrollView.panel.ClipOffset.Y;
        server.Delay = _ => new TaskCompletionSource().Task;
        if (isShop) UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_CASH);
        else panel.Node.All<FriendListSlot>().First(s => s.Node.Active).Node.Send("OnClickVisit");
        panel = GameContent.Show("FriendMainLayer", keyword == "" ? found : Friends()).GetBelow<FriendAddLayer>()!;
        Assert.Equal((19, place), (panel.Count, panel.ScrollView.panel.ClipOffset.Y));
    }

    [Fact]
    public void Who_asks_the_only_club_that_he_has_found_is_not_told_that_there_is_none()
    {
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{}}""";
        var panel = Show(new JsonObject { ["keyword"] = "owl", ["teams"] = new JsonArray(new JsonObject { ["teamId"] = 7 }) }).Node.GetBelow<FriendAddLayer>()!;
        panel.Node.All<FriendListSlot>().Single(s => s.Node.Active).Node.Send("OnClickFriendReq");
        Run(.3f);
        Assert.Equal((0, Texts.Of("Friend_NoOthers")), (panel.Count, panel.Node.Find("goEmptyNoti")!.GetBelow<Label>()!.Text));
    }

    [Fact]
    public void Only_kinds_of_leagues_that_there_are_can_be_founded()
    {
        var offer = Sample("FriendLeagueCreateLayer");
        offer["types"]!.AsObject().Remove("BASIC");
        var kinds = GameContent.Show("FriendLeagueCreateLayer", offer).Find("radioBtn")!.Get<KivRadio>()!;
        Assert.Equal(("CHALLENGE", true), (kinds.PressedButtonKey, kinds.toggleButtons[0].Disabled));
    }

    [Theory]
    [InlineData(0, 12_345)]
    [InlineData(12_845, 12_845)]
    public void A_leagues_prize_is_in_the_purse_also_when_the_player_goes_on_without_a_look(int meanwhile, int expected)
    {
        _ = UILobby.Instance;
        var screen = GameContent.Show("FriendLeagueResultLayer").Get<FriendLeagueResultLayer>()!;
        var result = Sample("FriendLeagueResultLayer");
        (result["myPrize"], result["team"]) = (800, new JsonObject { ["ap"] = 12_345 });
        screen.SetInfo(result);
        Run(.1f);
        Assert.NotEqual(12_345, GameContext.getAp());
        if (meanwhile > 0) GameContext.Instance.updateTeam(new(new JsonObject { ["ap"] = meanwhile }), false);      // a mission's reward, taken in the bar
        screen.Node.Destroy();
        Run(.1f);
        Assert.Equal(expected, GameContext.getAp());
    }

    [Fact]
    public void Who_had_asked_already_is_a_friend_at_once()
    {
        var data = Friends();
        data["requestRecv"] = new JsonObject { ["requests"] = new JsonArray(new JsonObject { ["team"] = new JsonObject { ["teamId"] = 7 } }) };
        data["recommendTeams"] = new JsonArray(new JsonObject { ["teamId"] = 7 });
        var answer = Friends(0);
        answer["requests"] = new JsonArray();
        server.Answer = _ => $$"""{"resultCode":"SUCCESS","data":{{answer.ToJsonString()}}}""";
        var screen = Show(data).Node;
        screen.All<FriendListSlot>(false).Single().Node.Send("OnClickFriendReq");
        Run(.3f);
        Assert.Equal((1, 0, 0), (screen.All<FriendListLayer>().Single().Count, screen.All<FriendRecieveLayer>().Single().Count, GameContext.Instance.getMainInfo()!.friendReqBadgeNum));
    }
}
