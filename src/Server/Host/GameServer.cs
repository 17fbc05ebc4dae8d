using System.Buffers;
using System.Globalization;
using System.Net;
using System.Reflection;
using System.Security.Cryptography;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Server;

/// <summary>The local game server: one file of data, one request at a time, over HTTP on this machine.</summary>
public sealed class GameServer : IAsyncDisposable
{
    const string api = "/neokaz/api";
    const int MostAnswered = 16;                // more than can be under way at once

    readonly ServerOptions options;
    readonly Lazy<World> world;
    readonly Lazy<Tables> tables;
    readonly Lazy<JsonElement> constants;
    readonly Lazy<Fitness> fitness;
    readonly KestrelServer http;
    readonly Database database;
    readonly OperationTable operations = new(Assembly.GetExecutingAssembly());
    readonly ResourceFiles files;
    readonly ArrayBufferWriter<byte> answer = new(65536);
    readonly Lock turn = new();
    readonly List<(string Number, byte[] Text)> answered = [];          // whose answer got lost asks again under the same number

    GameServer(ServerOptions options)
    {
        this.options = options;
        Seed = options.Seed != 0 ? options.Seed : BitConverter.ToUInt32(System.Security.Cryptography.RandomNumberGenerator.GetBytes(4));
        world = options.World ?? new(() => new(Path.Combine(options.ContentFolder, "world")));
        tables = new(() => new(options.ContentFolder));
        constants = new(() => Server.Constants.Make(Tables, World));
        fitness = new(() => new(Constants));
        Meta = new(this);
        TopLeague = new(this);
        Directory.CreateDirectory(options.DataFolder);
        database = new(Path.Combine(options.DataFolder, "server.db"), ClubStore.Schema + SharedStore.Schema);
        Clubs = new(database, this);
        foreach (var name in database.All("SELECT DISTINCT name FROM part", r => r.GetString(0)))
            if (GetType().Assembly.GetType($"{nameof(Server)}.{name}") is null) Log($"no class is called {name} any more, so nobody reads what clubs have kept in it");
        Shared = new(database);
        files = new(options, () => World);
        var settings = new KestrelServerOptions { ApplicationServices = new NoServices(), AddServerHeader = false };
        // only this machine asks, and when it is busy a request may take its time; an endless one would count as over at once
        settings.Limits.RequestHeadersTimeout = settings.Limits.KeepAliveTimeout = TimeSpan.FromDays(1);
        (settings.Limits.MinRequestBodyDataRate, settings.Limits.MinResponseDataRate) = (null, null);
        settings.Listen(IPAddress.Loopback, options.Port);
        http = new(Options.Create(settings), new SocketTransportFactory(Options.Create(new SocketTransportOptions()), NullLoggerFactory.Instance), NullLoggerFactory.Instance);
    }

    /// <summary>Such as "http://127.0.0.1:4711", without a path.</summary>
    public string Address { get; private set; } = "";
    /// <summary>The address before every command.</summary>
    public string ApiAddress => Address + api;
    public ServerClock Clock => options.Clock;
    public bool IsTest => options.IsTest;
    /// <summary>Whether only this player's client can ask.</summary>
    public bool IsOwn => options.ClientKey != "";
    internal bool Teaches => options.Teaches;
    internal bool IsDeveloper(string key) => IsTest && options.DeveloperKey != "" && CryptographicOperations.FixedTimeEquals(ClubStore.Hash(key), ClubStore.Hash(options.DeveloperKey));
    internal uint Seed { get; }
    /// <summary>The one that is at work, by which ledgers tell where goods come from and what for they go.</summary>
    internal string Feature { get; set; } = "";
    internal string StoreKey => options.StoreKey;
    public World World => world.Value;
    public Tables Tables => tables.Value;
    internal JsonElement Constants => constants.Value;
    internal Fitness Fitness => fitness.Value;
    internal MetaTables Meta { get; }
    internal TopLeague TopLeague { get; }
    internal ClubStore Clubs { get; }
    internal SharedStore Shared { get; }
    internal ResourceFiles Files => files;

    /// <summary>Starts in the background. The world may still be in the making when the first request comes.</summary>
    public static Task<GameServer> Start(ServerOptions options) => Task.Run(async () =>
    {
        var server = new GameServer(options);
        _ = Task.Run(() => (server.World, server.Tables));
        await server.http.StartAsync(new Application(server), default);
        server.Address = server.http.Features.Get<IServerAddressesFeature>()!.Addresses.First();
        return server;
    });

    /// <summary>Works on a club as an operation would, and keeps the result: for tests.</summary>
    public T With<T>(int club, Func<Club, T> work)
    {
        lock (turn) return Keep(() => work(Clubs.Get(club)));
    }

