namespace Game;

/// <summary>The players that a new club can be built around, and who was chosen.</summary>
public sealed class CorePlayerList(JsonNode? data)
{
    public readonly string teamCode = JsonUtils.GetString(data, "teamCode");
    public readonly List<TeamPlayer> fielders = JsonUtils.GetList(data, "fielders", p => new TeamPlayer(p)), pitchers = JsonUtils.GetList(data, "pitchers", p => new TeamPlayer(p));
    public int selectedFielderId, selectedPitcherId;
}
