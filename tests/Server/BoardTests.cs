using Server;

namespace Tests;

public sealed class BoardTests
{
    [Fact]
    public async Task Each_board_tells_of_the_club_and_its_world_in_every_language()
    {
        await using var host = await ServerHost.WithClub();
        foreach (var language in new[] { "EN", "KO", "JA", "TW", "ES" })
        {
            host.Server.With(host.Club, club => club.Profile.Language = language);
            foreach (var board in new[] { "notices", "events", "almanac" })
            {
                var text = (await host.Get("/boards/" + board)).ToJsonString();
                Assert.DoesNotMatch(@"\{\d|""title"":""""|""value"":""""", text);
            }
        }
    }

    [Theory]
    [InlineData(5, 2)]
    [InlineData(6, 1)]
    public async Task The_last_gift_of_a_series_is_told_once(int came, int lines)
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Part<AttendanceBook>().Days["newcomer"] = came);
        var entries = (await host.Get("/boards/events"))["entries"]!.AsArray();
        Assert.Equal(lines, entries[1]!["lines"]!.AsArray().Count);
    }

    [Fact]
    public async Task The_founders_days_promise_only_gifts_that_can_still_be_taken()
    {
        await using var host = await ServerHost.WithClub();
        async Task<int?> Gifts() => (await host.Get("/boards/events"))["entries"]!.AsArray().FirstOrDefault(e => (string)e!["picture"]! == "badge-founder")?["lines"]!.AsArray().Count;
        Assert.Equal(2, await Gifts());
        host.Clock.Advance(TimeSpan.FromDays(13));                              // the last of them
        Assert.Equal(1, await Gifts());
        await host.Post("/specialAttendances/1");
        Assert.Null(await Gifts());
    }
}
