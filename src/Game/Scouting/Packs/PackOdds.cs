namespace Game;

/// <summary>How often a kind of card is in a pack.</summary>
/// <param name="prob">In percent.</param>
/// <param name="name">Of the pack, where there are several.</param>
public sealed record PackOdds(PlayerType playerType, double prob, string name = "")
{
    public PackOdds(JsonNode? data)
        : this(KivUtils.GetPlayerType(JsonUtils.GetString(data, "playerType")), JsonUtils.GetDouble(data, "prob"), JsonUtils.GetText(data, "name")) { }
}
