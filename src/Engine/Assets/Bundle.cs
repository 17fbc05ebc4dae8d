using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Files that come and go together. Whatever was made from a bundle keeps it, so closing it only forgets its names;
/// its memory goes with the last node.
/// </summary>
public sealed class Bundle
{
    sealed record Inside(Func<string, byte[]?> Read, string[] Templates, string? Fault = null);

    /// <summary>The endings of the files that are pictures.</summary>
    public static IReadOnlyList<string> PictureKinds { get; } = [".svg", ".webp", ".png", ".jpg"];

    readonly Lazy<Inside> inside;
    readonly ConcurrentDictionary<string, PictureFile?> pictures = [];

    internal readonly Dictionary<PictureKey, KeptPicture?> Kept = [];

    public Bundle(string name, Func<string, byte[]?> read) : this(name, new Lazy<Inside>(new Inside(read, []))) { }

    Bundle(string name, Lazy<Inside> inside) => (Name, this.inside) = (name, inside);

    public string Name { get; }

    /// <summary>What is wrong with its file.</summary>
    public string? Fault => inside.Value.Fault;

    /// <summary>The templates in its file.</summary>
    internal string[] Templates => inside.Value.Templates;

    /// <summary>
    /// A bundle file, or none when there is no such file. It is read when somebody first needs what is in it, so that the frame
    /// loop needn't wait for the disk.
    /// </summary>
    public static Bundle? Open(string path) => File.Exists(path) ? new(Path.GetFileName(path), new Lazy<Inside>(() => Read(() => File.ReadAllBytes(path)))) : null;

    /// <summary>A bundle file that was read before.</summary>
    public static Bundle Open(string name, byte[] data) => new(name, new Lazy<Inside>(Read(() => data)));

    static Inside Read(Func<byte[]> data)
    {
        try
        {
            var files = BundleFile.Read(data());
            return new(path => files.TryGetValue(path, out var file) ? [.. file] : null, [.. files.Keys.Where(f => f.EndsWith(".xml")).Select(f => f[..^4])]);
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            return new(_ => null, [], e.Message);
        }
    }

    public byte[]? Read(string path) => inside.Value.Read(path);

    // Asked for in every layout and drawing, where GetOrAdd alone would make a delegate each time.
    internal PictureFile? Picture(string sprite) => pictures.TryGetValue(sprite, out var known) ? known : pictures.GetOrAdd(sprite, LoadPicture);

    /// <summary>Names a damaged picture in the log and goes on without it.</summary>
    internal void DropDamaged(string sprite)
    {
        if (Picture(sprite)?.Fault is not { } fault) return;
        Stage.Log(fault);
        pictures[sprite] = null;
    }

    internal Texture? Texture(string name) => Picture(name) is { Fault: null } file ? new(file) : null;

    PictureFile? LoadPicture(string sprite)
    {
        foreach (var kind in PictureKinds)
            if (Read("sprites/" + sprite + kind) is { } data) return new("sprites/" + sprite + kind, data);
        return null;
    }
}
