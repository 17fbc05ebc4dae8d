namespace Game;

/// <summary>A reward that came with an answer.</summary>
public sealed class ClanPointReward(JsonNode? data)
{
    public readonly NEOKAZ.Reward reward = new(JsonUtils.GetNode(data, "reward"));
    public readonly Team? team = JsonUtils.GetObject(data, "team", t => new Team(t));
    public readonly TeamRoster? roster = JsonUtils.GetObject(data, "roster", r => new TeamRoster(r));
}
