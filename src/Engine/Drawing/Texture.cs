using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture made or downloaded at run time. Pixels count from the bottom left. What is seen is decoded in the background, as
/// large as it is drawn, and dropped again when it is out of sight: who holds a texture just forgets it.
/// </summary>
public sealed class Texture
{
    const int LongestUnseen = 120;              // drawn frames
    const int LargestDrawing = 4096;            // pixels
    readonly PictureFile? file;                 // as it was downloaded
    SKColor[]? pixels;                          // row by row from the top
    SKImage? image;
    int imageWidth;                             // the present or the coming one's
    long lastFrame;

    internal Texture(PictureFile file) => (this.file, Width, Height) = (file, (int)MathF.Ceiling(file.Area.Width), (int)MathF.Ceiling(file.Area.Height));

    public Texture(int width, int height) => (Width, Height, pixels) = (width, height, new SKColor[width * height]);

    /// <summary>From a PNG, JPEG, WebP or SVG file; null if it is none.</summary>
    public static Texture? From(byte[] data) => new PictureFile(data is [(byte)'<', ..] ? ".svg" : "", data) is { Fault: null } file ? new(file) : null;

    public int Width { get; }
    public int Height { get; }
    /// <summary>Grows whenever it looks different.</summary>
    public int Version { get; private set; }
    public bool IsDecoding { get; private set; }
    /// <summary>It is shown, or was until just now.</summary>
    public bool IsInSight => IsDecoding || image is not null;

    // ---- pixels

    public SKColor this[int x, int y]
    {
        get => Pixels[(Height - 1 - y) * Width + x];
        set
        {
            Pixels[(Height - 1 - y) * Width + x] = value;
            Changed();
        }
    }

    /// <summary>Colours a block; what lies outside of the picture is left out.</summary>
    public void Fill(int x, int y, int width, int height, SKColor colour)
    {
        int left = Math.Clamp(x, 0, Width), right = Math.Clamp(x + width, left, Width);
        int bottom = Math.Clamp(y, 0, Height), top = Math.Clamp(y + height, bottom, Height);
        for (int row = bottom; row < top; row++) Pixels.AsSpan((Height - 1 - row) * Width + left, right - left).Fill(colour);
        Changed();
    }

    /// <summary>The colour at a place from 0 to 1, mixed from the four pixels around it.</summary>
    public SKColorF Sample(float u, float v)
    {
        float x = u * Width - .5f, y = v * Height - .5f, left = MathF.Floor(x), bottom = MathF.Floor(y);
        Vector4 At(float x, float y)
        {
            SKColorF c = this[(int)Math.Clamp(x, 0, Width - 1), (int)Math.Clamp(y, 0, Height - 1)];
            return new(c.Red, c.Green, c.Blue, c.Alpha);
        }
        var lower = Vector4.Lerp(At(left, bottom), At(left + 1, bottom), x - left);
        var upper = Vector4.Lerp(At(left, bottom + 1), At(left + 1, bottom + 1), x - left);
        var mixed = Vector4.Lerp(lower, upper, y - bottom);
        return new(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    public byte[] ToPng()
    {
        using var whole = FromPixels();
        using var png = whole.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    SKImageInfo Info => new(Width, Height, SKColorType.Bgra8888, SKAlphaType.Unpremul);

    SKColor[] Pixels
    {
        get
        {
            if (pixels is not null) return pixels;
            using var whole = Decode(Width, Height);
            using var bitmap = SKBitmap.FromImage(whole);
            return pixels = bitmap.Pixels;
        }
    }

    SKImage FromPixels() => SKImage.FromPixelCopy(Info, MemoryMarshal.AsBytes(Pixels.AsSpan()));

    void Changed()
    {
        Put(null);
        Version++;
    }

    // ---- what is seen

    /// <summary>The picture, at least so many pixels wide if it has them; nothing while it is being decoded for the first time.</summary>
    internal SKImage? Show(float width)
    {
        var look = Stage.Current.Content.Look;
        lastFrame = look.Frame;
        int wanted = Math.Clamp((int)MathF.Ceiling(width), 1, file is { IsDrawing: true } ? LargestDrawing : Width);
        if (IsDecoding || image is not null && wanted <= imageWidth) return image;
        look.Textures.Add(this);
        if (pixels is null)
        {
            imageWidth = wanted;
            Decode().Forget();
        }
        else
        {
            imageWidth = Width;
            Put(FromPixels());
        }
        return image;
    }

    /// <summary>Keeps what is shown while a card's kept picture, or the blur behind a popup, stands in for it.</summary>
    internal void Stay()
    {
        if (image is not null) lastFrame = Stage.Current.Content.Look.Frame;
    }

    async Task Decode()
    {
        int version = Version;
        IsDecoding = true;
        var decoded = await Task.Run(() => Decode(imageWidth, Math.Max(1, Height * imageWidth / Width)));
        IsDecoding = false;
        if (version != Version)
        {
            decoded.Dispose();                  // painted over meanwhile
            return;
        }
        Put(decoded);
        Version++;
    }

    // Runs on any thread.
    SKImage Decode(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        file!.Draw(surface.Canvas, width, height, cover: false, stretch: true);
        return surface.Snapshot();              // a broken file stays clear
    }

    void Put(SKImage? next)
    {
        static long Bytes(SKImage? i) => i is null ? 0 : i.Width * i.Height * 4L;
        if (image != next) Stage.Current.Content.Look.Bytes += Bytes(next) - Bytes(image);
        image?.Dispose();
        image = next;
    }

    /// <summary>Drops the decoded picture if it has been out of sight for long. What was drawn in the last whole frame or since still stands there.</summary>
    internal bool IsForgotten(long frame, long wholeFrame)
    {
        if (lastFrame >= wholeFrame) lastFrame = frame;
        if (IsDecoding || frame - lastFrame < LongestUnseen) return false;
        Put(null);
        return true;
    }
}
