/*
 * Checks the helpers that arrange, scale and fill nodes or scroll to them, by building small trees
 * from markup and comparing local positions. The grids and the placeholder do their work while the
 * stage runs, so their tests set everything up first and look at the result afterwards; scaling
 * and the direct scroll take effect at once.
 */
namespace Tests;

public class LayoutHelperTests : SceneTest
{
    static Vector2[] Places(Node parent) => [.. parent.Children.Select(c => new Vector2(c.LocalPosition.X, c.LocalPosition.Y))];

    /// <summary>
    /// The names run backwards from "z", so sorting by name reverses the order of the children, and
    /// the test can tell it from no sorting.
    /// </summary>
    static string Boxes(int count) => string.Concat(Enumerable.Range(0, count).Select(i => $"<stack name='{(char)('z' - i)}' size='10'/>"));

    [Theory]
    [InlineData("", "0 0, 0 -100, 0 -200, 100 0")]
    [InlineData("left='true' up='true'", "0 0, 0 100, 0 200, -100 0")]
    [InlineData("vericalCnt='1'", "0 0, 100 0, 200 0, 300 0")]
    public void Columns_hold_so_many_children(string attributes, string places)
    {
        var grid = Make($"<stack><stack is='KivVerticalGrid'><KivVerticalGrid vericalCnt='3' {attributes.Replace("vericalCnt='1'", "")}/>{Boxes(4)}</stack></stack>").GetBelow<KivVerticalGrid>()!;
        // The third row sets the count from code after the node was made, but before the first run
        // lays it out.
        if (attributes.StartsWith("ver")) grid.vericalCnt = 1;
        Run(.02f);
        Assert.Equal(places, string.Join(", ", Places(grid.Node).Select(p => $"{p.X} {p.Y}")));
    }

    [Theory]
    [InlineData("maxPerLine='2'", "0 0, 50 0, 0 -20")]
    [InlineData("maxPerLine='2' arrangement='vertical'", "0 0, 0 -20, 50 0")]
    [InlineData("pivot='Center'", "-50 0, 0 0, 50 0")]
    [InlineData("sorting='alphabetic'", "100 0, 50 0, 0 0")]
    public void Cells_follow_the_arrangement_around_the_pivot(string attributes, string places)
    {
        // "pivot" is the node's own, too
        int at = attributes.IndexOf("pivot");
        var grid = Make($"<stack><stack is='KivUIGrid' cellWidth='50' cellHeight='20' {(at < 0 ? attributes : "")}>{Boxes(3)}</stack></stack>").GetBelow<KivUIGrid>()!;
        // Three cells of 50 have their middles 100 apart from first to last, so the centred row
        // begins at -50.
        if (at >= 0) grid.pivot = Pivot.Center;
        int calls = 0;
        grid.onReposition = () => calls++;
        Run(.05f);
        Assert.Equal(places, string.Join(", ", Places(grid.Node).Select(p => $"{p.X} {p.Y}")));
        // The grid lays out once, tells it once and then switches itself off. Setting
        // repositionNow below has to wake it again.
        Assert.Equal((1, false), (calls, grid.Enabled));

        (grid.animateSmoothly, grid.hideInactive, grid.sorting) = (true, true, KivUIGrid.Sorting.None);
        grid.Node.Children[0].Active = false;
        grid.repositionNow = true;
        // Read after the request but before the next frame; the short run then catches the child
        // on its way to the new place.
        var before = grid.Node.Children[2].LocalPosition;
        Run(.05f);
        Assert.NotEqual(before, grid.Node.Children[2].LocalPosition);
        Run(2);
        Assert.Equal(2, calls);
        // The hidden first child is skipped, so the second one now counts as the grid's first.
        Assert.Equal(grid.Node.Children[1], grid.GetChild(0));
    }

