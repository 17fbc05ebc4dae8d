namespace Game;

/// <summary>A club of the big league that a new one can be founded on.</summary>
public sealed class RealTeam(JsonNode? data)
{
    public readonly string teamCode = JsonUtils.GetString(data, "teamCode"), teamName = JsonUtils.GetString(data, "teamName");
    public readonly int year = JsonUtils.GetInt(data, "year"), champCnt = JsonUtils.GetInt(data, "champCnt");

    /// <summary>The club's colour as lamps throw it: as bright as it gets.</summary>
    public readonly Colour Light = Brightest(JsonUtils.GetText(data, "bgColor"));

    static Colour Brightest(string text)
    {
        if (text == "") return new(1, .85f, .47f);
        var colour = LiveLayer.GetRGB(new(1, 1, 1), text);
        float most = Math.Max(.01f, Math.Max(colour.Red, Math.Max(colour.Green, colour.Blue)));
        return new(colour.Red / most, colour.Green / most, colour.Blue / most);
    }

    public static List<RealTeam> getList(JsonNode? array) => JsonUtils.GetList(array, d => new RealTeam(d));
}
