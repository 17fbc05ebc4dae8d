namespace Game;

/// <summary>How often a kind of card is in a pack.</summary>
public sealed class PackOdds(JsonNode? data)
{
    public readonly PlayerType playerType = KivUtils.GetPlayerType(JsonUtils.GetString(data, "playerType"));
    public readonly double prob = (double?)JsonUtils.GetNode(data, "prob") ?? 0;
}
