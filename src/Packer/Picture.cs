using SkiaSharp;
using Svg.Skia;

namespace Packing;

/// <summary>A picture that clients find by name, and the file it is made from.</summary>
sealed record Picture(string Name, string File)
{
    const int Size = 192;                       // pixels of a drawing's longer side

    /// <summary>Bitmaps stay as they are.</summary>
    public byte[] Draw()
    {
        if (!File.EndsWith(".svg")) return System.IO.File.ReadAllBytes(File);
        using var svg = new SKSvg();
        var picture = svg.Load(File) ?? throw new InvalidDataException($"{File} is no picture");
        var area = picture.CullRect;
        float scale = Size / Math.Max(area.Width, area.Height);
        using var surface = SKSurface.Create(new SKImageInfo((int)(area.Width * scale), (int)(area.Height * scale)));
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(picture, -area.Left, -area.Top);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
