namespace Tests;

public class AttendanceTests
{
    [Fact]
    public async Task Each_day_pays_once_by_korean_time()
    {
        await using var host = await ServerHost.WithClub();
        var first = (await host.Post("/attendance/reward"))["result"]!;
        Assert.Equal((1, 28, 3000), ((int)first["day"]!, (int)first["maxDay"]!, (int)first["reward"]!["ap"]!));
        Assert.Null((await host.Post("/attendance/reward"))["result"]);

        // Noon in the world's time is nine in the evening there: the next day begins three hours later.
        host.Clock.Advance(TimeSpan.FromHours(2.9));
        Assert.Null((await host.Post("/attendance/reward"))["result"]);
        host.Clock.Advance(TimeSpan.FromHours(.2));
        Assert.Equal(2, (int)(await host.Post("/attendance/reward"))["result"]!["day"]!);
        host.Clock.Advance(TimeSpan.FromDays(1));
        var third = await host.Post("/attendance/reward");
        Assert.Equal("badge-founder", (string?)third["completeAchvs"]![0]!["badgeCode"]);
    }

    [Fact]
    public async Task The_founders_week_counts_days_with_marks()
    {
        await using var host = await ServerHost.WithClub();
        Assert.Equal(5, (await host.Get("/specialAttendances"))["attendances"]![0]!["dailyRewards"]!.AsArray().Count);
        await host.Post("/specialAttendances/1");
        Assert.Equal("ATTENDANCE_REWARD", (await host.Refused("/specialAttendances/1")).Code);
        host.Clock.Advance(TimeSpan.FromDays(1));
        var second = await host.Post("/specialAttendances/1");
        Assert.Equal(2, (int)second["tokenInventory"]!["tokens"]!.AsArray().First(t => (string)t!["tokenCode"]! == "FOUNDERS")!["cnt"]!);
        host.Clock.Advance(TimeSpan.FromDays(14));
        Assert.Empty((await host.Get("/specialAttendances"))["attendances"]!.AsArray());
    }
}
