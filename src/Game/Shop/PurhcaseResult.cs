namespace Game;

/// <summary>A purchase that the game server has credited.</summary>
public sealed class PurhcaseResult(JsonNode? data)
{
    public readonly Product product = new(JsonUtils.GetNode(data, "product"));
    public readonly PurchaseLog log = new(JsonUtils.GetNode(data, "log"));
    public readonly NEOKAZ.Reward? reward = JsonUtils.GetNode(data, "reward") is { } r ? new(r) : null;
}
