using System.IO.Compression;

namespace Game;

/// <summary>Packs and unpacks ZIP files.</summary>
public static class ZipUtil
{
    const long MostUnpacked = 256 << 20;        // bytes: far more than any file of a patch holds

    /// <summary>Extracts every entry into the folder. One that leads out of it, or too much content, ends the extraction with an error before anything is written.</summary>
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
        if (files.Sum(f => f.Entry.Length) > MostUnpacked) throw new InvalidDataException($"{zipPath} holds more than {MostUnpacked} bytes");
        foreach (var (entry, path) in files) WholeFile.Write(path, stream => Unpack(entry, stream));
    }

    /// <summary>Writes an entry's content, which must be as long as it says.</summary>
    public static void Unpack(ZipArchiveEntry entry, Stream to)
    {
        if (entry.Length > MostUnpacked) throw new InvalidDataException($"\"{entry.FullName}\" has more than {MostUnpacked} bytes");
        using var data = entry.Open();
        var piece = new byte[1 << 16];
        long left = entry.Length;
        for (int count; (count = data.Read(piece)) > 0; to.Write(piece, 0, count))
            if ((left -= count) < 0) throw new InvalidDataException($"\"{entry.FullName}\" is longer than it says");
    }

    /// <summary>Each file under its own name.</summary>
    public static void Zip(string zipPath, params string[] files) => WholeFile.Write(zipPath, stream =>
    {
        using var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true);
        foreach (var file in files) zip.CreateEntryFromFile(file, Path.GetFileName(file));
    });
}
