namespace Tests;

public class TweenTests : SceneTest
{
    readonly List<string> calls = [];

    T Play<T>(float duration, float delay = 0) where T : Tween, new()
    {
        var tween = Tween.Begin<T>(new Node("n"), duration, delay);
        tween.Finished.Add(() => calls.Add("finished"));
        return tween;
    }

    [Fact]
    public void It_waits_moves_and_reports_its_end_in_either_direction()
    {
        var tween = Play<PositionTween>(1, delay: .5f);
        tween.To = new(100, 0, 0);
        Run(.4f);
        Assert.Equal(0, tween.Node.LocalPosition.X);
        Run(.6f);
        Assert.InRange(tween.Node.LocalPosition.X, 40, 60);
        Run(1);
        Assert.Equal((100f, false, 1), (tween.Node.LocalPosition.X, tween.Enabled, calls.Count));

        tween.Finished.Add(() => calls.Add("hidden"));
        tween.Delay = 0;
        tween.PlayReverse();
        Run(1.1f);
        Assert.Equal(0, tween.Node.LocalPosition.X);
        Assert.Equal(["finished", "finished", "hidden"], calls);
    }

    [Fact]
    public void One_that_began_before_its_node_was_ever_seen_plays_when_it_is()
    {
        var hidden = new Node("hidden") { Active = false };
        Tween.Begin<AlphaTween>(hidden, .5f).To = .2f;
        Run(1);
        hidden.Active = true;
        Assert.Equal(1, hidden.Get<Widget>()!.Alpha);
        Run(.6f);
        Assert.Equal(.2f, hidden.Get<Widget>()!.Alpha);
    }

    [Theory, InlineData(PlayStyle.Loop, .25f), InlineData(PlayStyle.PingPong, .75f)]
    public void It_repeats_until_it_is_stopped(PlayStyle style, float alpha)
    {
        var tween = Play<AlphaTween>(1);
        (tween.From, tween.To, tween.Style) = (0, 1, style);
        Run(1.25f);
        Assert.Equal(alpha, tween.Node.Get<Widget>()!.Alpha, .05f);
        Run(10);
        Assert.True(tween.Enabled);
        Assert.Empty(calls);
    }

    [Fact]
    public void Without_duration_it_ends_in_the_next_frame_also_when_nothing_changes()
    {
        var tween = Play<ScaleTween>(0);
        Run(.05f);
        Assert.Equal((Vector3.One, 1), (tween.Node.LocalScale, calls.Count));
    }

    [Fact]
    public void Time_scale_curve_and_settings_can_be_taken_from_another()
    {
        var pattern = Play<RotationTween>(1);
        (pattern.To, pattern.IgnoresTimeScale, pattern.Curve) = (new(0, 0, 90), true, new("0 0, .5 1 0, 1 1"));
        pattern.Enabled = false;
        var copy = new Node("copy").Add<RotationTween>();
        Run(.1f);
        Assert.Equal(0, copy.Node.LocalAngle);
        copy.CopyFrom(pattern);
        stage.TimeScale = 0;
        copy.PlayForward();
        Run(.6f);
        Assert.Equal(90, copy.Node.LocalAngle, .1f);
        Run(.6f);
        Assert.Single(calls);
    }
}
