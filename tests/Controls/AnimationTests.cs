namespace Tests;

public class AnimationTests : SceneTest
{
    const string Clips = "<clip name='first' auto='true'><track x='0 0, 1 100' ease='linear'/></clip><clip name='second'><track y='0 0, 1 100' ease='linear'/></clip>";

    ClipPlayer Play(string component) => Make($"<sprite look='icon/star' size='9' is='{component}'>{Clips}</sprite>").Get<ClipPlayer>()!;

    [Fact]
    public void A_slow_frame_slows_a_clip_down()
    {
        var clips = Play("KivAnimationPlayer");
        stage.Step(.2f);
        Assert.Equal((true, 0f), (clips.IsPlaying, clips.Time));
        stage.Step(.2f);
        Assert.Equal(.033f, clips.Time, .0001f);
        stage.Step(.02f);
        Assert.Equal((.053f, 5.3f), (MathF.Round(clips.Time, 4), MathF.Round(clips.Node.Shift.X, 2)));
        clips.Node.Get<KivAnimationPlayer>()!.Play("second");
        stage.Step(.2f);
        Assert.Equal(("second", 0f), (clips.Now!.Name, clips.Time));
    }

    [Theory]
    [InlineData(2.5f, new[] { 0, 0, .567f, 1, 1 })]
    [InlineData(.02f, new[] { .98f, 1, 1 })]
    public void A_clip_waits_until_a_hitch_is_over(float hitch, float[] speeds)
    {
        var clips = Play("KivAnimationSpeed");
        stage.Step(.01f);
        clips.Node.Get<KivAnimationSpeed>()!.Play("second");
        stage.Step(hitch);
        Assert.Equal((0f, "second"), (clips.Time, clips.Now!.Name));
        foreach (float expected in speeds)
        {
            stage.Step(.033f);
            Assert.Equal(expected, clips.Speed, .002f);
        }
    }

    [Fact]
    public void Decoration_comes_to_rest_as_it_began_until_the_player_does_something()
    {
        var glow = Make("<sprite look='icon/star' size='9'><clip auto='true' loop='true' rests='true'><track alpha='0 .9, 1.5 0, 3 .9'/></clip></sprite>").Get<Sprite>()!;
        Run(10);
        Assert.NotEqual(.9f, glow.Alpha);
        Run(2.5f);
        stage.HasChanged();
        Run(1);
        Assert.Equal((.9f, false), (glow.Alpha, stage.HasChanged()));
        stage.Touch.Move(5, 5);
        Run(1);
        Assert.NotEqual(.9f, glow.Alpha);
    }

    [Fact]
    public void What_springs_past_its_size_stays_opaque()
    {
        var card = Make("<sprite look='icon/star' size='9'><clip auto='true'><track alpha='0 0, 1 1' scale='0 .5, 1 1' ease='back'/></clip></sprite>").Get<Sprite>()!;
        Run(.7f);
        Assert.True(card.Node.LocalScale.X > 1);
        Assert.Equal(1, card.Alpha);
    }

    [Fact]
    public void Clip_events_call_what_was_registered()
    {
        var receiver = Make("<stack is='KivAnimationReceiver'><clip name='go'><event at='.1' call='OnCalled' int='2'/></clip></stack>").Get<KivAnimationReceiver>()!;
        string calls = "";
        receiver.SetCallback([() => calls += "a", () => calls += "b"]);
        receiver.OnCalled(1);
        receiver.OnCalled(2);
        Assert.Equal("Out of Range Callback Infos :2", Assert.Single(log));
        receiver.SetCallback(() => calls += "c", false);
        receiver.Node.Get<ClipPlayer>()!.Play("go");
        Run(.2f);
        Assert.Equal("bc", calls);
    }
}
