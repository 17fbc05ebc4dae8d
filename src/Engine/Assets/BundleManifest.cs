using System.Text;

namespace Engine;

/// <summary>
/// All bundles of one build with their hashes and what else must be open for each. As text a bundle is one line: its name, its
/// hash, its variant (mostly empty) and the bundles that it needs itself, with tabs between them.
/// </summary>
public sealed class BundleManifest
{
    /// <summary>The manifest's own name in the bundle that carries it.</summary>
    public const string AssetName = "AssetBundleManifest";

    public sealed record Entry(string Name, string Hash, string Variant, string[] Needs);

    readonly Dictionary<string, Entry> entries;

    public BundleManifest(IEnumerable<Entry> bundles)
    {
        entries = bundles.ToDictionary(b => b.Name);
        Names = [.. entries.Keys];
    }

    /// <summary>In the order of the build.</summary>
    public IReadOnlyList<string> Names { get; }

    /// <summary>The one that a bundle carries, if it does.</summary>
    public static BundleManifest? From(Bundle bundle) => bundle.Read(AssetName) is { } data ? Parse(Encoding.UTF8.GetString(data)) : null;

    public static BundleManifest Parse(string text) =>
        new(text.Split('\n').Select(l => l.Split('\t')).Where(w => w.Length > 2).Select(w => new Entry(w[0], w[1], w[2], w[3..])));

    public override string ToString() => string.Concat(entries.Values.Select(b => string.Join('\t', [b.Name, b.Hash, b.Variant, .. b.Needs]) + "\n"));

    public Entry? Find(string bundle) => entries.GetValueOrDefault(bundle);

    public IEnumerable<Entry> WithVariant => entries.Values.Where(b => b.Variant != "");

    /// <summary>What a bundle needs, and what that needs in turn, each once and before what it needs itself.</summary>
    public IReadOnlyList<string> AllNeeds(string bundle)
    {
        var found = new List<string>();
        var seen = new HashSet<string> { bundle };
        void Add(string name)
        {
            foreach (var need in Find(name)?.Needs ?? []) if (seen.Add(need)) Add(need);
            found.Insert(0, name);
        }
        Add(bundle);
        return found[1..];
    }
}
