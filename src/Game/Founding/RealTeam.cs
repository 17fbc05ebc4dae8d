namespace Game;

/// <summary>A club of the big league that a new one can be founded on.</summary>
public sealed class RealTeam(JsonNode? data)
{
    public readonly string teamCode = JsonUtils.GetString(data, "teamCode"), teamName = JsonUtils.GetString(data, "teamName");
    public readonly int year = JsonUtils.GetInt(data, "year"), champCnt = JsonUtils.GetInt(data, "champCnt");

    public static List<RealTeam> getList(JsonNode? array) => JsonUtils.GetList(array, d => new RealTeam(d));
}
