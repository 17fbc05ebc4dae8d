using Server;

namespace Bench;

/// <summary>An operation on this machine, from the call to its callback, with frames that follow each other at once.</summary>
[MemoryDiagnoser]
public class Requests
{
    readonly string folder = TemporaryFolders.Make("bench");
    GameServer? server;
    Stage stage = null!;

    [GlobalSetup]
    public void Start()
    {
        stage = new(GameContent.Load()) { Output = _ => { } };
        StartServer().Forget();
        while (server is null) stage.Step(0);
        KivNet.API_SERVER = server.ApiAddress;
        Large();                                // the server makes its world for the first one
    }

    async Task StartServer() => server = await GameServer.Start(new() { DataFolder = folder, ContentFolder = GameContent.Folder });

    [GlobalCleanup]
    public Task End() => Task.Run(async () =>
    {
        stage.Device.Dispose();
        await server!.DisposeAsync();
        Directory.Delete(folder, true);
    });

    [Benchmark]
    public void Small() => Answer(success => KivNetAPI.GetStartupInfo(null, success));

    [Benchmark]
    public void Large() => Answer(success => KivNetAPI.GetCorePlayers(null, "BOS", success));

    void Answer(Action<KivNetAPI.SuccessCallback> operation)
    {
        bool isThere = false;
        operation(_ => isThere = true);
        while (!isThere) stage.Step(0);
    }
}
