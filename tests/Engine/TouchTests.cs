namespace Tests;

public class TouchTests : SceneTest
{
    sealed class Ear : Component
    {
        void Say(string what) => Stage.Log($"{Node.Name} {what}");
        void OnPress(bool down) => Say(down ? "press" : "release");
        void OnClick() => Say("click");
        void OnDoubleClick() => Say("double");
        void OnHover(bool on) => Say(on ? "hover" : "leave");
        void OnTooltip(bool on) => Say(on ? "tip" : "no tip");
        void OnDragOver(Node pressed) => Say("over " + pressed.Name);
        void OnDragOut(Node pressed) => Say("out " + pressed.Name);
        void OnDrop(Node pressed) => Say("drop " + pressed.Name);
    }

    sealed class List : Component
    {
        void OnDragStart() => Stage.Log("start");
        void OnDrag(Vector2 delta) => Stage.Log($"drag {delta.X} {delta.Y}");
        void OnDragEnd() => Stage.Log("end");
        void OnScroll(float steps) => Stage.Log($"scroll {steps}");
    }

    readonly Touch touch;

    public TouchTests()
    {
        Make("<stack is='List' around='0'><stack name='a' is='Ear' touch='true' size='100' left='0' top='0'/><stack name='b' is='Ear' touch='true' size='100' left='100' top='0'/></stack>");
        touch = stage.Touch;
    }

    void Heard(params string[] what)
    {
        Assert.Equal(what, log);
        log.Clear();
    }

    [Fact]
    public void A_second_tap_soon_after_is_a_double_click()
    {
        touch.Tap(50, 50);
        touch.Tap(50, 50);
        Heard("a press", "a release", "a click", "a press", "a release", "a click", "a double");
        touch.Tap(50, 50);
        Run(.5f);
        touch.Tap(50, 50);
        Heard("a press", "a release", "a click", "a press", "a release", "a click");
    }

    [Theory]
    [InlineData(50, .1f, null, false)]
    [InlineData(50, .4f, null, true)]
    [InlineData(90, .1f, null, true)]
    [InlineData(50, .1f, "a", true)]
    [InlineData(50, .1f, "b", false)]
    public void The_second_press_of_a_double_click_isnt_meant_for_what_has_come_since(float x, float after, string? again, bool isHeard)
    {
        touch.Tap(50, 50);
        log.Clear();
        touch.Renew(again);
        Run(after);
        touch.Tap(x, 50);
        Assert.Equal(isHeard, log.Contains("a click"));
        Assert.Equal(isHeard, touch.WentUp);
    }

    [Fact]
    public void A_quick_press_beside_the_last_one_counts_unless_the_pressed_button_has_gone()
    {
        touch.Tap(105, 50);
        touch.Tap(95, 50);
        Heard("b press", "b release", "b click", "a press", "a release", "a click");
        stage.Root.Find("a")!.Active = false;
        touch.Tap(105, 50);
        Heard();
        Run(.4f);
        touch.Tap(105, 50);
        Heard("b press", "b release", "b click");
    }

    [Fact]
    public void What_is_dragged_tells_where_it_enters_leaves_and_drops()
    {
        touch.Down(50, 50);
        touch.Move(58, 50);
        touch.Move(150, 50);
        touch.Up();
        Heard("a press", "start", "drag 92 0", "a out a", "b over a", "a release", "end", "b drop a");
        touch.Down(50, 50);
        touch.Move(70, 50);
        touch.Now.ClickByMovement = true;
        touch.Up();
        Heard("a press", "start", "drag 20 0", "a release", "end");
        touch.Scroll(50, 50, 2);
        Heard("scroll 2");
    }

    [Fact]
    public void Each_finger_has_a_touch_of_its_own()
    {
        touch.Down(50, 50, 1);
        touch.Down(150, 50, 2);
        touch.Cancel(2);
        touch.Up(1);
        Heard("a press", "b press", "b release", "a release", "a click");
        Assert.Equal([(1, FingerPhase.Ended), (2, FingerPhase.Cancelled)], touch.Fingers.Select(f => (f.Id, f.Phase)));
        Assert.Equal((true, false, true), (touch.WentDown, touch.IsHeld, touch.WentUp));
        touch.Down(50, 50, 3);
        stage.Step(.1f);
        Assert.Equal((false, true, false), (touch.WentDown, touch.IsHeld, touch.WentUp));
        Assert.Equal(FingerPhase.Stationary, Assert.Single(touch.Fingers).Phase);
    }

    [Fact]
    public void A_resting_mouse_gets_a_tooltip_and_notices_what_moves_under_it()
    {
        touch.Move(50, 50);
        Run(1.1f);
        touch.Move(51, 50);
        Heard("a hover", "a tip", "a no tip");
        stage.HasChanged();
        stage.Root.Find("a")!.Active = false;
        stage.HasChanged();
        Run(.2f);
        Heard("a leave");
        touch.Move(150, 50);
        touch.Leave();
        Heard("b hover", "b leave");
    }
}
