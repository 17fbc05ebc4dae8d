namespace Game;

/// <summary>A box with a reward of its own.</summary>
public sealed class GiftBox(JsonNode? data)
{
    public readonly NEOKAZ.Reward reward = JsonUtils.GetNode(data, "reward") is { } inside ? new(inside) : new();
    public readonly string imgPath = JsonUtils.GetString(data, "imgPath");

    public override string ToString() => $"[GiftBox] :  / imgPath : [{imgPath}] [REWARD] : {reward}";
}
