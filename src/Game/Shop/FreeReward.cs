namespace Game;

/// <summary>One of a day's free rewards.</summary>
public sealed class FreeReward(JsonNode? data)
{
    public readonly int rewardId = JsonUtils.GetInt(data, "rewardId"), amount = JsonUtils.GetInt(data, "amount");
    public readonly RewardItemAttr? rewardItemAttr = JsonUtils.GetNode(data, "itemAttr") is { } item ? new(item) : null;
    public bool isReceived;
}
