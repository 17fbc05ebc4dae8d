using static Game.KivRemainTimer;

namespace Tests;

public sealed class NumberAndTimeTests : SceneTest
{
    const long Now = 1_900_000_000_000;

    KivRemainTimer MakeTimer(string attributes = "")
    {
        Content.Labels.Set(["EN"], [["Test_Day", "{0}d"], ["Test_Hour", "{0}h"], ["Test_Min", "{0}m"], ["Test_Sec", "{0}s"]]);
        var timer = Make($"""
            <stack is='KivRemainTimer' w='200' h='20' {attributes}>
              <sprite name='spriteChangerTime' is='KivSpriteChanger' Prefix='time/' size='16'/>
              <label name='lbRemainTime lbChangerParser' is='KivLabelChangerParser KivColorChanger' ListId='Test_Day Test_Hour Test_Min Test_Sec' ColorList='white clay'/>
            </stack>
            """).Get<KivRemainTimer>()!;
        GameData.Instance.ServerTime = Now;
        return timer;
    }

    [Theory]
    [InlineData(120.9, "120s", false)]
    [InlineData(121, "2m", false)]
    [InlineData(3600.5, "60m", false)]
    [InlineData(3601, "1h", false)]
    [InlineData(86400.5, "24h", false)]
    [InlineData(86401, "1d", false)]
    [InlineData(60.9, "60s", false)]
    [InlineData(59.9, "59s", true)]
    [InlineData(0, "0s", true)]
    [InlineData(-.001, "  -", false)]
    public void The_largest_unit_that_fits_shows_what_is_left(double seconds, string text, bool isAlert)
    {
        var timer = MakeTimer();
        int ends = 0;
        timer.SetInfo((ulong)(Now + seconds * 1000), bRefresh: true, () => ends++);
        Assert.Equal((text, seconds < 0 ? 1 : 0, seconds >= 0), (timer.GetRemainTimeText(), ends, timer.IsRunning));
        Assert.Equal(Content.Look.Colour(isAlert ? "clay" : "white"), (SkiaSharp.SKColor)timer.LabelRemainTime.Colour);
    }

    [Fact]
    public void It_counts_down_stands_still_while_paused_and_reports_the_end_once()
    {
        var timer = MakeTimer();
        int ends = 0;
        timer.SetPause(Now - 10_000);
        timer.SetInfoForRemainSecond(30, () => ends++);
        Assert.Equal((ulong)(Now + 20_000), timer.EndTime);
        timer.SetResume();
        Run(5);
        Assert.Equal("15s", timer.GetRemainTimeText());
        timer.SetInfo(timer.EndTime, null);
        Run(20);
        Assert.Equal(("  -", 1), (timer.GetRemainTimeText(), ends));
    }

    [Fact]
    public void A_date_is_shown_on_the_device_s_clock()
    {
        _ = new Stage(Content) { Device = stage.Device, Output = log.Add, TimeProvider = new Walks.HandClock(new(2026, 5, 4, 12, 0, 0, TimeSpan.Zero)) };
        var timer = MakeTimer("_timerType='DATE' _dateType='MDHM'");
        timer.SetInfo(Now + 90 * 60_000, bRefresh: true);
        Assert.Equal(Clock.Now.AddMinutes(90).ToString("MM'/'dd HH':'mm"), timer.GetRemainTimeText());
        Assert.Equal("time/date", timer.Node.Find("spriteChangerTime")!.Get<Sprite>()!.SpriteName);
    }

    [Theory]
    [InlineData("LEFT", 8, 42)]
    [InlineData("RIGHT", -59, -25)]
    [InlineData("CENTER", -33.5, 8.5)]
    public void Icon_and_text_stand_side_by_side(string alignment, float icon, float text)
    {
        var timer = MakeTimer($"_alignment='{alignment}' _listSortWidget='spriteChangerTime lbRemainTime'");
        timer.LabelRemainTime.SetSize(50, 20);
        timer.SetInfo(Now, bRefresh: true);
        Assert.Equal((icon, text), (timer.Node.Find("spriteChangerTime")!.LocalPosition.X, timer.LabelRemainTime.Node.LocalPosition.X));
    }

    [Fact]
    public void A_roulette_rolls_through_its_cycle_and_slows_down_before_the_chosen_number()
    {
        var roll = new Node("roll").Add<ActEaseFractionOut>();
        roll.m_duration_String = 2;
        stage.Step(1 / 30f);
        var numbers = new List<int>();
        bool isOver = false;
        roll.startAction(2, n => numbers.Add(int.Parse(n)), () => isOver = true);
        for (int i = 0; i < 62 && !isOver; i++) stage.Step(1 / 30f);
        Assert.True(isOver);
        Assert.Equal((0, true), (numbers[0], numbers.Count is 60 or 61));
        Assert.Equal((2, 2), (numbers[^1], numbers[^10]));
        Assert.All(numbers, n => Assert.InRange(n, 0, 4));
    }

    KivExtNumberLabel MakeNumber(string attributes = "") => Make($"<stack><label is='KivExtNumberLabel' Duration='1' {attributes}/></stack>").GetBelow<KivExtNumberLabel>()!;

    [Theory]
    [InlineData(0, 1000, .5, "+500 AP")]
    [InlineData(0, 1000, .9999, "+999 AP")]
    [InlineData(0, 1000, 1, "+1,000 AP")]
    [InlineData(10, 0, .05, "+9 AP")]
    [InlineData(0, 2_000_000_001, 1, "+2,000,000,001 AP")]
    public void A_number_counts_to_its_new_value(int from, int to, float factor, string text)
    {
        var number = MakeNumber("prefix='+' postfix=' AP'");
        number.SetNumber(from);
        number.SetNewNumber(to);
        number.Sample(factor, false);
        Assert.Equal(text, number.Node.Get<Label>()!.Text);
    }

    [Fact]
    public void A_new_number_starts_from_the_one_reached_and_tells_each_step()
    {
        var number = MakeNumber("isAddComma='false' text='old'");
        var steps = new List<float>();
        number.SetNumber(5);
        Assert.Equal("old", number.Node.Get<Label>()!.Text);
        number.SetFloatUpdateCallback(steps.Add);
        number.SetNewNumber(2005);
        Run(.5f);
        Assert.InRange(number.value, 900, 1100);
        number.SetNewNumber(0);
        Run(1.1f);
        Assert.Equal(("0", false, 5f, 0f), (number.Node.Get<Label>()!.Text, number.Enabled, steps[0], steps[^1]));
        Assert.Equal((42, false), (KivExtNumberLabel.Begin(number.Node, 0, 42).value, number.Enabled));
    }
}