    /// <summary>Only looks at a club, which is far quicker: for tests.</summary>
    public T Look<T>(int club, Func<Club, T> look)
    {
        lock (turn) return look(Clubs.Get(club));
    }

    /// <summary>Whether it has failed, or doesn't start, because the disk takes nothing more.</summary>
    public static bool CannotSave(Exception fault) => Database.CannotSave(fault);

    public async ValueTask DisposeAsync()
    {
        await http.StopAsync(default);
        http.Dispose();
        database.Dispose();
    }

    internal void Log(string line) => options.Log(line);

    // What somebody asked for must not look like lines of the log.
    static string Printable(string path) => string.Concat(path.Select(c => char.IsControl(c) ? '?' : c));

    async Task Serve(HttpContext context)
    {
        var path = context.Request.Path.Value ?? "";
        bool isCoupon = path == Coupons.Path, isFile = !isCoupon && !path.StartsWith(api, StringComparison.Ordinal);
        if (!Visitors.MayEnter(context.Request, isFile ? "" : options.ClientKey))
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }
        if (isFile)
        {
            await files.Serve(context, path);
            return;
        }
        IFormCollection? form;
        try
        {
            form = context.Request.HasFormContentType ? await context.Request.ReadFormAsync() : null;
        }
        catch (Exception)                       // malformed in any way, or in an encoding that nobody has
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        var request = new Request(this, context.Request, isCoupon ? path : path[api.Length..], form);
        byte[] text;
        lock (turn) text = Answer(request, context.Request.Headers["requestNumber"].ToString());
        context.Response.ContentType = "application/json; charset=utf-8";
        context.Response.ContentLength = text.Length;
        await context.Response.Body.WriteAsync(text);
    }

    byte[] Answer(Request request, string number)
    {
        if (number == "") return Answer(request);
        if (answered.Find(a => a.Number == number).Text is { } before) return AsOfNow(before);
        var text = Answer(request);
        answered.Remember((number, text), MostAnswered);
        return text;
    }

    // The player may have waited for long before he asked again, and the client follows the answer's clock.
    byte[] AsOfNow(byte[] text)
    {
        var name = "\"time\":"u8;
        if (text.AsSpan().IndexOf(name) is >= 0 and var at) Clock.Now.TryFormat(text.AsSpan(at + name.Length), out _, default, CultureInfo.InvariantCulture);
        return text;
    }

    byte[] Answer(Request request)
    {
        try
        {
            return Keep(() =>
            {
                Clock.Follow(Shared.Get<MachineTime>());
                if (operations.Find(request.Method, request.Path, request.Arguments) is not { } operation)
                {
                    var unknown = $"{request.Method} {Printable(request.Path)}";
                    Log("no operation answers " + unknown);
                    throw new Refusal("INVALID_REQUEST", new { unknown });
                }
                request.Begin(operation);
                return Write(request, "SUCCESS", operation.Answer(request) ?? new object(), null);
            });
        }
        catch (Refusal refusal)
        {
            return Write(request, refusal.Code, new object(), refusal.Params);
        }
        catch (Exception fault)
        {
            Log($"{request.Method} {Printable(request.Path)}: {fault}");
            return Write(request, Database.CannotSave(fault) ? "DISK_FULL" : "SERVER_ERROR", new object(), null);
        }
    }

    // All that a request changes is saved before its answer leaves, or nothing of it.
    T Keep<T>(Func<T> work)
    {
        database.Begin();
        try
        {
            var result = work();
            Clubs.Save();
            Shared.Save();
            database.Commit();
            return result;
        }
        catch
        {
            Clubs.Forget();                     // first: what failed may fail again
            Shared.Forget();
            database.Undo();
            throw;
        }
    }

    byte[] Write(Request request, string resultCode, object data, object? errorParams)
    {
        answer.ResetWrittenCount();
        using var json = new Utf8JsonWriter(answer, new() { Encoder = Json.Answers.Encoder, SkipValidation = true });
        if (request.Path == Coupons.Path) JsonSerializer.Serialize(json, new { code = resultCode == "SUCCESS" ? Coupons.Accepted : resultCode }, Json.Answers);
        else JsonSerializer.Serialize(json, new { resultCode, resultMsg = "", time = Clock.Now, errorParams, data }, Json.Answers);
        return answer.WrittenSpan.ToArray();
    }

    sealed class Application(GameServer server) : IHttpApplication<HttpContext>
    {
        public HttpContext CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);
        public void DisposeContext(HttpContext context, Exception? fault) { }
        public Task ProcessRequestAsync(HttpContext context) => server.Serve(context);
    }

    sealed class NoServices : IServiceProvider
    {
        public object? GetService(Type type) => null;
    }
}
