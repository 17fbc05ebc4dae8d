namespace Tests;

public class DisplayTests : SceneTest
{
    [Fact]
    public void Abilities_reach_as_far_as_their_rating_up_to_150()
    {
        var node = Make("<abilityGraph/>");
        var graph = node.Get<KivAbilityGraph>()!;
        var fill = node.GetBelow<Polygon>()!;
        graph.SetGraph(200, 99, 0, 0, 0, .56f);
        Assert.Equal((new Vector2(0, 84), new Vector2(.95105654f, .309017f) * 55), (fill.Points[0], fill.Points[1]));
        graph.SetGraph(150, 150, 150, 150, 150, .4f);
        Assert.All(fill.Points, p => Assert.Equal(60, p.Length(), .01f));
        var edge = node.Find("Line05")!;        // from the upper right to the top
        Assert.Equal((70.5f, 144f), (MathF.Round(edge.Width, 1), MathF.Round(edge.LocalAngle)));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(50, .125f)]
    [InlineData(100, .25f)]
    [InlineData(200, .625f)]
    [InlineData(900, 1)]
    public void A_gauge_fills_evenly_between_its_milestones(int value, float expected)
    {
        var gauge = Make("<milestoneGauge w='400'><milestone left='100'/><milestone left='7'/></milestoneGauge>").Get<KivGauge>()!;
        gauge.SetInfo([100, 300], value, 300);
        Assert.Equal(expected, gauge.Node.Find("sprGauge")!.Get<Sprite>()!.Fill, .01f);
        gauge.SetInfo([100, 100, 300], 100, 300);
        Assert.Equal(.25f, gauge.Node.Find("sprGauge")!.Get<Sprite>()!.Fill, .01f);
    }

    [Fact]
    public void The_rows_of_a_graph_follow_its_highest_value()
    {
        var node = Make("<lineGraph/>");
        var graph = node.Get<KivGraph>()!;
        string Rows() => string.Join(' ', Enumerable.Range(1, 5).Select(i => node.Find("row" + i)!.GetBelow<Label>()!.Text));
        int Lines() => node.Find("goLines")!.Children.Count(n => n.Active);
        List<string> days = ["1", "2", "3", "4", "5", "6", "7"];
        graph.SetInfo([0, 100, 400, 10, 20, -1, -1], days);
        Assert.Equal(("0 100 200 300 400", 4), (Rows(), Lines()));
        graph.SetInfo([500, 520, 0, 1, 1, 1, 1], days);
        Assert.Equal(("200 300 400 500 600", 6), (Rows(), Lines()));
        Assert.Equal(node.Find("row1")!.Position.Y - node.Position.Y, graph.GetY(50), .01f);
        Assert.Equal(node.Find("row4")!.Position.Y - node.Position.Y, graph.GetY(500), .01f);
        graph.SetInfo([1], days);
        Assert.Equal("200 300 400 500 600", Rows());
        string Columns() => string.Join(' ', Enumerable.Range(1, 7).Select(i => node.Find("column" + i)!.GetBelow<Label>()!.Text));
        graph.SetInfo([9999, 1, 2, 3, 4, 5, 6, 7], ["0", .. days]);                // the last seven
        Assert.Equal(("0 100 200 300 400", "1 2 3 4 5 6 7"), (Rows(), Columns()));
        graph.SetInfo([1, 2], ["a", "b"]);
        Assert.Equal(("a b", 1), (Columns().TrimEnd(), Lines()));
        graph.SetInfo([1, -1], ["a", "b"]);
        Assert.Equal(1, Lines());                                                 // a first week is seen, too
    }

    [Theory]
    [InlineData("1763 1985", 1700, 100)]
    [InlineData("1800", 1600, 100)]             // in the middle
    [InlineData("30 60", 0, 100)]
    [InlineData("1799 2201", 1600, 200)]
    [InlineData("950 12400", 0, 5000)]
    public void The_rows_of_a_graph_fit_its_values(string values, int lowest, int gap)
    {
        var graph = Make("<lineGraph/>").Get<KivGraph>()!;
        graph.FitRows([.. values.Split(' ').Select(int.Parse)]);
        Assert.Equal((lowest, gap), (graph._valueMin, graph._valueGap));
    }

