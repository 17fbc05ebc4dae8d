/*
 * Checks helpers that fill labels with amounts, place a reward's number, count up or down, order
 * children and lend nodes from a pool. Two tests share the three labels that the constructor
 * makes, whose own texts serve as formats. A filled label has lost its format, so the order of the
 * calls within a test matters.
 */
namespace Tests;

public class ListHelperTests : SceneTest
{
    readonly List<Label> labels;

    public ListHelperTests() => labels = [.. new[] { "a {0}", "b {0}", "c {0}" }.Select(text => new Node("label").Add<Label>()).Index().Select(l =>
    {
        l.Item.Text = "abc"[l.Index] + " {0}";
        return l.Item;
    })];

    string Shown => string.Join(", ", labels.Select(l => l.Text));

    [Fact]
    public void Amounts_go_into_the_format_of_the_call_the_list_or_the_label()
    {
        KivUtils.SetTextUILabelList(labels, null, 0);
        // An amount of 0 changes no text, even when a format is given.
        KivUtils.SetTextUILabelList(labels, null, 0, true, "x{0}");
        Assert.Equal("a {0}, b {0}, c {0}", Shown);
        // There are two formats for three labels, so the third falls back on its own text, "c
        // {0}".
        KivUtils.SetTextUILabelList(labels, null, 5, true, null, ["x{0}", "plain"]);
        Assert.Equal("x5, plain, c 5", Shown);
        // For EVT_AP the format is ignored and thousands are grouped; for BAT the format is used
        // and they are not.
        KivUtils.SetLabelRewardQuantity(labels, 1234, "item/EVT_AP.png", "x{0}");
        Assert.Equal("1,234, 1,234, 1,234", Shown);
        KivUtils.SetLabelRewardQuantity(labels, 1234, "item/BAT.png", "x{0}");
        Assert.Equal("x1234, x1234, x1234", Shown);
        // A single item needs no number, so its label is hidden.
        KivUtils.SetCntItem(labels[0], 1, "x{0}");
        KivUtils.SetCntItem(labels[1], 2, "x{0}");
        Assert.Equal((false, true, "x2"), (labels[0].Node.Active, labels[1].Node.Active, labels[1].Text));
    }

    [Theory]
    [InlineData("EVT_AP", 1, "bottom")]
    [InlineData("BAT", 1, null)]
    [InlineData("BAT", 3, "top")]
    public void A_reward_has_its_number_above_or_below(string path, int amount, string? expected)
    {
        var both = Make("""<stack is="KivSwitch"><stack case="top"/><stack case="bottom"/></stack>""").Get<KivSwitch>()!;
        KivUtils.SetSwitchRewardQuantity(both, path, amount);
        Assert.Equal(expected, both.Case);
    }

    [Fact]
    public void A_count_takes_its_time_whatever_the_frames()
    {
        var shown = new List<string>();
        KivUtils.StartLabelNumberAnimation(labels[0], 5, 0, 1);
        for (int i = 0; i < 44; i++)
        {
            // A text is noted when it differs from the last one, so a skipped number would show.
            // 44 frames of 25 ms make 1.1 s, enough for a count of 1 s.
            if (shown.LastOrDefault() != labels[0].Text) shown.Add(labels[0].Text);
            stage.Step(.025f);
        }
        Assert.Equal(["5", "4", "3", "2", "1", "0"], shown);
        KivUtils.StartLabelNumberAnimation(labels[1], 0, 100_000, .2f);
        // Nine frames make 225 ms for a count of 200, so the label has to leap over numbers to
        // arrive in time.
        for (int i = 0; i < 9; i++) stage.Step(.025f);
        Assert.Equal("100000", labels[1].Text);
    }

    [Fact]
    public void Active_children_come_first_and_slots_stand_at_their_parent()
    {
        var parent = Make("""<stack><stack name="A" active="false"/><stack name="B" angle="5"/><stack name="C" active="false"/><stack name="D"/></stack>""");
        // The active children move to the front, and both groups keep their own order.
        KivUtils.SetTransformChildsSiblingReArrange(parent);
        Assert.Equal("BDAC", string.Concat(parent.Children.Select(c => c.Name)));
        var slot = KivUtils.InitSlot(parent.Find("B")!, parent);
        // The slot does not take over B's angle of 5 but starts at 0.
        Assert.Equal((default, 0, parent), (slot.LocalPosition, slot.LocalAngle, slot.Parent));
        List<Node> all = [slot];
        KivUtils.ClearGoList(all);
        // The slot is destroyed as well as taken off the list, which leaves the four children of
        // the layout.
        Assert.Equal((0, 4), (all.Count, parent.Children.Count));
    }

    [Fact]
    public void A_pool_lends_its_nodes_again_and_counts_the_new_ones()
    {
        var pool = new Pool("PlayerListRow", 1, new Node("parked"));
        var first = pool.Spawn()!;
        Assert.Equal(["PlayerListRow (1)", "PlayerListRow (2)"], [first.Name, pool.Spawn()!.Name]);
        Assert.Same(pool, first.Get<PoolMember>()!.myPool);
        pool.Despawn(first);
        Assert.Equal((false, "parked"), (first.Active, first.Parent!.Name));
        Assert.Same(first, pool.Spawn());
        pool.Despawn(first);
        first.DestroyNow();
        // The parked node was destroyed from outside, so the pool passes over it and makes a
        // third. The number counts the nodes made, not those alive, and starts again after
        // Destroy.
        Assert.Equal("PlayerListRow (3)", pool.Spawn()!.Name);
        pool.Destroy();
        Assert.Equal("PlayerListRow (1)", pool.Spawn()!.Name);
    }
}
