using Server;

namespace Tests;

/// <summary>A real server on this machine with a folder of its own and a clock moved by hand.</summary>
public sealed class ServerHost : IAsyncDisposable
{
    internal static readonly Lazy<World> World = new(() => new(Path.Combine(GameContent.Folder, "world")));
    public const string DeveloperKey = "the developers' own";
    readonly HttpClient http = new();
    readonly List<string> log = [];
    string folder = "", storeKey = "", clientKey = "";
    bool teaches;

    public GameServer Server { get; private set; } = null!;
    public ServerClock Clock { get; private set; } = new();
    public string Token { get; set; } = "before the login";
    public string Folder => folder;
    /// <summary>Exceptions that stand in it at the end fail the test.</summary>
    public List<string> Log => log;
    /// <summary>The club of the last login.</summary>
    public int Club { get; private set; }

    public static async Task<ServerHost> Start(bool test = false, string storeKey = "", string clientKey = "", bool teaches = false, TimeProvider? machine = null)
    {
        var host = new ServerHost { folder = TemporaryFolders.Make("server"), storeKey = storeKey, clientKey = clientKey, teaches = teaches };
        if (machine is null) host.Clock.Set(new(2026, 5, 4, 12, 0, 0, TimeSpan.Zero)); else host.Clock = new(machine);
        await host.Open(test);
        return host;
    }

    /// <summary>A server with a guest's new club, logged in.</summary>
    public static async Task<ServerHost> WithClub(string storeKey = "")
    {
        var host = await Start(storeKey: storeKey);
        await host.Found("4711471147114711");
        return host;
    }

    /// <summary>Gives the club the cards and the line-up of a computer club.</summary>
    public void PlayLike(int computer) => Server.With(Club, club =>
    {
        var strong = Server.Clubs.Get(computer).Lineup.Standing();
        return (club.Lineup.Cards, club.Lineup.Startings, club.Lineup.Starters, club.Lineup.Relievers, club.Lineup.Closers, club.Lineup.Backups) =
            (strong.Cards, strong.Startings, strong.Starters, strong.Relievers, strong.Closers, strong.Backups);
    });

    /// <summary>Goes on with the files as they are at this moment, as after the sudden end of the process.</summary>
    public async Task Crash()
    {
        var left = TemporaryFolders.Make("server");
        foreach (var file in Directory.GetFiles(folder)) File.Copy(file, Path.Combine(left, Path.GetFileName(file)));
        await Server.DisposeAsync();
        Directory.Delete(folder, true);
        folder = left;
        await Open(false);
    }

    /// <summary>Starts again on the same files, after the end of the server.</summary>
    public Task Reopen() => Open(false);

    public async Task<JsonNode> Found(string guestUid, string team = "BAL")
    {
        var core = await Get($"/corePlayers/{team}?language=EN");
        return Enter(await Post("/teams/@new", ("authType", "NEXO_GUEST"), ("guestUid", guestUid), ("did", "device"), ("teamCode", team), ("language", "EN"),
            ("coreBatId", $"{core["fielders"]![0]!["playerId"]}"), ("corePitId", $"{core["pitchers"]![0]!["playerId"]}")));
    }

    public async Task<JsonNode> LogIn(string guestUid, string seenGame = "") =>
        Enter(await Post("/auth/@guest", ("guestUid", guestUid), ("did", "device"), ("language", "EN"), ("seenGame", seenGame)));

    public Task<JsonNode> Get(string command) => Data(Send(command, null));
    public Task<JsonNode> Post(string command, params (string, string)[] form) => Data(Send(command, form));

    /// <summary>The code of a request that must be refused, with its parameters.</summary>
    public async Task<(string Code, JsonNode? Params)> Refused(string command, params (string, string)[] form)
    {
        var answer = await Send(command, form);
        return ((string)answer["resultCode"]!, answer["errorParams"]);
    }

    public async Task<JsonNode> Send(string command, (string, string)[]? form)
    {
        using var request = new HttpRequestMessage(form is null ? HttpMethod.Get : HttpMethod.Post, Server.ApiAddress + command);
        request.Headers.Add("neokazToken", Token);
        if (form is not null) request.Content = new FormUrlEncodedContent(form.DefaultIfEmpty(("empty", "0")).Select(f => KeyValuePair.Create(f.Item1, f.Item2)));
        using var answer = await http.SendAsync(request);
        Assert.True(answer.IsSuccessStatusCode, $"{command}: {answer.StatusCode}");
        return JsonNode.Parse(await answer.Content.ReadAsStringAsync())!;
    }

    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        http.Dispose();
        Directory.Delete(folder, true);
        Faults.NoneIn(log);
    }

    async Task Open(bool test) => Server = await GameServer.Start(new()
    {
        DataFolder = folder, ContentFolder = GameContent.Folder, Clock = Clock, IsTest = test, DeveloperKey = test ? DeveloperKey : "", World = World, StoreKey = storeKey, ClientKey = clientKey, Teaches = teaches, Log = log.Add, Seed = 1,
    });

    static async Task<JsonNode> Data(Task<JsonNode> sent)
    {
        var answer = await sent;
        Assert.Equal("SUCCESS", (string?)answer["resultCode"]);
        return answer["data"]!;
    }

    JsonNode Enter(JsonNode login)
    {
        (Token, Club) = ((string)login["neokazToken"]!, (int)login["team"]!["teamId"]!);
        return login;
    }
}
