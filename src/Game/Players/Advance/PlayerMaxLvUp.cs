namespace Game;

/// <summary>The cards that can learn a higher level, and what it takes.</summary>
public sealed class PlayerMaxLvUp(JsonNode? data)
{
    public readonly TokenItems tokenItems = new(data);
    public readonly PlayerMaxLvUpRequireInfo playerRequireInfo = new(data);
    public readonly List<TeamPlayer> teamPlayers = JsonUtils.GetList(data, "teamPlayers", p => new TeamPlayer(p));
}
