using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// How a bundle lies on disk: a tag, a hash of what follows, the number of files, and each file with its name and length.
/// The same files always give the same bytes.
/// </summary>
public static class BundleFile
{
    const int HashLength = 16;

    /// <summary>Every bundle file begins with these six letters.</summary>
    public static ReadOnlySpan<byte> Tag => "FLPACK"u8;

    public static byte[] Write(IEnumerable<KeyValuePair<string, byte[]>> files)
    {
        var sorted = files.OrderBy(f => f.Key, StringComparer.Ordinal).ToList();
        using var bundle = new MemoryStream();
        using var writer = new BinaryWriter(bundle, Encoding.UTF8);
        writer.Write(Tag);
        writer.Write(new byte[HashLength]);
        writer.Write(sorted.Count);
        foreach (var (name, data) in sorted)
        {
            writer.Write(name);
            writer.Write(data.Length);
            writer.Write(data);
        }
        var bytes = bundle.ToArray();
        Hash(bytes).CopyTo(bytes, Tag.Length);
        return bytes;
    }

    /// <summary>The files by name; a damaged bundle is an InvalidDataException.</summary>
    public static Dictionary<string, ArraySegment<byte>> Read(byte[] bundle)
    {
        int start = Tag.Length + HashLength;
        if (!bundle.AsSpan().StartsWith(Tag) || bundle.Length < start + sizeof(int)) throw new InvalidDataException("no bundle");
        if (!bundle.AsSpan(Tag.Length, HashLength).SequenceEqual(Hash(bundle))) throw new InvalidDataException("the bundle is damaged");
        using var reader = new BinaryReader(new MemoryStream(bundle, start, bundle.Length - start));
        var files = new Dictionary<string, ArraySegment<byte>>();
        try
        {
            for (int i = reader.ReadInt32(); i > 0; i--)
            {
                string name = reader.ReadString();
                int length = reader.ReadInt32();
                files.Add(name, new(bundle, start + (int)reader.BaseStream.Position, length));
                reader.BaseStream.Position += length;
            }
        }
        catch (Exception e) when (e is IOException or ArgumentException or FormatException)
        {
            throw new InvalidDataException("the bundle is damaged", e);
        }
        return files;
    }

    /// <summary>The hash of a bundle's content as 32 hexadecimal digits.</summary>
    public static string HashOf(ReadOnlySpan<byte> bundle) => Convert.ToHexStringLower(bundle.Slice(Tag.Length, HashLength));

    /// <summary>Whether it is a bundle with this content, undamaged.</summary>
    public static bool IsWhole(ReadOnlySpan<byte> bundle, string hash) =>
        bundle.StartsWith(Tag) && bundle.Length >= Tag.Length + HashLength && HashOf(bundle) == hash && Convert.ToHexStringLower(Hash(bundle)) == hash;

    static byte[] Hash(ReadOnlySpan<byte> bundle) => SHA256.HashData(bundle[(Tag.Length + HashLength)..])[..HashLength];
}
