namespace Game;

/// <summary>An offer of the clan's shop.</summary>
public abstract class CvcCommonShopItem(JsonNode? data)
{
    public readonly int dateId = JsonUtils.GetInt(data, "dateId"), price = JsonUtils.GetInt(data, "price"), slotNo = JsonUtils.GetInt(data, "slotNo");
    public readonly bool isBuyable = JsonUtils.GetBool(data, "buyable");
    public readonly string paymentType = data.GetOrDefault("paymentType", "CP");

    public abstract string Name { get; }
}
