namespace Tests;

public class SwoopTests : SceneTest
{
    readonly Node ball;

    public SwoopTests() => ball = new("ball") { LocalPosition = new(10, 0, 0) };

    SwoopParamPlay Play(SwoopParam param, Action<SwoopParamPlay>? set = null)
    {
        var tween = new SwoopParamPlay(ball);
        tween.SetEaseType(Ease.Linear);
        set?.Invoke(tween);
        tween.AddProp(param);
        tween.PlaySwoop();
        return tween;
    }

    [Theory]
    [InlineData(SwoopControl.position, false, 100, 0), InlineData(SwoopControl.localPosition, true, 110, 0)]
    [InlineData(SwoopControl.up, false, 0, 2), InlineData(SwoopControl.up, true, 10, 2), InlineData(SwoopControl.right, true, 12, 0)]
    public void A_node_goes_to_a_place_or_along_its_axes(SwoopControl control, bool isRelative, float x, float y)
    {
        Play(control >= SwoopControl.forward ? new(control, 2, isRelative) : new(control, new Vector3(100, 0, 0), isRelative));
        Run(1.1f);
        Assert.Equal(new(x, y, 0), ball.Position);
    }

    [Theory]
    [InlineData(SwoopLoop.Restart, .25f, 100), InlineData(SwoopLoop.Yoyo, .75f, 0), InlineData(SwoopLoop.Incremental, 1.25f, 200)]
    public void It_repeats_and_tells_its_end_once(SwoopLoop loop, float share, float end)
    {
        int ends = 0;
        ball.LocalPosition = default;
        Play(new(SwoopControl.localPosition, new Vector3(100, 0, 0), false), t =>
        {
            t.SetDelayTime(.5f);
            t.SetLoop(2, loop);
            t.SetComplete(() => ends++);
        });
        Run(.4f);
        Assert.Equal(0, ball.Position.X);
        Run(1.35f);
        Assert.Equal(share * 100, ball.Position.X, 4f);
        Run(2);
        Assert.Equal((end, 1), (ball.Position.X, ends));
    }

    [Fact]
    public void Turns_take_the_shorter_way_and_can_be_stopped()
    {
        ball.LocalAngle = 350;
        var tween = Play(new(SwoopControl.localRotation, new Vector3(0, 0, 10), false));
        Run(.5f);
        Assert.Equal(360, ball.LocalAngle, 2f);
        tween.KillSwoop();
        var stopped = ball.LocalAngle;
        Run(.5f);
        Assert.Equal(stopped, ball.LocalAngle);
    }

    [Fact]
    public void A_sequence_plays_its_own_values_in_turn()
    {
        SwoopParamPlay number = new(null), text = new(null);
        number.AddProp(.5f);
        text.AddProp("homer");
        var sequence = new SwoopSequencePlay();
        sequence.AppendParam(number);
        sequence.AppendParam(text);
        sequence.PlaySwoop();
        Run(1.05f);
        Assert.Equal((.5f, ""), (number.SwoopFloat, text.SwoopString.Length > 2 ? "too early" : ""));
        Run(1.1f);
        Assert.Equal("homer", text.SwoopString);
    }

    [Fact]
    public void Templates_describe_tweens_and_sequences()
    {
        var screen = Make("""
            <stack><stack name="ball" size="10"/>
              <stack is="SwoopParamInspector" TweenTarget="ball" AutoPlay="true"><SwoopParamInspector><SwoopList ControlType="localScale" ControlVector="2 2 2"/></SwoopParamInspector></stack>
              <stack name="empty" is="SwoopParamInspector" TweenTarget="ball"/>
              <stack is="SwoopSequenceInspector" TweenTarget="ball" AutoPlay="true"><SwoopSequenceInspector>
                <SwoopSequenceList Duration=".5"><SwoopList ControlType="localPosition" ControlVector="50 0 0"/></SwoopSequenceList>
                <SwoopSequenceList Duration=".5"><SwoopList ControlType="localPosition" ControlVector="0 9 0" IsRelative="true"/></SwoopSequenceList>
              </SwoopSequenceInspector></stack>
            </stack>
            """);
        Run(1.1f);
        var node = screen.Find("ball")!;
        Assert.Equal((new Vector3(2), new Vector3(50, 9, 0)), (node.LocalScale, node.LocalPosition));
        Assert.Equal((true, false), (screen.GetBelow<SwoopParamInspector>()!.bCreate, screen.Find("empty")!.Get<SwoopParamInspector>()!.bCreate));
    }
}
