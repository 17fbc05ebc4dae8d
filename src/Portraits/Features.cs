namespace Portraits;

/// <summary>What somebody looks like: the choice made for each feature, such as "nose" and "hooked".</summary>
public sealed class Features
{
    readonly Dictionary<string, string> chosen = [];

    internal Features(uint id, string role, JsonElement choose, JsonElement kits)
    {
        var weights = choose.GetProperty("weights");
        uint place = 0;
        foreach (var feature in choose.GetProperty("features").EnumerateArray())
        {
            var name = feature.GetString()!;
            var options = weights.GetProperty(name);
            if (name is "headgear" or "pose") options = options.GetProperty(role);
            if (name == "hairColour") options = options.GetProperty(chosen["skin"][0] <= '2' ? "skin 0-2" : "skin 3-6");
            chosen[name] = Pick(options, id, ++place);
        }
        chosen["body"] = Pick(kits.GetProperty(chosen["kit"]).GetProperty("bodies"), id, ++place);
    }

    public string this[string feature] => chosen[feature];

    static string Pick(JsonElement options, uint id, uint place)
    {
        uint sum = 0;
        foreach (var option in options.EnumerateObject()) sum += option.Value.GetUInt32();
        uint number = Number(id, place) % sum;
        foreach (var option in options.EnumerateObject())
        {
            uint weight = option.Value.GetUInt32();
            if (number < weight) return option.Name;
            number -= weight;
        }
        throw new InvalidDataException("a feature without options");
    }

    static uint Number(uint id, uint place)
    {
        uint x = id * 0x9E3779B1u + place * 0x85EBCA77u;
        x = (x ^ x >> 15) * 0x2C1B3C6Du;
        x = (x ^ x >> 12) * 0x297A2D39u;
        return x ^ x >> 15;
    }
}