    [Theory]
    [InlineData("EVT_CASH_N", "MONEY", "7")]
    [InlineData("CAP", "MONEY", "7")]
    [InlineData("ENERGY_10", "OTHER", "×7")]
    public void A_reward_cell_keeps_the_template_s_text_as_its_format(string code, string expected, string text)
    {
        var item = Make("<rewardItem/>").Get<KivRewardItem>()!;
        item.SetInfo(new(code, 3));
        item.SetInfo(new(code, 7));
        var cases = item.Node.GetBelow<KivSwitch>()!;
        Assert.Equal((expected, text), (cases.Case, cases.GetObjectByCase(expected)!.Get<Label>()!.Text));
    }

    [Fact]
    public void All_days_of_an_event_find_room_on_a_narrow_sheet()
    {
        var calendar = Make("<stack size='700 440'><eventCalendar/></stack>").GetBelow<MissionSpecialAttendance>()!;
        calendar.SetInfo(new(JsonNode.Parse("""{"attendances": [{"dailyRewards": [{}, {}, {}, {}, {}]}]}""")), 0);
        Run(.1f);
        var days = calendar.Node.All<MissionSpecialAttendanceSlot>(false).ConvertAll(d => d.Node);
        Assert.Equal(5, days.Count);
        Assert.InRange(days[^1].Position.X - days[0].Position.X + days[0].Width, 600, calendar.Node.Width);
    }

    [Fact]
    public void A_number_counts_in_steps_and_waits_until_it_is_seen()
    {
        var label = Make("<label text='' is='KivNumberChangeEffect KivColorWrapper' color='#FFFFFF80'/>").Get<Label>()!;
        var (effect, colour) = (label.Node.Get<KivNumberChangeEffect>()!, label.Node.Get<KivColorWrapper>()!);
        var finished = new List<Node>();
        effect.SetInfo("{0}", 0, 3, .2f, true, finished.Add);
        Run(1);
        Assert.Equal("0", label.Text);
        colour.SetColor(new(1, 1, 1));
        var shown = new List<string>();
        for (int i = 0; i < 9 && finished.Count == 0; i++)
        {
            stage.Step(.21f);
            shown.Add(label.Text);
            effect.SetInfo("{0}", 50, 60, .2f, true, null);     // not while it counts
            if (finished.Count > 0) break;
        }
        Assert.Equal(["1", "2", "3", "3"], shown);
        Assert.Same(label.Node, Assert.Single(finished));
    }

    [Fact]
    public void A_filter_list_has_a_button_for_all_and_one_for_each_value()
    {
        var list = Make("""
            <stack is="KivPlayerFilterList" _strSlotName="year_" _strKeyOfTotalBtn="ALL">
              <row name="gridList radio" is="KivRadio"/>
              <stack name="goSlot" is="PlayerFilterBtnSlot" size="40"><tab name="toggle" w="40"><label name="listLabel" text=""/></tab></stack>
            </stack>
            """).Get<KivPlayerFilterList>()!;
        var pressed = new List<string>();
        list.SetInfo(["2030", "2031"], b => pressed.Add(b.Key));
        Assert.Equal(["year_ALL", "year_2030", "year_2031"], list.Node.Find("gridList")!.Children.Select(n => n.Name));
        list.GetListKivToggleBtn()[2].OnClick();
        Assert.Equal(("2031", "2031"), (Assert.Single(pressed), list.Node.GetBelow<KivRadio>()!.PressedButtonKey));
    }

