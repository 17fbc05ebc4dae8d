using SkiaSharp;

namespace Portraits;

/// <summary>The colours that stand in the drawings, and those that take their place on one portrait.</summary>
sealed class Palette
{
    readonly JsonElement plan;
    readonly Features features;
    readonly string[] club;
    readonly Dictionary<string, string> replaced = new(StringComparer.OrdinalIgnoreCase);

    public Palette(JsonElement plan, Features features, string[] club)
    {
        (this.plan, this.features, this.club) = (plan, features, club);
        foreach (var colour in plan.GetProperty("colours").EnumerateObject()) replaced[colour.Value.GetProperty("hex").GetString()!] = Find(colour.Name);
    }

    public string this[string drawn] => replaced.GetValueOrDefault(drawn, drawn);

    string Find(string name)
    {
        var colour = plan.GetProperty("colours").GetProperty(name);
        if (colour.TryGetProperty("value", out var value)) return value.GetString()!;
        // Two kinds of cap bring colours of their own.
        var from = (name, features["headgear"]) switch { ("brim", "cap-brim") => "club.1", ("capMark", "cap-panel") => "darker", _ => colour.GetProperty("from").GetString()! };
        var result = Source(from, name);
        return colour.TryGetProperty("mix", out var mix) ? Mix(result, mix[0].GetString()!, mix[1].GetSingle()) : result;
    }

    // A word may also name another colour of the drawings, unless that is the one we look for.
    string Source(string from, string name) => from switch
    {
        "club.0" => club[0],
        "club.1" => club[1],
        "darker" => Light(club[0]) <= Light(club[1]) ? club[0] : club[1],
        "eye" => plan.GetProperty("eye").GetString()!,
        "hair" when name == "hair" => plan.GetProperty("hair").GetProperty(features["hairColour"]).GetString()!,
        _ when from.StartsWith("skin.", StringComparison.Ordinal) => plan.GetProperty("skin")[int.Parse(features["skin"])][from[5] - '0'].GetString()!,
        _ when from.StartsWith("kit.", StringComparison.Ordinal) && plan.GetProperty("kits").GetProperty(features["kit"]).GetProperty(from[4..]).GetString()! is var kit => kit[0] == '#' ? kit : Source(kit, name),
        _ => Find(from),
    };

    static float Light(string colour) => SKColor.Parse(colour) is var c ? .2126f * c.Red + .7152f * c.Green + .0722f * c.Blue : 0;

    static string Mix(string from, string to, float part)
    {
        var (a, b) = (SKColor.Parse(from), SKColor.Parse(to));
        int Channel(byte x, byte y) => (int)MathF.Round(x + (y - x) * part);
        return $"#{Channel(a.Red, b.Red):X2}{Channel(a.Green, b.Green):X2}{Channel(a.Blue, b.Blue):X2}";
    }
}
