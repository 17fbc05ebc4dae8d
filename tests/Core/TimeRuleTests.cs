namespace Tests;

public class TimeRuleTests : SceneTest
{
    const long Noon = 1_768_446_000_000;        // 2026-01-15 12:00 in Korea
    const int HourMs = 3_600_000;

    readonly Label label;

    public TimeRuleTests()
    {
        Content.Labels.Set(["EN"], [["T_D", "{0} d"], ["T_H", "{0} h"], ["T_M", "{0} m"], ["T_S", "{0} s"]]);
        label = Make("""<label name="time" is="KivLabelChangerParser KivColorChanger" ListId="T_D T_H T_M T_S" ColorList="#FFFFFF #FF0000"/>""").Get<Label>()!;
        GameData.Instance.ServerTime = Noon;
    }

    public override void Dispose()
    {
        Content.ResetLabels();
        base.Dispose();
    }

    [Theory]
    [InlineData(.5f, "0 s", true)]
    [InlineData(60.5f, "60 s", true)]
    [InlineData(61, "61 s", false)]
    [InlineData(120.9f, "120 s", false)]
    [InlineData(121, "2 m", false)]
    [InlineData(3600.5f, "60 m", false)]
    [InlineData(3601, "1 h", false)]
    [InlineData(86400, "24 h", false)]
    [InlineData(86401, "1 d", false)]
    [InlineData(0, "0 s", true)]
    [InlineData(-1, "  -", false)]
    public void A_remaining_time_is_shown_in_its_largest_unit(float remain, string text, bool isAlert)
    {
        KivUtils.SetRemainTime(remain, label);
        Assert.Equal((text, isAlert), (label.Text, label.Colour == new Colour(1, 0, 0)));
        label.Text = "as it was";
        bool isOver = KivUtils.CheckRemainTime(remain, label);
        Assert.Equal((remain <= 0, remain <= 0 ? "as it was" : text), (isOver, label.Text));
    }

    [Fact]
    public void Without_formats_the_seconds_are_plain_digits()
    {
        var plain = new Node("plain").Add<Label>();
        Assert.False(KivUtils.IsEndRemainTime(Noon + 90_500, plain));
        Assert.Equal("90", plain.Text);
        Assert.True(KivUtils.CheckRemainTime(.9f, plain, bZeroCheck: true));
        Assert.Equal((true, true, false), (KivUtils.IsEndRemainTime(0), KivUtils.IsEndRemainTime((ulong)Noon), KivUtils.IsEndRemainTime((ulong)Noon + 1)));
    }

    // The hours are those of Korea, counted from midnight of the present day.
    [Theory]
    [InlineData(11.99, 18 - 24, false)]
    [InlineData(12, 18 - 24, true)]
    [InlineData(13, 12.5, false)]
    [InlineData(13, 9, true)]
    public void The_fever_starts_once_a_day_from_its_hour_on(double now, double lastStart, bool isAvailable)
    {
        GameConstant.Init(System.Text.Json.Nodes.JsonNode.Parse("""{ "feverRefillHour": 12 }"""));
        ulong At(double hour) => (ulong)(Noon + (long)((hour - 12) * HourMs));
        GameData.Instance.ServerTime = (long)At(now);
        Assert.Equal(isAvailable, KivUtils.IsAvailableFeverTime(At(lastStart)));
    }

    [Fact]
    public void The_day_begins_at_midnight_in_Korea_also_after_2038()
    {
        GameContext.Instance.SetLastLoginDate((ulong)Noon);
        GameData.Instance.ServerTime = Noon + 12 * HourMs - 1;
        Assert.Equal((false, true), (KivUtils.IsAuthRefresh(), KivUtils.IsTodayEvent((ulong)Noon)));
        GameData.Instance.ServerTime++;
        Assert.Equal((true, false), (KivUtils.IsAuthRefresh(), KivUtils.IsTodayEvent((ulong)Noon)));
        Assert.Equal(new DateTime(2045, 1, 1, 9, 0, 0), KivUtils.ConvertKstTimeFromServerTime(2_366_841_600_999));
    }
}
