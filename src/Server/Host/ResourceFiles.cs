using Microsoft.AspNetCore.Http;
using Portraits;

namespace Server;

/// <summary>Serves what clients download: the packer's folder, and portraits, drawn when they are first asked for.</summary>
sealed class ResourceFiles
{
    readonly string root, portraits;
    readonly JsonNode list;
    readonly Lazy<PortraitArtist> artist;
    readonly Func<World> world;

    public ResourceFiles(ServerOptions options, Func<World> world)
    {
        root = options.ResourceFolder == "" ? "" : Path.GetFullPath(options.ResourceFolder) + Path.DirectorySeparatorChar;
        portraits = Path.Combine(options.DataFolder, "portraits");
        this.world = world;
        artist = new(() => new(Path.Combine(options.ContentFolder, "world")));
        // The packer writes the list of its files beside them.
        list = root != "" && File.Exists(root + "resources.json")
            ? JsonNode.Parse(File.ReadAllBytes(root + "resources.json"))! : new JsonObject { ["version"] = 1, ["dist"] = "1", ["files"] = new JsonArray() };
    }

    public string Version => list["version"]!.ToString();

    public object List(string address) => new
    {
        resList = new { version = list["version"], urlStorage = address, files = list["files"] }, clientResUrl = address, buildData = new { dist = list["dist"] },
    };

    public async Task Serve(HttpContext context, string path)
    {
        if (Find(path) is not { } file)
        {
            context.Response.StatusCode = 404;
            return;
        }
        context.Response.ContentType = "application/octet-stream";
        context.Response.ContentLength = new FileInfo(file).Length;
        if (context.Request.Method != "HEAD") await context.Response.SendFileAsync(file);
    }

    string? Find(string path)
    {
        if (root != "")
        {
            var file = Path.GetFullPath(root + path.TrimStart('/'));
            if (file.StartsWith(root, StringComparison.Ordinal) && File.Exists(file)) return file;
        }
        // Whatever folder they are expected in.
        int start = path.IndexOf("/person/", StringComparison.Ordinal);
        return start < 0 ? null : Portrait(path[(start + 1)..]);
    }

    string? Portrait(string path)
    {
        if (!PortraitArtist.IsPath(path)) return null;
        var file = Path.Combine(portraits, path.Replace('/', '-'));
        if (File.Exists(file)) return file;
        // Nobody else's is kept. Person 0 stands for all without a picture.
        int person = int.Parse(path.Split('/')[1]);
        if (person != 0 && !world().People.Exists(p => p.Id == person) || artist.Value.Draw(path) is not { } picture) return null;
        Directory.CreateDirectory(portraits);
        var draft = Path.Combine(portraits, Path.GetRandomFileName());
        File.WriteAllBytes(draft, picture);
        try
        {
            File.Move(draft, file);
        }
        catch (IOException) when (File.Exists(file))
        {
            File.Delete(draft);                 // another request was quicker, and Windows doesn't replace what is being read
        }
        return file;
    }
}
