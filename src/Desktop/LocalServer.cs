using Game;
using Server;

namespace Desktop;

/// <summary>The game server in this process, with its data in the player's own folder.</summary>
static class LocalServer
{
    const string Game = "Floodlight League";

    public static Task<GameServer> Start() => GameServer.Start(new()
    {
        DataFolder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), Game, "server"),
        ContentFolder = GameContent.Folder, ResourceFolder = Downloads, Log = Console.Error.WriteLine,
    });

    // What the packer has made lies beside the published program, in development where the packer put it.
    static string Downloads => new[] { Path.Combine(System.AppContext.BaseDirectory, "served"), Path.Combine(GameContent.Folder, "../src/Packer/bin/served") }
        .FirstOrDefault(Directory.Exists) ?? "";
}
