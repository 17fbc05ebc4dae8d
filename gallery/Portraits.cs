using Game;
using Server;

namespace Gallery;

/// <summary>Serves the pictures of people, which no client has before it asks for them.</summary>
static class Portraits
{
    // Kept between two previews, as drawing takes a while.
    static readonly string folder = Path.Combine(Path.GetTempPath(), "gallery-portraits");
    static readonly GameServer server = GameServer.Start(new() { DataFolder = folder, ContentFolder = GameContent.Folder }).GetAwaiter().GetResult();

    public static string Address => server.Address;
}
