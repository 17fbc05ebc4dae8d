using SkiaSharp;

namespace Engine;

/// <summary>An area of an image, where it goes, and its tint.</summary>
readonly record struct PicturePart(SKImage Image, SKRect From, SKRotationScaleMatrix To, SKColor Tint)
{
    /// <summary>Without a GPU it is copied many times as fast alone as together with others.</summary>
    public bool IsOnWholePixels => To is { SCos: 1, SSin: 0 };
}

/// <summary>Collects parts of one image and draws them in one go.</summary>
sealed class PictureBatch
{
    // Skia takes whole arrays, so there is a set for each power of two; what isn't needed of it is drawn at size 0.
    sealed record Set(SKRect[] From, SKRotationScaleMatrix[] To, SKColor[] Tints)
    {
        public Set(int length) : this(new SKRect[length], new SKRotationScaleMatrix[length], new SKColor[length]) { }
    }

    readonly List<Set> sets = [];
    Set now = new(16);

    public int Count { get; private set; }
    public SKImage? Image { get; private set; }

    public void Clear() => (Count, Image) = (0, null);

    public void Add(in PicturePart part)
    {
        Image = part.Image;
        if (Count == now.From.Length)
        {
            var larger = new Set(Count * 2);
            Copy(now, larger, Count);
            now = larger;
        }
        (now.From[Count], now.To[Count], now.Tints[Count]) = (part.From, part.To, part.Tint);
        Count++;
    }

    static void Copy(Set from, Set to, int count)
    {
        Array.Copy(from.From, to.From, count);
        Array.Copy(from.To, to.To, count);
        Array.Copy(from.Tints, to.Tints, count);
    }

    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (Count == 0) return;
        int power = BitOperations.Log2((uint)Count - 1 | 1) + 1;
        while (sets.Count <= power) sets.Add(new(1 << sets.Count));
        var set = sets[power];
        Copy(now, set, Count);
        Array.Clear(set.To, Count, set.To.Length - Count);
        canvas.DrawAtlas(Image, set.From, set.To, set.Tints, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), paint);
        Clear();
    }
}
