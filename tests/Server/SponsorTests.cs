using Server;

namespace Tests;

public sealed class SponsorTests
{
    [Fact]
    public async Task Free_rewards_come_one_after_the_other_and_anew_each_day()
    {
        await using var host = await ServerHost.WithClub();
        var day = $"{(await host.Get("/advertise/daily/rewards"))["dateId"]}";
        Task<string> Claim(int id) => Code(id, day);
        async Task<string> Code(int id, string date) => (string)(await host.Send($"/advertise/daily/rewards/{id}", [("dateId", date)]))["resultCode"]!;
        Assert.Equal("CANNOT_RECV_REWARD", await Claim(2));
        int before = host.Server.With(host.Club, c => c.Purse.Ap);
        Assert.Equal(("SUCCESS", "ALREADY_RECV_REWARD", "CANNOT_RECV_REWARD"), (await Claim(1), await Claim(1), await Claim(2)));
        Assert.Equal(before + 500, host.Server.With(host.Club, c => c.Purse.Ap));
        host.Clock.Advance(TimeSpan.FromMinutes(11));
        Assert.Equal("SUCCESS", await Claim(2));
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal("CANNOT_RECV_REWARD", await Claim(3));
        Assert.Empty((await host.Get("/advertise/daily/rewards"))["receiveLogs"]!.AsArray());
    }

    [Fact]
    public async Task A_sponsor_who_was_watched_over_midnight_pays_for_the_day_before()
    {
        await using var host = await ServerHost.WithClub();
        host.Clock.Set(new(2026, 6, 28, 23, 59, 55, TimeSpan.FromHours(9)));          // a Sunday
        var day = $"{(await host.Get("/advertise/daily/rewards"))["dateId"]}";
        host.Clock.Advance(TimeSpan.FromSeconds(10));
        await host.Post("/advertise/daily/rewards/1", ("dateId", day));
        var next = await host.Get("/advertise/daily/rewards");
        Assert.Empty(next["receiveLogs"]!.AsArray());
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/advertise/daily/rewards/2", ("dateId", day))).Code);
        await host.Post("/advertise/daily/rewards/1", ("dateId", $"{next["dateId"]}"));
    }

    [Fact]
    public async Task A_player_for_whom_the_roster_has_no_room_waits_in_the_post_box()
    {
        await using var host = await ServerHost.WithClub();
        host.Clock.Set(new(2026, 6, 28, 12, 0, 0, TimeSpan.FromHours(9)));          // a Sunday
        var day = $"{(await host.Get("/advertise/daily/rewards"))["dateId"]}";
        int before = host.Server.With(host.Club, club =>
        {
            (club.Part<SponsorDay>().Taken, club.Lineup.Limit) = (4, club.Lineup.Cards.Count);
            return PostBox.Waiting(club);
        });
        await host.Post("/advertise/daily/rewards/5", ("dateId", day));
        Assert.Equal(before + 1, host.Server.With(host.Club, PostBox.Waiting));
    }
}
