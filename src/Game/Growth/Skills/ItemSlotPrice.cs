namespace Game;

/// <summary>What one more place for a skill costs.</summary>
public sealed class ItemSlotPrice(JsonNode? data)
{
    public readonly string ticketImgPath = JsonUtils.GetString(data, "ticketImgPath");
    public readonly int ticketCnt = JsonUtils.GetInt(data, "ticketCnt"), cash = JsonUtils.GetInt(data, "cash"), ap = JsonUtils.GetInt(data, "ap");
}
