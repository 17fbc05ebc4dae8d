using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace Packing;

/// <summary>A picture that clients find by name, and the file it is made from.</summary>
sealed record Picture(string Name, string File)
{
    const int Size = 192;                       // pixels of an icon's longer side
    const float Enlargement = 1.5f;             // of what is drawn larger than that, for large windows

    /// <summary>Changes when drawings are made in another way, so that clients fetch them again.</summary>
    public static byte[] Way => Encoding.UTF8.GetBytes($"{Size} {Enlargement}");

    /// <summary>Bitmaps stay as they are.</summary>
    public byte[] Draw()
    {
        if (!File.EndsWith(".svg")) return System.IO.File.ReadAllBytes(File);
        using var svg = new SKSvg();
        var picture = svg.Load(File) ?? throw new InvalidDataException($"{File} is no picture");
        var area = picture.CullRect;
        float longer = Math.Max(area.Width, area.Height), scale = Math.Max(Size / longer, longer > Size ? Enlargement : 0);
        using var surface = SKSurface.Create(new SKImageInfo((int)(area.Width * scale), (int)(area.Height * scale)));
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(picture, -area.Left, -area.Top);
        using var image = surface.Snapshot();
        // readers look at the content, whatever the name's ending
        using var data = longer > Size ? image.Encode(SKEncodedImageFormat.Webp, 90) : image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
