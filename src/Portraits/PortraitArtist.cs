using System.Collections.Concurrent;
using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Portraits;

/// <summary>Draws people: the face belongs to the person, the clothes to the club.</summary>
public sealed partial class PortraitArtist
{
    const int Width = 200, Height = 230, Largest = 460;
    static readonly string[] roles = ["fielder", "pitcher", "catcher"];

    readonly string folder;
    readonly JsonElement plan;
    readonly Dictionary<string, (string Mark, string[] Colours)> clubs = [];
    readonly ConcurrentDictionary<string, string> parts = [];

    /// <summary>The folder is content/world.</summary>
    public PortraitArtist(string folder)
    {
        this.folder = Path.Combine(folder, "portraits");
        plan = Read(Path.Combine(this.folder, "portraits.json"));
        var marks = Read(Path.Combine(folder, "marks.json"));
        foreach (var club in Read(Path.Combine(folder, "clubs.json")).GetProperty("clubs").EnumerateArray())
            clubs.Add(club.GetProperty("code").GetString()!, (marks.GetProperty(club.GetProperty("mark").GetString()!).GetString()!, [.. club.GetProperty("colours").EnumerateArray().Select(c => c.GetString()!)]));
    }

    /// <summary>The role is "fielder", "pitcher" or "catcher".</summary>
    public Features Choose(int person, string role) => new((uint)person, role, plan.GetProperty("choose"), plan.GetProperty("kits"));

    public string Compose(int person, string role, string club)
    {
        var features = Choose(person, role);
        var (mark, colours) = clubs[club];
        var svg = new StringBuilder($"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {Width} {Height}">""");
        foreach (var layer in plan.GetProperty("order").EnumerateArray().Select(l => l.GetString()!))
        {
            svg.Append(layer == "capMark" ? CapMark(features, mark) : Part(layer, features));
            if (layer == "body" && features["body"] != "jacket") svg.Append(Mark("chest", mark, "trim"));
        }
        var palette = new Palette(plan, features, colours);
        return Colour().Replace(svg.Append("</svg>").ToString(), c => palette[c.Value]);
    }

    public static bool IsPath(string path) => CardPath().IsMatch(path);

    /// <summary>The picture for a card's path, such as "person/1234/BAL_1.png". Person 0 is nobody; other paths have none.</summary>
    public byte[]? Draw(string path)
    {
        var match = CardPath().Match(path);
        if (!match.Success) return null;
        var (person, club, role) = (int.Parse(match.Groups[1].Value), match.Groups[2].Value, roles[match.Groups[3].Value[0] - '1']);
        return person == 0 ? DrawUnknown(role, Largest) : clubs.ContainsKey(club) ? Draw(person, role, club, Largest) : null;
    }

    /// <summary>A PNG of this height.</summary>
    public byte[] Draw(int person, string role, string club, int pixels) => Draw(Compose(person, role, club), pixels, null);

    /// <summary>Somebody without a face, for players without a picture.</summary>
    public byte[] DrawUnknown(string role, int pixels)
    {
        using var shade = SKColorFilter.CreateBlendMode(new SKColor(0x2B, 0x3A, 0x4A), SKBlendMode.SrcIn);
        // People whose outline says what they do.
        int model = role switch { "pitcher" => 1556, "catcher" => 1149, _ => 1630 };
        return Draw(Compose(model, role, clubs.Keys.First()), pixels, shade);
    }

    static byte[] Draw(string text, int pixels, SKColorFilter? filter)
    {
        using var svg = SKSvg.CreateFromSvg(text);
        float scale = (float)pixels / Height;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Round(Width * scale), pixels));
        using var paint = new SKPaint { ColorFilter = filter };
        surface.Canvas.Scale(scale);
        surface.Canvas.ClipRect(new(0, 0, Width, Height));
        surface.Canvas.DrawPicture(svg.Picture!, paint);
        using var pixmap = surface.PeekPixels();
        // Stronger compression would take longer than the drawing.
        using var png = pixmap.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, 3));
        return png!.ToArray();
    }

    string Part(string layer, Features features)
    {
        var (first, second) = HairCut(features["hairCut"]);
        var choice = layer switch { "hairback" => first, "hair" => second, "head" => features["headgear"], "mouth" when features["beard"] is "full" or "long" or "goatee" => "none", _ => features[layer] };
        return parts.GetOrAdd($"{layer}/{choice}.svg", file =>
        {
            // A choice without a file draws nothing.
            var path = Path.Combine(folder, "parts", file);
            return File.Exists(path) ? Inside().Match(File.ReadAllText(path)).Groups[1].Value : "";
        });
    }

    (string, string) HairCut(string cut)
    {
        var layers = plan.GetProperty("choose").GetProperty("hairCut").GetProperty(cut);
        return (layers[0].GetString()!, layers[1].GetString()!);
    }

    string CapMark(Features features, string mark) => features["headgear"] switch
    {
        "catcher" => "",
        var gear => Mark(gear.StartsWith("helmet", StringComparison.Ordinal) ? "helmet" : "cap", mark, "capMark"),
    };

    string Mark(string place, string mark, string colour) =>
        $"""<path transform="{plan.GetProperty("marks").GetProperty(place).GetString()}" fill="{plan.GetProperty("colours").GetProperty(colour).GetProperty("hex").GetString()}" d="{mark}"/>""";

    static JsonElement Read(string file)
    {
        using var json = JsonDocument.Parse(File.ReadAllBytes(file));
        return json.RootElement.Clone();
    }

    [GeneratedRegex("^person/(0(?=/0)|[1-9][0-9]{0,7})/([A-Z]{2,3}|(?<=/0/)0)_([123])[.]png$")]
    private static partial Regex CardPath();
    [GeneratedRegex("#[0-9A-Fa-f]{6}")]
    private static partial Regex Colour();
    [GeneratedRegex(@"^\s*<svg[^>]*>(.*)</svg>\s*$", RegexOptions.Singleline)]
    private static partial Regex Inside();
}
