namespace Game;

/// <summary>A free reward that was claimed.</summary>
public sealed class FreeRewardReceiveLog(JsonNode? data)
{
    public readonly int rewardId = JsonUtils.GetInt(data, "rewardId");
}
