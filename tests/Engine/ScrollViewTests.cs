namespace Tests;

/// <summary>A window of 200 by 200 in the middle of the stage, over content of 100 by 500 unless said otherwise.</summary>
public class ScrollViewTests : SceneTest
{
    const float X = 500, Y = 320;

    ScrollView Scroll(int width = 100, int height = 500, string part = "scroll", bool disableDragIfFits = false)
    {
        var view = Make($"<stack around='0'><{part} w='214' h='200'><stack name='content' left='0' top='0' size='{width} {height}'/></{part}></stack>").GetBelow<ScrollView>()!;
        view.disableDragIfFits = disableDragIfFits;
        Run(.05f);
        return view;
    }

    void Drag(Vector2 way, float seconds = .16f, bool release = true)
    {
        stage.Touch.Down(X, Y);
        for (int i = 1; i <= 10; i++)
        {
            stage.Touch.Move(X + way.X * i / 10, Y + way.Y * i / 10);
            stage.Step(seconds / 10);
        }
        if (release) stage.Touch.Up();
    }

    static Vector2 Place(ScrollView view) => new(view.Node.LocalPosition.X, view.Node.LocalPosition.Y);

    [Theory, InlineData(150, 0, 200), InlineData(400, 1, 97)]
    public void Its_bar_shows_the_visible_share_and_fades_when_all_is_in_view(int height, int alpha, int length)
    {
        var view = Scroll(height: height);
        var bar = view.verticalScrollBar!;
        Assert.Equal(alpha, bar.Alpha);
        if (alpha > 0) Assert.Equal(length, bar.Node.Find("thumb")!.Height, 1f);
        view.Node.Find("content")!.SetSize(100, 150);
        Run(1);
        Assert.Equal(0, bar.Alpha);
    }

    [Fact]
    public void It_follows_the_finger_coasts_and_comes_back_from_beyond_its_ends()
    {
        var view = Scroll();
        Drag(new(0, -70), release: false);
        Assert.InRange(Place(view).Y, 55, 65);                  // from where the drag was recognised
        float dragged = Place(view).Y;
        stage.Touch.Up();
        Run(2);
        Assert.InRange(Place(view).Y, dragged + 10, 299);
        Assert.Equal(-Place(view), view.panel.ClipOffset);

        Drag(new(0, -70));
        view.ResetPosition();
        Run(.5f);
        Assert.Equal(0, Place(view).Y);                         // the fling doesn't go on from there
        Drag(new(0, 110), release: false);
        Assert.InRange(Place(view).Y, -60, -40);                // half as far as the finger
        stage.Touch.Up();
        Run(2);
        Assert.Equal(0, Place(view).Y, .5f);
    }

    [Fact]
    public void Short_content_stays_where_it_is_whatever_code_wants_to_show()
    {
        var view = Scroll(height: 150);
        view.SetDragAmount(0, 1, false);
        Assert.Equal(Vector2.Zero, Place(view));
    }

    [Theory]
    [InlineData("scroll", 0)]
    [InlineData("scrollAcross", 1)]
    public void Bars_wheel_and_code_lead_to_the_same_places(string part, int axis)
    {
        var view = Scroll(500, 500, part);
        var bar = axis == 0 ? view.verticalScrollBar! : view.horizontalScrollBar!;
        float At() => axis == 0 ? Place(view).Y : -Place(view).X;
        float length = axis == 0 ? 500 - view.panel.ClipSize.Y : 500 - view.panel.ClipSize.X;
        view.SetDragAmount(1, 1, false);
        Assert.Equal(length, At());
        Run(.05f);
        Assert.Equal(1, bar.Value);
        bar.Value = .5f;
        Assert.Equal(length / 2, At(), 1f);
        stage.Touch.Scroll(X, Y, 1);
        Run(1);
        Assert.InRange(At(), 10, length / 2 - 40);
        view.ResetPosition();
        Assert.Equal(0, At());

        // the thumb is held where it was taken
        var end = bar.Node.Position;
        var (x, y) = (end.X + stage.Width / 2, Stage.Height / 2 - end.Y);
        var way = axis == 0 ? new Vector2(0, 40) : new Vector2(40, 0);
        stage.Touch.Down(x, y);                                 // beside it: the track's middle
        Assert.Equal(.5f, bar.Value, .02f);
        stage.Touch.Move(x + way.X, y + way.Y);
        stage.Touch.Up();
        Assert.InRange(bar.Value, .75f, 1);
        Assert.Equal(bar.Value * length, At(), 2f);
    }