    [Fact]
    public void A_shake_stays_near_and_ends_where_the_node_rests()
    {
        var node = new Node("camera") { LocalPosition = new(5, 6, 0) };
        var shake = node.Add<CameraShake>();
        (shake.shakeDuration, shake.shakeAmount) = (.2f, 4);
        string calls = "";
        shake.ShakeCamera(() => calls += "a");
        shake.ShakeCamera(() => calls += "b");
        for (int i = 0; i < 10; i++)
        {
            stage.Step(.02f);
            Assert.InRange(Vector3.Distance(node.LocalPosition, new(5, 6, 0)), 0, 4.001f);
        }
        Run(.1f);
        Assert.Equal((new Vector3(5, 6, 0), "a"), (node.LocalPosition, calls));
        shake.ShakeCamera();
        Run(.4f);
        Assert.Equal("aa", calls);
    }

    [Fact]
    public void Tweens_play_one_after_another()
    {
        var node = Make("""
            <stack is="KivTweenSeqence"><stack name="a" is="PositionTween" Duration=".1" To="10 0 0" Finished="OnPlayNext"/><stack name="b" is="PositionTween" Duration=".1" To="20 0 0" Finished="OnPlayNext"/></stack>
            """);
        stage.Step(.02f);
        Assert.Equal([true, false], node.All<PositionTween>().Select(t => t.Enabled));
        Run(.15f);
        Assert.Equal([false, true], node.All<PositionTween>().Select(t => t.Enabled));
        Run(.3f);
        Assert.Equal([10f, 20f], node.Children.Select(n => n.LocalPosition.X));
    }

    [Fact]
    public void A_tap_beside_a_popup_closes_it_once()
    {
        var node = Make("<stack around='0'><cameras/><stack name='dark' layer='40' is='BlackBGTouchPopup' touch='true' around='0'/><stack name='body' layer='40' is='KivTouchEvent' touch='true' size='100'/></stack>");
        var popup = new Node("popup").Add<Closing>();
        node.GetBelow<KivTouchEvent>()!.SetOnClick(() => popup.Calls += "tap ");
        node.GetBelow<BlackBGTouchPopup>()!.uIPopup = popup;
        stage.Step(.02f);
        Tap(node.Find("body")!);
        stage.Step(.2f);
        Assert.Equal("tap ", popup.Calls);
        stage.Touch.Tap(9, 9);
        Run(.3f);
        Assert.Equal("tap close ", popup.Calls);
    }

    [Fact]
    public void The_tap_that_opens_a_popup_presses_nothing_in_it()
    {
        var opener = Make("<stack around='0'><cameras/><stack is='KivTouchEvent' touch='true' size='100'/></stack>",
            ("opened", "<stack around='0'><stack layer='40' is='BlackBGTouchPopup' touch='true' around='0'/><stack name='body' layer='40' is='EventTrigger' touch='true' size='90'/></stack>")).GetBelow<KivTouchEvent>()!;
        int pressed = 0;
        opener.SetOnClick(() => Templates.Current.Create("opened").Find("body")!.Get<EventTrigger>()!.Click.Add(() => pressed++));
        stage.Step(.02f);
        Tap(opener.Node);
        Run(.4f);
        Assert.Equal(0, pressed);
        stage.Touch.Tap(stage.Width / 2, Stage.Height / 2);
        Run(.3f);
        Assert.Equal(1, pressed);
    }

    sealed class Closing : UIPopup
    {
        public string Calls = "";
        public override void onCloseClick() => Calls += "close ";
    }

    [Fact]
    public void Marked_nodes_are_hidden_from_the_start()
    {
        var root = Make("<stack is='KivOnOff_Root'><stack name='a' is='KivOnOff_Child'/><stack name='b'/><stack name='c' active='false'><stack name='d' active='false'/></stack></stack>").Get<KivOnOff_Root>()!;
        Assert.Equal([false, true, false], root.Node.Children.Select(n => n.Active));
        root.AutoRemove();
        root.AutoAttach();
        Assert.Equal(["a", "c"], root.children.Select(c => c.Node.Name));
        Assert.All(root.Node.Children, n => Assert.True(n.Active));
    }
}
