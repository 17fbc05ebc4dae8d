using System.IO.Compression;

namespace Game;

/// <summary>Packs and unpacks ZIP files.</summary>
public static class ZipUtil
{
    /// <summary>Extracts every entry into the folder. An entry that leads out of it ends the extraction with an error before anything is written.</summary>
    public static void Unzip(string zipPath, string folder)
    {
        using var file = File.OpenRead(zipPath);
        Unzip(file, zipPath, folder);
    }

    /// <summary>The same for one that isn't on disk.</summary>
    public static void Unzip(Stream file, string zipPath, string folder)
    {
        using var zip = new ZipArchive(file);
        var files = zip.Entries.Where(e => e.Name != "").Select(e => (Entry: e, Path: InnerPath.Of(folder, e.FullName)
            ?? throw new InvalidDataException($"{zipPath}: \"{e.FullName}\" leads out of the folder"))).ToList();
        foreach (var (entry, path) in files) WholeFile.Write(path, stream =>
        {
            using var data = entry.Open();
            data.CopyTo(stream);
        });
    }

    /// <summary>Each file under its own name.</summary>
    public static void Zip(string zipPath, params string[] files) => WholeFile.Write(zipPath, stream =>
    {
        using var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true);
        foreach (var file in files) zip.CreateEntryFromFile(file, Path.GetFileName(file));
    });
}