    [Fact]
    public void A_template_can_be_laid_out_at_another_scale()
    {
        var root = Make("<stack><stack name='leaf' size='10'/><stack name='piece' is='KivIgnoreBounds' size='50'><stack name='inner' size='10'/></stack><panel name='window' clips='true' size='60 40'/></stack>");
        root.Find("leaf")!.LocalPosition = new(10, 20, 0);
        root.Find("inner")!.LocalPosition = new(4, 0, 0);
        KivUIPanelScale.SetDivisionScale(root, 2);
        // A scale of 0 must change nothing; the expected values are those of the division by 2
        // alone.
        KivUIPanelScale.SetDivisionScale(root, 0);
        Assert.Equal((new(5, 10, 0), new(2)), (root.Find("leaf")!.LocalPosition, root.Find("leaf")!.LocalScale));
        // A node that ignores bounds is scaled as one piece, so the positions inside it stay as
        // they were.
        Assert.Equal((new(2), new(4, 0, 0)), (root.Find("piece")!.LocalScale, root.Find("inner")!.LocalPosition));
        Assert.Equal((30f, 20f), (root.Find("window")!.Width, root.Find("window")!.Height));
    }

    public sealed class CardHolder : Component
    {
        [Node] KivRefPrefab m_card = null!;
        public List<Node> Created = [];

        protected override void OnCreate()
        {
            m_card.OnCreate += Keep;
            // Added twice on purpose of the check: the holder must still hear of the card once.
            m_card.OnCreate += Keep;
        }

        void Keep(Node card) => Created.Add(card);
    }

    [Theory, InlineData("SharedCard", -50, 25), InlineData("Nothing", 0, 0)]
    public void A_placeholder_becomes_the_shared_template(string template, float x, float y)
    {
        var holder = Make($"<stack is='CardHolder'><stack name='card' is='KivRefPrefab' PrefabName='{template}' PrefabScale='.5' childPivot='Center'><stack name='sample'/></stack></stack>",
            ("SharedCard", "<stack size='200 100' touch='true'/>")).Get<CardHolder>()!;
        Run(.02f);
        var place = holder.Node.Find("card")!;
        Assert.Equal(template == "Nothing" ? [] : [place.Children[0]], holder.Created);
        // The template of 200 by 100 at half scale is 100 by 50; to centre it, its place is half
        // of that to the left and up, -50 and 25.
        if (holder.Created.Count > 0) Assert.Equal(new(x, y, 0), holder.Created[0].LocalPosition);
        Assert.Null(place.Find("sample"));
    }

    [Fact]
    public void A_view_shows_a_node_in_its_middle_and_finds_back_after_a_rebuild()
    {
        var screen = Make("<stack around='0'><scroll w='214' h='200'><column left='0' top='0'><stack size='50 700'/><stack name='here' size='50 20'/><stack size='50 700'/></column></scroll></stack>");
        var view = screen.GetBelow<ScrollView>()!;
        Run(.05f);
        ScrollViewController.ScrollToTarget(view, screen.Find("here")!, .5f);
        // The node begins at 700 and is 20 high, so its middle is at 710; less half the window,
        // 100, that makes 610.
        Assert.Equal((0f, 610f), (view.Node.LocalPosition.X, view.Node.LocalPosition.Y));
        var place = new ScrollViewPositionData();
        // Nothing has been saved yet, so this must leave the view where it is; otherwise Save
        // would keep a place other than 610.
        place.Load(view);
        place.Save(view);
        view.ResetPosition();
        ScrollViewController.ScrollToTargetSmooth(view, screen.Find("here")!, .5f);
        Run(.1f);
        Assert.InRange(view.Node.LocalPosition.Y, 50, 600);
        Run(2);
        Assert.Equal(610, view.Node.LocalPosition.Y, .5f);
        view.ResetPosition();
        place.Load(view);
        // The clip offset has to run opposite to the node, or the window would show another part
        // of the content.
        Assert.Equal((610f, -610f), (view.Node.LocalPosition.Y, view.panel.ClipOffset.Y));
    }
}
