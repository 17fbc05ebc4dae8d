namespace Game;

/// <summary>The rewards from which the player picks one.</summary>
public sealed class RewardOptions(JsonNode? data)
{
    public readonly List<RewardOptionContent> options = JsonUtils.GetList(data, o => new RewardOptionContent(o));
}
