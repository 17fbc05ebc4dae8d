/*
 * Checks the three grids that show long lists with a few reused cells: the plain one, the card
 * wall and the one with headers. A helper builds the grid inside a scroll from markup; the test
 * then gives it entries, moves the view and lets the stage step so that cells are handed on to new
 * entries. The test cell counts how often it is filled and remembers the data it got, which shows
 * whether a cell was refilled needlessly or kept the wrong entry.
 */
namespace Tests;

/// <summary>Entries of 100 by 50 in a window of 200 by 200.</summary>
public class FastGridTests : SceneTest
{
    sealed class Entry : IReuseCellDualData
    {
        public string Text = "";
    }

    sealed class Tile : IReuseCellMultiData;

    public sealed class TestCell : UIReuseScrollViewCell
    {
        public int Fills, Greetings;
        public IReuseCellData? Shown;
        [Node] Label m_text = null!;
        public override int Index { get; set; }

        /// <summary>
        /// The index comes from the data, so a reused cell takes on the number of its new entry.
        /// Data other than an Entry leaves the label as it was.
        /// </summary>
        public override void UpdateData(IReuseCellData CellData)
        {
            (Shown, Index) = (CellData, CellData.Index);
            if (CellData is Entry entry) m_text.Text = entry.Text;
            Fills++;
        }

        /// <summary>
        /// It is called by its name, as text, through SendMessageFromCellList; renaming it breaks
        /// the test without an error from the compiler.
        /// </summary>
        void Greet() => Greetings++;
    }

    /// <summary>
    /// The size must agree with the cell width and height that the helper gives the grid, since the
    /// expected places are worked out from 100 by 50.
    /// </summary>
    const string CellTemplate = "<stack is='TestCell' pivot='left top' size='100 50'><row left='5'><sprite look='tile' size='20'/><label name='text' text=''/></row></stack>";

    T Grid<T>(int columns, string more = "", string part = "scroll") where T : Component
    {
        // The plain grid names its template attribute differently from the other two.
        string prefab = typeof(T) == typeof(KivFastGrid) ? "scrollViewPrefab" : "m_ScrollViewPrefab";
        return Make($"""
            <stack around='0'><{part} w='214' h='{(part == "scroll" ? 200 : 214)}' view='KivFastScrollView KivFastDragScrollView'>
              <stack name='grid' is='{typeof(T).Name}' {prefab}='TestCell' m_cellWidth='100' m_cellHeight='50' m_Column='{columns}' {more} pivot='left top' left='0' top='0'/></{part}></stack>
            """, ("TestCell", CellTemplate)).GetBelow<T>()!;
    }

    /// <summary>
    /// Reused cells lie in the array in no fixed order of entries and spare ones are inactive, so
    /// the list is filtered and sorted by index before it is compared.
    /// </summary>
    static List<TestCell> Active(UIReuseScrollViewCell[] cells) => [.. cells.Cast<TestCell>().Where(c => c.Node.Active).OrderBy(c => c.Index)];

    [Theory, InlineData("scroll", 1, 5000), InlineData("scroll", 2, 4999), InlineData("scrollAcross", 1, 300)]
    public void Any_number_of_entries_needs_a_windowful_of_cells_and_fills_only_those_that_come_in(string part, int columns, int count)
    {
        var grid = Grid<KivFastGrid>(columns, part: part);
        grid.SetItems(Enumerable.Range(0, count).Select(_ => new Entry()));
        var cells = grid.CellListData!.Cast<TestCell>().ToList();
        bool across = part == "scrollAcross";
        float pitch = across ? 100 : 50;
        // Moves the content so that later entries come in: to the left in a list that runs across,
        // up in the others. The step afterwards lets the grid hand its cells on.
        void Move(float way)
        {
            grid.scrollView!.MoveRelative(across ? new(-way, 0, 0) : new(0, way, 0));
            stage.Step(.01f);
        }
        int fills = cells.Sum(c => c.Fills);
        Move(pitch);
        Assert.Equal(columns, cells.Sum(c => c.Fills) - fills);             // one line
        Move(1);
        Move(-2);
        // Going one unit further and two back crosses the edge of a line again. At most one more
        // line may be filled for it, so trembling on the edge does not refill cells over and over.
        Assert.InRange(cells.Sum(c => c.Fills) - fills, columns, 2 * columns);
        for (int i = 0; i < 40; i++) Move(pitch * 1.7f);
        grid.scrollView!.SetDragAmount(.5f, .5f, false);
        stage.Step(.01f);
        var shown = Active(grid.CellListData!);
        Assert.Equal(Enumerable.Range(shown[0].Index, shown.Count), shown.Select(c => c.Index));
        Assert.All(shown, c => Assert.Same(grid.m_listData[c.Index], c.Shown));
        // Halfway through 5000 entries the first active cell must lie between 2491 and 2500.
        Assert.InRange(shown[0].Index, count / 2 - 9, count / 2);
        // The count is one past the last index, and the grid still ends up at the last entry.
        grid.SetPostion(count);
        Assert.Equal(count - 1, Active(grid.CellListData!)[^1].Index);
        // The cells are the same objects in the same order as at the start: scrolling neither
        // added nor replaced one.
        Assert.Equal(cells, grid.CellListData!.Cast<TestCell>());
    }

