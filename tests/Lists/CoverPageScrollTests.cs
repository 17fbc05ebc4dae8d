/*
 * Builds a wheel of pages from markup, turns it by drags, steps, keys, taps and the mouse wheel,
 * and checks which page comes to rest in front. The stop callback and, in one test, a press on a
 * page write to one shared list, so its order shows what happened when. Turning takes time: a test
 * lets the stage run until the wheel rests, unless it wants to catch it on the way.
 */
namespace Tests;

/// <summary>Pages named "0", "1" … on a wheel with a radius of 100.</summary>
public class CoverPageScrollTests : SceneTest
{
    readonly List<string> told = [];

    KivCoverPageScroll Wheel(int pages, string attributes = "", bool loop = false)
    {
        var wheel = Make($"<stack around='0'><stack name='wheel' is='KivCoverPageScroll' m_fLen='100' m_bLoop='{loop}' {attributes}>{string.Concat(Enumerable.Range(0, pages).Select(i => $"<sprite name='{i}' look='tile' size='80'/>"))}</stack></stack>")
            .GetBelow<KivCoverPageScroll>()!;
        // The callback is in place before Init, so a stop told during the set-up would appear in
        // the list. The tests expect none: taking the first position is silent.
        wheel.SetOnStopFun((_, page) => told.Add($"stop {page}"));
        wheel.Init();
        Run(.05f);
        return wheel;
    }

    /// <summary>
    /// Dividing by the scroll speed makes the wheel turn by the given degrees whatever its speed
    /// is. A negative angle leads to the next page, a positive one to the page before. The short
    /// run lets the drag take effect before the release, the long one lets the wheel come to rest.
    /// </summary>
    void Drag(KivCoverPageScroll wheel, float degrees)
    {
        wheel.OnPress(true);
        wheel.OnDrag(new(degrees / wheel.m_fScrollSpeed, 0));
        Run(.02f);
        wheel.OnPress(false);
        Run(2);
    }

    [Fact]
    public void Neighbours_stand_aside_smaller_and_the_rest_is_parked()
    {
        var wheel = Wheel(5, "m_iDefaultCur='9' m_fMinAlpha='.4'");
        var pages = wheel.GetChildList();
        // The default of 9 lies beyond the five pages and is cut to the last index, 4.
        Assert.Equal((4, 4), (wheel.NowCur(), wheel.m_iDefaultCur));
        wheel.SetCenter(2);
        Run(.05f);
        Assert.Equal((new(0, 0, 100), Vector3.One), (pages[2].Position, pages[2].LocalScale));
        // Neighbours stand 72 degrees apart, which is .4 of pi, so this one is at 100 * sin 72°,
        // about 95.1, at half size and with the least alpha. The taps 95 beside the middle in a
        // later test rely on that.
        Assert.Equal((100 * MathF.Sin(MathF.PI * .4f), .5f, .4f), (pages[3].Position.X, pages[3].LocalScale.X, pages[3].Get<Sprite>()!.Alpha), new Near());
        Assert.Equal(wheel.outVec, pages[0].Position);
        wheel.SetCenter(99);
        // The second stop is told although no time has passed since SetCenter(99), so the call
        // itself reports it, with the index cut to 4.
        Assert.Equal(["stop 2", "stop 4"], told);
    }

    [Fact]
    public void New_pages_stand_as_usual_although_the_wheel_was_turning()
    {
        var wheel = Wheel(3, "m_iDefaultCur='1'");
        var usual = wheel.GetChildList().ConvertAll(p => (p.Position.X, p.LocalScale.X));
        wheel.CurUp();
        Run(.05f);
        // Init comes while the step is still under way; anything left of that turn would move the
        // pages away from their usual places during the run that follows.
        wheel.Init();
        Run(.5f);
        Assert.Equal(usual, wheel.GetChildList().ConvertAll(p => (p.Position.X, p.LocalScale.X)));
    }

    sealed class Near : IEqualityComparer<(float, float, float)>
    {
        public bool Equals((float, float, float) a, (float, float, float) b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) + Math.Abs(a.Item3 - b.Item3) < .01f;
        /// <summary>
        /// Values that are equal within a tolerance must share a hash code, and only a constant
        /// guarantees that.
        /// </summary>
        public int GetHashCode((float, float, float) _) => 0;
    }

    [Theory]
    [InlineData(1, -3, "", 2)]                                      // any drag leads on …
    [InlineData(1, -3, "m_bAlwaysMove='false'", 1)]                 // … or falls back
    [InlineData(1, -12, "m_bAlwaysMove='false' m_iShowCnt='5'", 2)]
    [InlineData(1, 12, "m_bAlwaysMove='false' m_iShowCnt='5'", 0)]
    [InlineData(1, -8, "m_bAlwaysMove='false' m_iShowCnt='5'", 1)]
    [InlineData(0, 60, "", 0)]                                      // no page before the first
    [InlineData(0, -3, "", 0)]
    [InlineData(0, -12, "", 1)]
    [InlineData(1, -71.5f, "", 2)]                                  // a neighbour dragged to the front, or a little further, stays
    [InlineData(1, -90, "", 2)]
    [InlineData(2, 90, "", 1)]
    [InlineData(0, -120, "", 2)]
    public void It_comes_to_rest_on_a_page(int from, float degrees, string attributes, int to)
    {
        var wheel = Wheel(4, $"m_iDefaultCur='{from}' {attributes}");
        Drag(wheel, degrees);
        Assert.Equal(to, wheel.NowCur());
        // Exactly one stop is told, also when the wheel falls back to the page it started from.
        Assert.Equal([$"stop {to}"], told);
        Assert.Equal(0, wheel.NowTrans().Position.X, .5f);
    }

