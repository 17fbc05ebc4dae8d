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

    [Theory, InlineData("LadderMainLayer", "tabTop", "tabDefence"), InlineData("MissionTotalLayer", "tabDaily", "tabWeekly")]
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
}
