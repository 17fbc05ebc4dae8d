using Server;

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
        Assert.Equal("badge-visits", (string?)third["completeAchvs"]![0]!["badgeCode"]);

        host.Clock.Advance(TimeSpan.FromDays(31));                              // the calendar's sheet goes on, with the month in which it began
        var fourth = (await host.Post("/attendance/reward"))["result"]!;
        Assert.Equal((4, (int)first["month"]!), ((int)fourth["day"]!, (int)fourth["month"]!));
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
        // Founded at nine in the evening: the fourteenth day ends at midnight, not at nine.
        host.Clock.Advance(TimeSpan.FromDays(12) + TimeSpan.FromHours(2.9));
        Assert.Single((await host.Get("/specialAttendances"))["attendances"]!.AsArray());
        host.Clock.Advance(TimeSpan.FromHours(.2));
        Assert.Empty((await host.Get("/specialAttendances"))["attendances"]!.AsArray());
        Assert.Equal("ATTENDANCE_REWARD", (await host.Refused("/specialAttendances/1")).Code);
    }

    [Fact]
    public async Task A_month_of_days_gives_what_the_calendar_says()
    {
        await using var host = await ServerHost.WithClub();
        var calendar = (await host.Get("/attendance"))["attendanceInfo"]!;
        int days = (int)calendar["maxDay"]!;
        for (int day = 1; day <= days; day++)
        {
            // The screen was opened before midnight, the gift taken after it: that is the new day's.
            if (day == 5) host.Clock.Set(ServerClock.InKorea(ServerClock.Midnight(host.Clock.Now) - 1000));
            if (day == 5) await host.Get("/attendance");
            if (day == 5) host.Clock.Advance(TimeSpan.FromSeconds(2));
            else if (day > 1) host.Clock.Advance(TimeSpan.FromDays(1));
            var result = (await host.Post("/attendance/reward"))["result"]!;
            Assert.Equal((day, (string?)calendar["rewardImgPaths"]![day - 1]!["second"]), ((int)result["day"]!, (string?)result["todayRewardImgPath"]));
            Assert.Null((await host.Post("/attendance/reward"))["result"]);
        }
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(1, (int)(await host.Post("/attendance/reward"))["result"]!["day"]!);
    }
}
