namespace Game;

/// <summary>The players that a new club can be built around, and who was chosen.</summary>
public sealed class CorePlayerList(JsonNode? data)
{
    public readonly string teamCode = JsonUtils.GetString(data, "teamCode");
    public readonly List<TeamPlayer> fielders = Players(data, "fielders"), pitchers = Players(data, "pitchers");
    public int selectedFielderId, selectedPitcherId;

    // The best stands first.
    static List<TeamPlayer> Players(JsonNode? data, string name) => [.. JsonUtils.GetList(data, name, p => new TeamPlayer(p)).OrderByDescending(p => p.GetOverall(StatType.STAT_TYPE_NATIVE))];
}
