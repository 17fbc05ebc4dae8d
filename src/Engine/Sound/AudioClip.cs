using System.Buffers.Binary;
using NVorbis;

namespace Engine;

/// <summary>A sound in Ogg Vorbis, whatever its file is called.</summary>
public sealed class AudioClip
{
    const float KeptLength = 12;                // seconds; longer ones are decoded as they play
    readonly byte[] data;
    readonly Lazy<float[]> samples;

    /// <summary>Throws when the data is something else.</summary>
    public AudioClip(string name, byte[] data)
    {
        (Name, this.data) = (name, data);
        // The first packet names the format, the last page how many samples there are.
        int format = data.AsSpan(0, Math.Min(data.Length, 100)).IndexOf("\x01vorbis"u8), last = data.AsSpan().LastIndexOf("OggS"u8);
        if (format < 0 || data.Length < format + 16 || last < 0 || data.Length < last + 14) throw new InvalidDataException($"{name} isn't Ogg Vorbis");
        (Channels, Rate) = (data[format + 11], BinaryPrimitives.ReadInt32LittleEndian(data.AsSpan(format + 12)));
        Frames = BinaryPrimitives.ReadInt64LittleEndian(data.AsSpan(last + 6));
        if (Channels == 0 || Rate <= 0 || Frames <= 0) throw new InvalidDataException($"{name} is empty");
        samples = new(() =>
        {
            using var decoder = Decoder();
            var all = new float[Frames * Channels];
            for (int n = 0, got; n < all.Length && (got = decoder.ReadSamples(all, n, all.Length - n)) > 0; n += got) { }
            return all;
        });
    }

    public string Name { get; }
    public int Channels { get; }
    /// <summary>Frames a second; a frame has one sample for each channel.</summary>
    public int Rate { get; }
    public long Frames { get; }
    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>All samples, if the clip is so short that they are kept.</summary>
    internal float[]? Samples => Length <= KeptLength ? samples.Value : null;

    internal VorbisReader Decoder() => new(new MemoryStream(data, writable: false));
}
