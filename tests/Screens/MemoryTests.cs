namespace Tests;

/// <summary>What screens keep for their next visit and for one another.</summary>
public sealed class MemoryTests : SceneTest
{
    sealed class ListTestLayer : CommonLayer;

    [Fact]
    public void The_newest_value_of_a_kind_counts()
    {
        var kept = StackContext2.Instance;
        kept.PushParam(LAYER_TYPE.NEWS, 1);
        kept.PushParam(LAYER_TYPE.NEWS, 2);
        kept.PushParam(LAYER_TYPE.NEWS, new ParamsForLayer());
        kept.PushParam(LAYER_TYPE.NEWS, null);
        Assert.Equal((2, 0), (kept.FindParamInt(LAYER_TYPE.NEWS), kept.FindParamInt(LAYER_TYPE.MAIN)));
        kept.DelParam(LAYER_TYPE.NEWS, typeof(int));
        Assert.Equal((0, 2), (kept.FindParamInt(LAYER_TYPE.NEWS), kept.GetCountParam()));
        LayerBackHelper.Instance.Clear();
        Assert.Null(kept.FindParams(LAYER_TYPE.NEWS));
    }

    [Fact]
    public void A_value_for_the_next_screen_is_taken_once_and_only_as_what_it_is()
    {
        DataParameter.PushParam("tab", "gifts");
        Assert.Equal((0, true), (DataParameter.GetIntParam("tab", true), DataParameter.HasParam("tab")));
        Assert.Equal(("gifts", ""), (DataParameter.GetStringParam("tab", true), DataParameter.GetStringParam("tab", true)));
    }

    [Theory, InlineData("MissionTotalLayer", "tabDaily", "tabWeekly")]
    public void A_list_that_is_chosen_again_begins_at_its_start(string name, string tab, string other)
    {
        var screen = GameContent.Show(name);
        Run(1);
        var list = screen.All<ScrollView>(inactive: false).First();
        var start = list.panel.ClipOffset;
        list.SetDragAmount(1, 1, false);
        Assert.NotEqual(start, list.panel.ClipOffset);
        Tap(screen.Find(other)!);
        Run(.5f);
        Tap(screen.Find(tab)!);
        Run(.5f);
        Assert.Equal((true, start), (list.Node.ActiveInTree, list.panel.ClipOffset));
    }

    [Fact]
    public void A_screen_finds_its_tab_its_list_and_its_values_again()
    {
        var root = Make("<stack is='ListTestLayer' size='400 300'><panel name='list' is='ScrollView' size='200 200'/></stack>");
        var screen = root.Get<ListTestLayer>()!;
        var list = root.Find("list")!.Get<ScrollView>()!;
        screen.SetCurrLayerType(LAYER_TYPE.NEWS);
        Assert.Equal((-1, false), (screen.GetPreTabType(false), screen.GetPreScPos(list, false)));

        screen.SetTabTypeForParam(() => 3);
        screen.SetScrollForParam(list);
        screen.SetObjForParam("year", 2015);
        (list.Node.LocalPosition, list.panel.ClipOffset) = (new(0, 70, 0), new(0, -70));
        screen.SetUpdateJob();
        GameContext.Instance.runJob();
        (list.Node.LocalPosition, list.panel.ClipOffset) = (new(160, 0, 0), default);           // the window has become wider

        Assert.True(screen.GetPreScPos(list, false));
        Assert.Equal((new(160, 70, 0), -70), (list.Node.LocalPosition, list.panel.ClipOffset.Y));
        Assert.Equal((2015, 3, -1), (screen.GetPreObj("year", false), screen.GetPreTabType(true), screen.GetPreTabType(true)));
    }

    // The adverts turn by themselves, a pick begins anew, some tabs are screens of their own, and to the others there is no way back or one that says where the news stood.
    static readonly HashSet<LAYER_TYPE> others =
    [
        LAYER_TYPE.SHOP_MAIN, LAYER_TYPE.RESULT, LAYER_TYPE.NEWS, LAYER_TYPE.NEWS_TOURNAMENT,
        LAYER_TYPE.DAILY_PICK_W_TEAM_CHOICE, LAYER_TYPE.DAILY_PICK_P_TEAM_CHOICE, LAYER_TYPE.DAILY_PICK_P_RECORD_CHOICE, LAYER_TYPE.DAILY_PICK_RANK,
        LAYER_TYPE.CLAN_MANAGEMENT_INFO, LAYER_TYPE.CLAN_MANAGEMENT_MEMBER, LAYER_TYPE.CLAN_MANAGEMENT_RECEIVE, LAYER_TYPE.CLAN_MATCH_DEFENSE_LAYER,
    ];

    // The shops in the bar and the way of a mission lead away from everywhere.
    [Fact]
    public void Back_from_the_shop_every_screen_shows_the_same_page_and_place()
    {
        const float near = 50;
        GameContent.SignIn();
        var (templates, lobby) = (Content.Templates, UILobby.Instance);
        string? Sample(string url) => url.EndsWith("/roster", StringComparison.Ordinal) ? templates.Sample("DefaultRosterLayer") : url.Contains("/ladders/") ? templates.Sample("LadderLeaderboardLayer") : "{}";
        KivNet.Transport = new TestTransport { Answer = url => $$"""{"resultCode":"SUCCESS","data":{{Sample(url)}}}""" };
        List<string> lost = [];
        foreach (var type in Enum.GetValues<LAYER_TYPE>().Where(t => !LayerTypeUtils.IsTitleScene(t) && !others.Contains(t) && templates.Has(UILobby.GetUIPrefabName(t)) && templates.Sample(UILobby.GetUIPrefabName(t)) is not null))
        {
            var screen = Open(type);
            foreach (var radio in screen.All<KivRadio>(false).ToList())
                if (radio != null && radio.toggleButtons.FindLast(t => t.Node.ActiveInTree && !t.Disabled && t.Key != radio.PressedButtonKey) is { } tab) Tap(tab.Node);
            Run(.1f);
            if (lobby.GetCurrentLayer()!.Node != screen) continue;
            foreach (var list in screen.All<ScrollView>(false)) if (list.shouldMove) list.SetDragAmount(1, 1, false);
            var left = Look(screen);
            GameContext.Instance.runJob();
            var found = Look(Open(type));
            if (left != found) lost.Add($"{type}: {left} -> {found}");
        }
        Assert.Empty(lost);

        Node Open(LAYER_TYPE type)
        {
            lobby.SetLayerType(type, JsonNode.Parse(templates.Sample(UILobby.GetUIPrefabName(type))!));
            Run(.1f);
            return lobby.GetCurrentLayer()!.Node;
        }

        static string Look(Node screen) => string.Join(" ", screen.All<KivRadio>(false).Select(r => r.PressedButtonKey)
            .Concat(screen.All<ScrollView>(false).Where(l => l.shouldMove).Select(l => $"{(int)(l.panel.ClipOffset.X / near)},{(int)(l.panel.ClipOffset.Y / near)}")));
    }
}
