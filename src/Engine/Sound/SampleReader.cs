using NVorbis;

namespace Engine;

/// <summary>Reads a clip's samples, the channels by turns, from any thread but one at a time. A looping one starts again without a gap.</summary>
public sealed class SampleReader(AudioClip clip, bool loop) : IDisposable
{
    readonly float[]? kept = clip.Samples;
    VorbisReader? decoder = clip.Samples is null ? clip.Decoder() : null;
    long at;                                    // in samples
    readonly long end = clip.Frames * clip.Channels;

    /// <summary>Fills the buffer and returns how much there was; less than asked only at the end.</summary>
    public int Read(Span<float> buffer)
    {
        int done = 0;
        while (done < buffer.Length)
        {
            if (at >= end && !Rewind()) break;
            var rest = buffer[done..(int)Math.Min(buffer.Length, done + end - at)];
            int got = kept is null ? decoder!.ReadSamples(rest) : Copy(rest);
            if (got == 0) break;                // a damaged file: shorter than it says
            at += got;
            done += got;
        }
        return done;
    }

    int Copy(Span<float> to)
    {
        kept.AsSpan((int)at, to.Length).CopyTo(to);
        return to.Length;
    }

    // The decoder's own seeking isn't exact.
    bool Rewind()
    {
        if (!loop) return false;
        at = 0;
        if (kept is not null) return true;
        decoder!.Dispose();
        decoder = clip.Decoder();
        return true;
    }

    public void Dispose() => decoder?.Dispose();
}
