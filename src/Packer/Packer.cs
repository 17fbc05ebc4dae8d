using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Portraits;

namespace Packing;

/// <summary>
/// Turns the content folder into what clients download. Each file of the output folder is served under its own path:
/// <code>
/// resources.json                    "version" and "files" [priority, filename, filesize, ver] for the resource list, "dist" for its "buildData"
/// VER/FILENAME                      a resource file; the output folder itself is the list's "urlStorage"
/// neokaz/dist/5.0.0/aos/DIST/       the bundles; the output folder itself is "clientResUrl"
///   aos                             the manifest
///   filedatas.txt                   the sizes of the served bundles
///   NAME                            a served bundle
///   archive1.zip … archive10.zip    all bundles, for the first run
/// </code>
/// The same content always gives the same bytes, and only what has changed is made anew.
/// </summary>
public static class Packer
{
    const string List = "resources.json", Build = "1", BundleFolder = $"neokaz/dist/5.0.0/aos/{Build}/", Sizes = "filedatas.txt";

    /// <summary>Gives the faults that it found in the content, by file.</summary>
    public static IReadOnlyList<string> Pack(string contentFolder, string outputFolder)
    {
        contentFolder = Path.GetFullPath(contentFolder);
        outputFolder = Path.GetFullPath(outputFolder);
        string listPath = Path.Combine(outputFolder, List), stamp = StampOf(contentFolder);
        var old = File.Exists(listPath) ? JsonNode.Parse(File.ReadAllBytes(listPath)) : null;
        if ((string?)old?["stamp"] == stamp) return [];

        var bundles = new BundlePacker(new(contentFolder));
        var made = new Resources(contentFolder);
        var resources = made.All().ToList();
        var products = resources.Select(r => r.Served).Concat(bundles.Products().Select(p => p with { Path = BundleFolder + p.Path })).ToList();
        string PathOf(Product product) => Path.Combine(outputFolder, product.Path);
        Parallel.ForEach(products, product =>
        {
            if ((string?)old?["made"]?[product.Path] != product.Key || !File.Exists(PathOf(product))) Write(PathOf(product), product.Make());
        });
        var sizes = products.Where(p => bundles.Names.Contains(Path.GetFileName(p.Path))).Select(p => $"{Path.GetFileName(p.Path)}%{new FileInfo(PathOf(p)).Length}\n");
        Write(Path.Combine(outputFolder, BundleFolder + Sizes), Encoding.UTF8.GetBytes(string.Concat(sizes)));
        foreach (var path in (old?["made"] as JsonObject ?? []).Select(m => m.Key).Except(products.Select(p => p.Path))) Delete(outputFolder, path);

        var files = new JsonArray([.. resources.Select(r => new JsonObject
        {
            ["priority"] = r.Priority, ["filename"] = r.Product.Path, ["filesize"] = new FileInfo(PathOf(r.Served)).Length, ["ver"] = r.Version,
        })]);
        Write(listPath, JsonSerializer.SerializeToUtf8Bytes(new JsonObject
        {
            ["version"] = Convert.ToInt64(Product.KeyOf(Encoding.UTF8.GetBytes(files.ToJsonString()))[..12], 16), ["dist"] = Build, ["files"] = files,
            ["stamp"] = stamp, ["made"] = new JsonObject(products.Select(p => KeyValuePair.Create<string, JsonNode?>(p.Path, p.Key))),
        }));
        return [.. bundles.Faults, .. made.Faults];
    }

    // With the folders that it leaves empty. Only what an earlier run has made is ever deleted.
    static void Delete(string folder, string path)
    {
        if (InnerPath.Of(folder, path) is not { } file || !File.Exists(file)) return;
        File.Delete(file);
        for (var parent = Path.GetDirectoryName(file)!; parent != folder && !Directory.EnumerateFileSystemEntries(parent).Any(); parent = Path.GetDirectoryName(parent)!) Directory.Delete(parent);
    }

    // Names, lengths and times of all files, and the code that packs them.
    static string StampOf(string folder)
    {
        var files = new DirectoryInfo(folder).GetFiles("*", SearchOption.AllDirectories).OrderBy(f => f.FullName, StringComparer.Ordinal);
        var text = string.Concat(files.Select(f => $"{Path.GetRelativePath(folder, f.FullName)} {f.Length} {f.LastWriteTimeUtc.Ticks}\n"));
        var code = new[] { typeof(Packer), typeof(BundleFile), typeof(PortraitArtist) }.Select(t => t.Module.ModuleVersionId);
        return Product.KeyOf(Encoding.UTF8.GetBytes(string.Join(' ', code) + text));
    }

    static void Write(string path, byte[] data) => WholeFile.Write(path, stream => stream.Write(data));
}
