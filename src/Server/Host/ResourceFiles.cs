using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Serves what clients download: the packer's folder, and portraits as soon as somebody wants to see them.</summary>
sealed class ResourceFiles
{
    readonly string root;
    readonly JsonNode list;

    public ResourceFiles(ServerOptions options)
    {
        root = options.ResourceFolder == "" ? "" : Path.GetFullPath(options.ResourceFolder) + Path.DirectorySeparatorChar;
        // The packer writes the list of its files beside them.
        list = File.Exists(root + "resources.json") ? JsonNode.Parse(File.ReadAllBytes(root + "resources.json"))! : new JsonObject { ["version"] = 1, ["dist"] = "1", ["files"] = new JsonArray() };
    }

    public string Version => list["version"]!.ToString();

    public object List(string address) => new
    {
        resList = new { version = list["version"], urlStorage = address, files = list["files"] }, clientResUrl = address, buildData = new { dist = list["dist"] },
    };

    public async Task Serve(HttpContext context, string path)
    {
        var file = Path.GetFullPath(Path.Combine(root, path.TrimStart('/')));
        if (root == "" || !file.StartsWith(root, StringComparison.Ordinal) || !File.Exists(file))
        {
            context.Response.StatusCode = 404;
            return;
        }
        context.Response.ContentType = "application/octet-stream";
        context.Response.ContentLength = new FileInfo(file).Length;
        if (context.Request.Method != "HEAD") await context.Response.SendFileAsync(file);
    }
}
