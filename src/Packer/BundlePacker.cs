using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Packing;

/// <summary>Makes the bundles and their manifest. What a bundle needs follows from the templates that its own refer to.</summary>
public sealed class BundlePacker
{
    const int Archives = 10;
    static readonly string[] otherAttributes = ["is", "name", "case", "text", "title", "tag", "Key"];

    readonly ContentLayout layout;
    readonly Dictionary<string, XElement> parts = [];
    readonly Dictionary<string, HashSet<string>> needs = [];

    public BundlePacker(ContentLayout layout)
    {
        this.layout = layout;
        foreach (var file in layout.Parts) foreach (var part in Read(file)?.Elements() ?? []) parts.TryAdd(part.Attribute("name")?.Value ?? "", part);
        foreach (var bundle in layout.Bundles) needs[bundle] = [];
        foreach (var (name, (path, bundle)) in layout.Templates)
        {
            var found = new HashSet<string>();
            if (Read(path) is { } root) FindTemplates(root, found, []);
            foreach (var other in found) if (layout.Templates[other].Bundle is { } needed && needed != bundle)
            {
                if (bundle is not null) needs[bundle].Add(needed);
                else Faults.Add($"{path}: \"{other}\" comes with a bundle, but what is built in must work without");
            }
        }
    }

    /// <summary>What is wrong, by file.</summary>
    public List<string> Faults { get; } = [];

    internal IEnumerable<string> Names => needs.Keys;

    /// <summary>The manifest, and each bundle as it is served and once more in an archive.</summary>
    internal List<Product> Products()
    {
        var bundles = layout.Bundles.Select(b => KeyValuePair.Create(b, BundleFile.Write(FilesOf(b)))).ToList();
        var manifest = new BundleManifest(bundles.Select(b => new BundleManifest.Entry(b.Key, BundleFile.HashOf(b.Value), "", [.. needs[b.Key].Order(StringComparer.Ordinal)])));
        var archives = bundles.ToLookup(b => Product.KeyOf(Encoding.UTF8.GetBytes(b.Key))[0] % Archives, b => KeyValuePair.Create("assetBundle/aos/" + b.Key, b.Value));
        return
        [
            new("aos", BundleFile.Write([new(BundleManifest.AssetName, Encoding.UTF8.GetBytes(manifest.ToString()))])),
            .. bundles.Select(b => new Product(b.Key, BundleFile.HashOf(b.Value), () => Serve(b))),
            .. Enumerable.Range(0, Archives).Select(i =>
                new Product($"archive{i + 1}.zip", Product.KeyOf(Encoding.UTF8.GetBytes(string.Concat(archives[i].Select(b => b.Key + BundleFile.HashOf(b.Value))))), () => Product.Zip(archives[i]))),
        ];
    }

    // Clients take a bundle whose length is the listed one for one that is still compressed, so the plain one must differ.
    static byte[] Serve(KeyValuePair<string, byte[]> bundle) =>
        Product.Zip([bundle]) is var zip && zip.Length != bundle.Value.Length ? zip : Product.Zip([bundle], " ");

    IEnumerable<KeyValuePair<string, byte[]>> FilesOf(string bundle)
    {
        foreach (var (name, template) in layout.Templates)
            if (template.Bundle == bundle) yield return new(name + ".xml", File.ReadAllBytes(Path.Combine(layout.Folder, template.Path)));
        if (!layout.OwnFolders.Contains(bundle)) yield break;
        var folder = Path.Combine(layout.Folder, ContentLayout.PicturePath(bundle, "sprites/"));
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            if (Bundle.PictureKinds.Contains(Path.GetExtension(file))) yield return new("sprites/" + Path.GetRelativePath(folder, file).Replace('\\', '/'), File.ReadAllBytes(file));
    }

    // Fields name templates; so may the parts that a template uses.
    void FindTemplates(XElement element, HashSet<string> found, HashSet<string> seenParts)
    {
        foreach (var e in element.DescendantsAndSelf())
        {
            foreach (var a in e.Attributes())
                if (!otherAttributes.Contains(a.Name.LocalName)) found.UnionWith(a.Value.Split(' ').Where(layout.Templates.ContainsKey));
            if (parts.TryGetValue(e.Name.LocalName, out var part) && seenParts.Add(e.Name.LocalName)) FindTemplates(part, found, seenParts);
        }
    }

    XElement? Read(string path)
    {
        try
        {
            return XDocument.Load(Path.Combine(layout.Folder, path)).Root;
        }
        catch (XmlException e)
        {
            Faults.Add($"{path}:{e.LineNumber}: {e.Message}");
            return null;
        }
    }
}