    [Fact]
    public void A_list_that_was_seen_scrolls_without_allocating()
    {
        var grid = Grid<KivFastGrid>(1);
        grid.SetItems(Enumerable.Range(0, 5000).Select(i => new Entry { Text = "Row " + i % 100 }));
        void Scroll(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                grid.scrollView!.MoveRelative(new(0, 30, 0));
                stage.Step(1 / 60f);
                stage.HasChanged();
            }
        }
        void Drag(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                // The finger goes from 320 up to 220 and back to 319, so each round begins next to
                // where the last one ended and at the point where the finger went down.
                stage.Touch.Move(560, 220 + MathF.Abs(i % 200 - 100));
                stage.Step(1 / 60f);
                stage.HasChanged();
            }
        }
        // On a busy machine the compiler takes a while to do its best.
        long Cost(Action move)
        {
            // Starting at 1 lets the loop begin. It ends with the first round that allocates
            // nothing, so the early rounds may still pay for things made once; 15 rounds that all
            // allocate fail the test.
            long cost = 1;
            for (int i = 0; i < 15 && cost > 0; i++)
            {
                long before = GC.GetAllocatedBytesForCurrentThread();
                move();
                cost = GC.GetAllocatedBytesForCurrentThread() - before;
            }
            return cost;
        }
        Assert.Equal(0, Cost(() => Scroll(100)));
        stage.Touch.Down(560, 320);
        Assert.Equal(0, Cost(() => Drag(200)));
    }

    [Fact]
    public void Long_lists_follow_finger_wheel_and_bar_and_come_back_from_beyond_their_ends()
    {
        var grid = Grid<KivFastGrid>(1);
        grid.SetItems(Enumerable.Range(0, 5000).Select(i => new Entry { Text = "Row " + i % 100 }));
        var view = grid.scrollView!;
        var touch = stage.Touch;
        float Scrolled() => view.Node.LocalPosition.Y;
        void Drag(int frames, float step)
        {
            // The path is centred on 320: five steps of -20 go from 370 to 270. The finger stays
            // down, so the caller can look at the list before it lifts it.
            float y = 320 - frames * step / 2;
            touch.Down(560, y);
            for (int i = 0; i < frames; i++)
            {
                touch.Move(560, y += step);
                stage.Step(1 / 60f);
            }
        }
        Drag(5, -20);
        float dragged = Scrolled();
        Assert.InRange(dragged, 70, 100);
        touch.Up();
        Run(2);
        float flung = Scrolled();
        Assert.InRange(flung, dragged + 50, 2000);
        touch.Scroll(560, 320, -1);
        Run(1);
        Assert.InRange(Scrolled(), flung + 20, flung + 500);
        view.SetDragAmount(0, 0, false);
        Drag(8, 10);
        Assert.InRange(Scrolled(), -60, -20);                               // pulled beyond the beginning, half as far
        touch.Up();
        Run(2);
        Assert.Equal(0, Scrolled(), 1f);
        var bar = grid.Node.GetAbove<KivFastScrollView>()!.verticalScrollBar!;
        var thumb = PlaceOf(bar.Node.Find("thumb")!);
        touch.Down(thumb.X, thumb.Y + 5);
        touch.Move(thumb.X, thumb.Y + 300);
        touch.Up();
        Run(.1f);
        // The thumb is pulled further than the window is high and stops at the end: 5000 rows of
        // 50 less the window of 200 make 249,800.
        Assert.Equal((4999, 5000 * 50 - 200f), (Active(grid.CellListData!)[^1].Index, Scrolled()));
    }

    [Fact]
    public void A_window_of_another_width_leaves_the_cells_to_what_they_do()
    {
        var grid = Grid<KivFastGrid>(1);
        grid.SetItems([new Entry()]);
        stage.NextWidth = 1280;
        stage.TakeNextWidth();
        Run(.1f);
        // The one fill is from SetItems; a new stage width must not fill the cell again and undo
        // what it has done since.
        Assert.Equal(1, ((TestCell)grid.CellListData![0]).Fills);
    }

    [Fact]
    public void A_list_that_becomes_shorter_or_its_window_larger_stays_whole()
    {
        var grid = Grid<KivFastGrid>(1);
        grid.SetItems(Enumerable.Range(0, 50).Select(_ => new Entry()));
        grid.scrollView!.SetDragAmount(0, 1, false);
        stage.Step(.01f);
        while (grid.MaxCellData > 6) grid.RemoveItem(grid.m_listData[^1], false);
        grid.UpdateAllCellData();
        // Six rows of 50 make 300, so the window of 200 can be scrolled by 100 at most; the old
        // position far below has to be taken back. In the window of 500 all six fit and the scroll
        // returns to 0.
        Assert.Equal((5, 100f), (Active(grid.CellListData!)[^1].Index, grid.scrollView.Node.LocalPosition.Y));
        grid.scrollView.Node.Parent!.SetSize(214, 500);
        grid.UpdateAllCellData();
        Assert.Equal((6, 0f), (Active(grid.CellListData!).Count, grid.scrollView.Node.LocalPosition.Y));
        grid.ClearItem(true);
        Assert.Empty(Active(grid.CellListData!));
    }

    [Fact]
    public void Cells_can_be_refreshed_and_called_by_number()
    {
        var grid = Grid<KivFastGrid>(1, "m_InitCreateData='true'");
        // Cells exist before there is data: four rows of 50 fill the window of 200 and two more
        // are kept in reserve. The window of 500 at the end needs ten and two, hence 12.
        Assert.Equal((true, 6), (grid.IsInit(), grid.MaxCellList));
        for (int i = 0; i < 3; i++) grid.AddItem(new Entry(), false);
        grid.InsertItem(0, new Entry { Text = "first" }, true);
        var cells = Active(grid.CellListData!);
        grid.UpdateCellData(2);
        grid.UpdateCellData(99);
        // Only the last of the four additions asks for a refresh, so each cell is filled once. The
        // third is filled again by its number, while 99 is ignored.
        Assert.Equal([1, 1, 2, 1], cells.Select(c => c.Fills));
        grid.SendMessageFromCellList("Greet");
        grid.SendMessageFromCellList("Greet", 1);
        // The cells are numbered 0 to 5, so 6 reaches none; without a number the message goes to
        // all.
        grid.SendMessageFromCellList("Greet", 6);
        Assert.Equal([1, 2, 1, 1], cells.Select(c => c.Greetings));
        Assert.Equal(("first", null), (((Entry)grid.GetCellData(0)!).Text, grid.GetCellData(4)));
        grid.RemoveCellAll();
        stage.Step(.01f);
        Assert.Equal((false, 0), (grid.IsInit(), grid.Node.Children.Count));
        grid.scrollViewPrefab = null;
        // With the template taken away, the cells can only come from the function passed here.
        grid.InitData(() => Templates.Current.Create("TestCell"));
        Assert.Equal(6, grid.Node.Children.Count);
        grid.scrollView!.Node.Parent!.SetSize(214, 500);
        grid.UpdateAllCellData();
        Assert.Equal(12, grid.Node.Children.Count);
    }

    [Fact]
    public void The_card_wall_begins_where_it_is_told()
    {
        var grid = Grid<KivFastMultiGrid>(2, "m_fSkipY='-40'");
        grid.InitData();
        Assert.Equal([0, 1, 2], grid.CellListData!.Take(3).Select(c => c.Index));
        grid.SetItems(Enumerable.Range(0, 30).Select(_ => new Tile()));
        // Entry 3 of two columns stands in the second column and row: 100 across, and 40 skipped
        // plus one row of 50 down. Thirty entries make 15 rows, which with the skipped 40 reach
        // down to 790.
        Assert.Equal(new(100, -90, 0), Active(grid.CellListData!)[3].Node.LocalPosition);
        Assert.Equal(-790, grid.m_KivScrollView!.bounds.Min.Y);
    }

    [Fact]
    public void Headers_open_a_row_with_room_above_and_entries_keep_their_data_when_they_return()
    {
        var grid = Grid<KivFastDualGrid>(3, "m_headerHeight='20'");
        grid.InitData();
        Entry Header() => new() { Flag = IReuseCellDualData.Header };
        grid.SetItems([Header(), new Entry(), new Entry(), new Entry(), new Entry(), Header(), Header(), .. Enumerable.Range(0, 60).Select(_ => new Entry())]);
        // A header starts a new row with 20 of room above it. The rows at 20 and 70 end at 120, so
        // the next header stands at 140; the one after it at 140 + 50 + 20 = 210, followed by an
        // entry beside it.
        Vector2[] places = [new(0, -20), new(100, -20), new(200, -20), new(0, -70), new(100, -70), new(0, -140), new(0, -210), new(100, -210)];
        Assert.Equal(places, grid.m_listData.Take(8).Select(e => new Vector2(e.x, e.y)));
        // The grid marks an entry that opens a row without being a header with 2, as it does with
        // the fourth here; headers keep their 1.
        Assert.Equal([1, 0, 0, 2, 0, 1, 1], grid.m_listData.Take(7).Select(e => e.Flag));
        foreach (float share in (float[])[1, .4f, 0])
        {
            grid.m_KivScrollView!.SetDragAmount(0, share, false);
            stage.Step(.01f);
            Assert.All(Active(grid.CellListData!), c => Assert.Same(grid.m_listData[c.Index], c.Shown));
        }
        Assert.Equal(0, Active(grid.CellListData!)[0].Index);
        grid.UpdateAllCellData();
        // Laying out again must reach the same places and not add the room above the headers a
        // second time.
        Assert.Equal(places[7], new(grid.m_listData[7].x, grid.m_listData[7].y));
        grid.ClearItem(true);
        Assert.Empty(Active(grid.CellListData!));
    }
}
