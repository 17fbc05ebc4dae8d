using System.Buffers.Binary;
using SkiaSharp;

namespace Gallery;

/// <summary>Turns the drawing of the program's icon into the files that Windows, macOS and Linux want.</summary>
static class ProgramIcon
{
    static readonly int[] sizes = [16, 20, 24, 32, 40, 48, 64, 128, 256];
    static readonly (string Kind, int Size)[] macSizes = [("icp4", 16), ("icp5", 32), ("icp6", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)];
    const int IconSize = 256;

    public static void Draw(string folder)
    {
        using var svg = new Svg.Skia.SKSvg();
        var picture = svg.Load(Path.Combine(folder, "icon.svg"))!;
        Save(folder, "icon.png", Png(picture, IconSize));
        Save(folder, "icon.ico", ForWindows([.. sizes.Select(s => (s, Png(picture, s)))]));
        Save(folder, "icon.icns", ForMac([.. macSizes.Select(s => (s.Kind, Png(picture, s.Size)))]));
    }

    static byte[] Png(SKPicture picture, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Scale(size / picture.CullRect.Width);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    // A list of the pictures, then they themselves; a size of 0 is 256.
    static byte[] ForWindows((int Size, byte[] Png)[] pictures)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (short number in (short[])[0, 1, (short)pictures.Length]) writer.Write(number);
        int place = 6 + 16 * pictures.Length;
        foreach (var (size, png) in pictures)
        {
            writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);           // one plane of 32 bits
            writer.Write(png.Length);
            writer.Write(place);
            place += png.Length;
        }
        foreach (var (_, png) in pictures) writer.Write(png);
        return stream.ToArray();
    }

    // Each picture with its kind and length, the greatest byte first.
    static byte[] ForMac((string Kind, byte[] Png)[] pictures)
    {
        var file = new List<byte>();
        foreach (var (kind, png) in pictures) file.AddRange([.. Head(kind, png.Length), .. png]);
        return [.. Head("icns", file.Count), .. file];
    }

    static byte[] Head(string kind, int length)
    {
        var head = new byte[8];
        System.Text.Encoding.ASCII.GetBytes(kind, head);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), length + 8);
        return head;
    }

    static void Save(string folder, string name, byte[] content)
    {
        File.WriteAllBytes(Path.Combine(folder, name), content);
        Console.WriteLine($"{name} {content.Length / 1024} KB");
    }
}
