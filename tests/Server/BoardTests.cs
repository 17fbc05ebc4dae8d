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
}
