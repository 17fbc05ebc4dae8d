using System.IO.Compression;
using System.Security.Cryptography;

namespace Packing;

/// <summary>A file to make. As long as the key stays the same, so does the file.</summary>
sealed record Product(string Path, string Key, Func<byte[]> Make)
{
    static readonly DateTimeOffset someTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public Product(string path, byte[] data) : this(path, KeyOf(data), () => data) { }

    public static string KeyOf(ReadOnlySpan<byte> data) => Convert.ToHexStringLower(SHA256.HashData(data))[..32];

    /// <summary>A ZIP file that is the same at any time.</summary>
    public static byte[] Zip(IEnumerable<KeyValuePair<string, byte[]>> files, string comment = "")
    {
        using var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            zip.Comment = comment;
            foreach (var (name, data) in files)
            {
                var entry = zip.CreateEntry(name);
                entry.LastWriteTime = someTime;
                using var content = entry.Open();
                content.Write(data);
            }
        }
        return stream.ToArray();
    }
}
