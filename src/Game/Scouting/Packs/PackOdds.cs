namespace Game;

/// <summary>How often a kind of card is in a pack.</summary>
public sealed class PackOdds(JsonNode? data)
{
    public readonly PlayerType playerType = KivUtils.GetPlayerType(JsonUtils.GetString(data, "playerType"));
    /// <summary>Of the pack, where there are several.</summary>
    public readonly string name = JsonUtils.GetText(data, "name");
    public readonly double prob = (double?)JsonUtils.GetNode(data, "prob") ?? 0;
}
