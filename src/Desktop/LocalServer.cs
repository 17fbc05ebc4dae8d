using System.Security.Cryptography;
using Game;
using Server;

namespace Desktop;

/// <summary>The game server in this process, with its data in the player's own folder. Requests wait until it has started.</summary>
sealed class LocalServer(string dataFolder, string clientFolder, string developerKey) : ITransport, IAsyncDisposable
{
    // Other programs of this machine don't know it.
    static readonly string clientKey = RandomNumberGenerator.GetHexString(32);
    readonly HttpTransport http = new(TimeSpan.FromSeconds(KivNet.TimeOut), clientKey);
    readonly Lazy<Task<GameServer>> started = new(() => Task.Run(() => GameServer.Start(new()
    {
        DataFolder = dataFolder, ContentFolder = Beside("content", GameContent.Folder), ResourceFolder = Beside("served", GameContent.Downloads),
        StoreKey = StoreKey.Public(clientFolder), ClientKey = clientKey, Teaches = true, IsTest = developerKey != "", DeveloperKey = developerKey, Log = Console.Error.WriteLine,
    })));

    readonly List<Task> sent = [];

    /// <summary>Why it doesn't start, once that is known.</summary>
    public Exception? Fault => started is { IsValueCreated: true, Value.Exception: { } e } ? e.InnerException : null;

    /// <summary>The first request does it too.</summary>
    public void Begin() => _ = started.Value;

    public Task<string> Send(string url, Form? form, string token)
    {
        var answer = Ask(url, form, token);
        sent.RemoveAll(static s => s.IsCompleted);
        sent.Add(answer);
        return answer;
    }

    async Task<string> Ask(string url, Form? form, string token)
    {
        GameServer server;
        try
        {
            server = await started.Value;
        }
        catch (Exception e)
        {
            throw new HttpRequestException($"the game's own server doesn't start: {e.Message}");
        }
        // Before it has started, nobody knows its address.
        return await http.Send(server.Address + new Uri(url).PathAndQuery, form, token);
    }

    /// <summary>What the game has sent at its end is still answered.</summary>
    public async ValueTask DisposeAsync()
    {
        try
        {
            await Task.WhenAll(sent);
        }
        catch (HttpRequestException) { /* whoever asked was told */ }
        if (started is { IsValueCreated: true, Value: { IsCompletedSuccessfully: true } running }) await (await running).DisposeAsync();
    }

    // The published program has a folder for its server; in development the content serves both.
    static string Beside(string name, string otherwise) => Path.Combine(System.AppContext.BaseDirectory, "server", name) is var folder && Directory.Exists(folder) ? folder : otherwise;
}