    [Fact]
    public void It_is_as_long_as_what_layout_and_code_have_placed()
    {
        var view = Make("<stack around='0'><scroll w='214' h='200'><stack name='slots' left='0' top='0'><stack name='slot' active='false' size='50 60'><badge/></stack></stack></scroll></stack>").GetBelow<ScrollView>()!;
        for (int i = 0; i < 6; i++)
        {
            var copy = view.Node.Find("slot")!.Copy(view.Node.Find("slots")!);
            (copy.Active, copy.LocalPosition, copy.Shift) = (true, new(0, -i * 80, 0), new(0, -300, 0));
        }
        Run(.05f);
        Assert.Equal(-460, view.bounds.Min.Y);
        view.contentPivot = Pivot.BottomLeft;
        view.ResetPosition();
        Assert.Equal(-view.bounds.Min.Y - 200, Place(view).Y, 1f);
    }

    [Fact]
    public void A_list_that_was_hidden_under_the_finger_still_scrolls()
    {
        var view = Scroll();
        stage.Touch.Down(X, Y);
        view.Node.Active = false;
        stage.Touch.Up();
        view.Node.Active = true;
        stage.Touch.Scroll(X, Y, -2);
        Run(.5f);
        Assert.InRange(Place(view).Y, 10, 300);
    }

    [Fact]
    public void What_fits_can_be_told_to_stand_still()
    {
        var view = Scroll(height: 150, disableDragIfFits: true);
        Drag(new(0, 90), release: false);
        Assert.Equal(0, Place(view).Y);
    }

    [Fact]
    public void Only_a_child_in_the_middle_lets_it_rest()
    {
        var strip = Make("""
            <stack around='0'><scrollAcross w='200' h='214'><row name='pages' is='CentreOnChild' NextThreshold='30' left='0' top='0'>
              <stack name='a' size='200'/><stack name='b' size='200'/><stack name='c' size='200'/></row></scrollAcross></stack>
            """);
        var centre = strip.GetBelow<CentreOnChild>()!;
        var seen = new List<string>();
        Run(.1f);
        centre.Changed += page => seen.Add(page.Name);
        centre.Finished += () => seen.Add(".");
        Drag(new(-60, 0), 1);
        Run(2);
        Assert.Equal(-200, strip.GetBelow<ScrollView>()!.Node.LocalPosition.X);
        Drag(new(-25, 0), 1);
        Run(2);
        centre.CentreOn(strip.Find("a")!);
        Assert.Equal(["b", ".", ".", "a"], seen);
        Run(.2f);
        stage.Touch.Down(X, Y);                                 // a tap on its way
        stage.Touch.Up();
        Run(2);
        Assert.Equal(0, strip.GetBelow<ScrollView>()!.Node.LocalPosition.X);
        // The wheel leads on by a page, whichever way was dragged before, and not past the last.
        foreach (var (steps, place) in ((float, int)[])[(-1, -200), (1, 0), (-.5f, 0), (-.5f, -200), (-1, -400), (-6, -400)])
        {
            stage.Touch.Scroll(X, Y, steps);
            Run(2);
            Assert.Equal(place, strip.GetBelow<ScrollView>()!.Node.LocalPosition.X);
        }
    }

    [Fact]
    public void A_page_pulled_past_the_edge_comes_back_to_the_middle()
    {
        var view = Make("<stack around='0'><pages gap='40' size='244 200'><stack size='232 200'/><stack size='232 200'/></pages></stack>").GetBelow<ScrollView>()!;
        Run(2);
        float middle = Place(view).X;
        Drag(new(150, 0));
        Run(2);
        Assert.Equal(middle, Place(view).X);
    }
}
