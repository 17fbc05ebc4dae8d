namespace Game;

/// <summary>A reward that came with an answer.</summary>
public sealed class ClanPointReward(JsonNode? data)
{
    public readonly NEOKAZ.Reward reward = new(JsonUtils.GetNode(data, "reward"));
    public readonly Team team = new(JsonUtils.GetNode(data, "team"));
    public readonly TeamRoster roster = new(JsonUtils.GetNode(data, "roster"));
}