    [Fact]
    public void Step_areas_lead_on_and_give_a_little_at_the_end()
    {
        var wheel = Wheel(2);
        wheel.CurUp();
        // This step is dropped: with two pages it would have to lead beyond the end, and "stop 1"
        // is told once for both calls. The third call, made at rest, moves the page a little aside
        // and brings a second "stop 1" when it returns.
        wheel.CurUp();                                              // still turning
        Run(2);
        wheel.CurUp();
        Run(.02f);
        Assert.NotEqual(0, wheel.NowTrans().Position.X, .5f);
        Run(2);
        wheel.CurDown();
        Run(2);
        Assert.Equal(["stop 1", "stop 1", "stop 0"], told);
    }

    [Fact]
    public void Quick_presses_on_an_arrow_all_count()
    {
        var wheel = Wheel(4);
        wheel.Turn(-1);
        Run(.1f);
        // Unlike CurUp, Turn keeps the presses made during a turn and works them off one page at a
        // time, so each page on the way tells its stop.
        wheel.Turn(-1);                                             // still turning
        wheel.Turn(-1);
        Run(3);
        Assert.Equal(["stop 1", "stop 2", "stop 3"], told);
    }

    [Theory, InlineData(5, -20, true), InlineData(3, -20, true), InlineData(2, -20, true), InlineData(5, -72.05f, false)]
    public void In_a_loop_the_first_page_follows_the_last(int pages, float degrees, bool alwaysMoves)
    {
        var wheel = Wheel(pages, $"m_iDefaultCur='{pages - 1}' m_bAlwaysMove='{alwaysMoves}'", loop: true);
        Drag(wheel, degrees);
        Assert.Equal(0, wheel.NowCur());
        Assert.Equal(pages == 2 ? -1 : 1, Math.Sign(wheel.GetChildList()[1].Position.X));       // the only neighbour stays where it went
        Drag(wheel, -degrees);
        Assert.Equal(pages - 1, wheel.NowCur());
    }

    [Fact]
    public void The_mouse_wheel_arrow_keys_and_a_click_on_a_neighbour_turn_it()
    {
        var wheel = Wheel(4, "touch='true' w='400' h='200' m_iDefaultCur='3'", loop: true);
        float middle = stage.Width / 2, height = Stage.Height / 2;
        foreach (var turn in new Action[]
        {
            () => stage.Touch.Scroll(middle, height, -1),
            () => stage.Keyboard.Press(Key.Right),
            () => stage.Touch.Tap(middle + 95, height),
            () => stage.Touch.Tap(middle, height),                  // the page in front stays
            () => stage.Touch.Tap(middle - 95, height),
        })
        {
            turn();
            Run(2);
        }
        // From page 3 of 4 the wheel passes the end to 0, then the key leads to 1, the right
        // neighbour to 2, and the left one back to 1. The tap in the middle adds no stop.
        Assert.Equal(["stop 0", "stop 1", "stop 2", "stop 1"], told);
    }

    [Fact]
    public void A_drag_on_the_page_in_front_turns_the_wheel_without_pressing_the_page()
    {
        var wheel = Wheel(3, "w='400' h='200'", loop: true);
        var page = wheel.NowTrans();
        page.GetOrAdd<BoxCollider>();
        page.GetOrAdd<EventTrigger>().Click.Add(() => told.Add("pressed"));
        float middle = stage.Width / 2, height = Stage.Height / 2;
        stage.Touch.Tap(middle, height);
        stage.Touch.Down(middle, height);
        stage.Touch.Move(middle + 30, height);
        Run(.05f);
        stage.Touch.Up();
        Run(2);
        // The tap presses the page once. The drag to the right adds no second press and leads from
        // page 0 back around the loop to page 2.
        Assert.Equal(["pressed", "stop 2"], told);
    }

    [Fact]
    public void Arrows_and_offers_lead_to_where_they_stand_also_past_the_ends()
    {
        var wheel = GameContent.Show("ScoutMainMenuLayer").GetBelow<KivCoverPageScroll>()!;
        Run(1);
        int first = wheel.NowCur(), count = wheel.GetChildList().Count;
        for (int i = 1; i <= count; i++)
        {
            Tap(wheel.m_KivTouchEvent_Up!.Node);
            Run(2);
            Assert.Equal((first + i) % count, wheel.NowCur());
        }
        for (int i = 1; i <= count; i++)
        {
            // The page furthest to the left is the one before the current. Adding the count keeps
            // the expected index from going below zero: with 5 pages, one step back from 0 is (0 -
            // 1 + 5) % 5 = 4.
            Tap(wheel.GetChildList().MinBy(p => p.Position.X)!);
            Run(2);
            Assert.Equal((first - i + count) % count, wheel.NowCur());
        }
    }
}
