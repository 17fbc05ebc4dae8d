using Game;
using Server;

namespace Desktop;

/// <summary>The game server in this process, with its data in the player's own folder. Requests wait until it has started.</summary>
sealed class LocalServer(string dataFolder, string clientFolder) : ITransport, IAsyncDisposable
{
    readonly HttpTransport http = new(TimeSpan.FromSeconds(KivNet.TimeOut));
    readonly Task<GameServer> started = Task.Run(() => GameServer.Start(new()
    {
        DataFolder = dataFolder, ContentFolder = Beside("content", GameContent.Folder), ResourceFolder = Beside("served", GameContent.Downloads),
        StoreKey = StoreKey.Public(clientFolder), Log = Console.Error.WriteLine,
    }));

    public async Task<string> Send(string url, Form? form, string token)
    {
        GameServer server;
        try
        {
            server = await started;
        }
        catch (Exception e)
        {
            throw new HttpRequestException($"the game's own server doesn't start: {e.Message}");
        }
        // Before it has started, nobody knows its address.
        return await http.Send(server.ApiAddress + url[KivNet.API_SERVER.Length..], form, token);
    }

    public async ValueTask DisposeAsync()
    {
        if (started.IsCompletedSuccessfully) await (await started).DisposeAsync();
    }

    // The published program has a folder for its server; in development the content serves both.
    static string Beside(string name, string otherwise) => Path.Combine(System.AppContext.BaseDirectory, "server", name) is var folder && Directory.Exists(folder) ? folder : otherwise;
}
