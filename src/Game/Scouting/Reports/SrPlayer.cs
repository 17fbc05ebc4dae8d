namespace Game;

/// <summary>One player of a report and his price.</summary>
public sealed class SrPlayer(JsonNode? data)
{
    public readonly int slotNo = JsonUtils.GetInt(data, "slotNo"), contractAp = JsonUtils.GetInt(data, "contractAp");
    public readonly Player player = new(JsonUtils.GetNode(data, "player"));
    public readonly bool isOwned = JsonUtils.GetBool(data, "owned"), isWish = JsonUtils.GetBool(data, "wish");
}
