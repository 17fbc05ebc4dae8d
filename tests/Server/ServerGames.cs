namespace Tests;

/// <summary>The answers to all games of a club's first season.</summary>
public sealed class ServerGames : IAsyncLifetime
{
    public List<JsonNode> Season { get; } = [];

    public async Task InitializeAsync()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Purse.Energy.Count = 1000);
        await host.Post("/leagues/@current/proceed");
        while (Season.Count < 27)
        {
            Season.Add((await host.Post("/leagues/@current/play", ("playForce", "true")))["gameResult"]!);
            await host.Get("/leagues/@current");
        }
    }

    public Task DisposeAsync() => Task.CompletedTask;
}
