namespace Engine;

/// <summary>
/// What lies where in the content folder, and which of it goes into which bundle. The look, the parts, all pictures in sprites/
/// and the templates in templates/common/ belong to the program itself. Any other template has a bundle of its own, named after
/// it; what lies in bundles/NAME/ belongs to the bundle of that name alone.
/// </summary>
public sealed class ContentLayout
{
    const string BundleFolder = "bundles/", Common = "templates/common/";

    /// <summary>A template: its path in the content folder, and its bundle, or none when it belongs to the program itself.</summary>
    public readonly record struct Template(string Path, string? Bundle);

    /// <summary>What belongs to the program itself may be all that is wanted.</summary>
    public ContentLayout(string folder, bool isBuiltInOnly = false)
    {
        Folder = Path.GetFullPath(folder);
        foreach (var file in Directory.EnumerateFiles(Folder, "*.xml", SearchOption.AllDirectories).Select(Short).Order(StringComparer.Ordinal))
        {
            if (file.StartsWith("look/")) Looks.Add(file);
            else if (file.StartsWith("parts/")) Parts.Add(file);
            else if (isBuiltInOnly && BundleOf(file) is not null) continue;
            else if (!Templates.TryAdd(Path.GetFileNameWithoutExtension(file), new(file, BundleOf(file)))) Errors.Add($"{file}: \"{Path.GetFileNameWithoutExtension(file)}\" exists already");
        }
        var bundles = Path.Combine(Folder, BundleFolder);
        OwnFolders = Directory.Exists(bundles) && !isBuiltInOnly ? [.. Directory.GetDirectories(bundles).Select(d => Path.GetFileName(d)!)] : [];
        Bundles = [.. OwnFolders.Concat(Templates.Values.Select(t => t.Bundle).OfType<string>()).Distinct().Order(StringComparer.Ordinal)];
    }

    public string Folder { get; }
    public List<string> Looks { get; } = [];
    public List<string> Parts { get; } = [];
    /// <summary>By name, which may exist only once.</summary>
    public Dictionary<string, Template> Templates { get; } = [];
    public IReadOnlyList<string> Bundles { get; }
    /// <summary>The bundles with a folder of their own.</summary>
    public HashSet<string> OwnFolders { get; }
    public List<string> Errors { get; } = [];

    /// <summary>The bundle in which the game looks for a screen, popup or other template of that name.</summary>
    public static string BundleFor(string template) => template.ToLowerInvariant() + ".prefab";

    /// <summary>Where a picture lies that only one bundle has.</summary>
    public static string PicturePath(string bundle, string path) => BundleFolder + bundle + "/" + path["sprites/".Length..];

    static string? BundleOf(string file) =>
        file.StartsWith(BundleFolder) ? file.Split('/')[1] : file.StartsWith(Common) ? null : BundleFor(Path.GetFileNameWithoutExtension(file));

    string Short(string file) => Path.GetRelativePath(Folder, file).Replace('\\', '/');
}
