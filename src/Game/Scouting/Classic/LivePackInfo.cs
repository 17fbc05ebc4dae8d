namespace Game;

/// <summary>A pack of live cards on offer.</summary>
public sealed class LivePackInfo(JsonNode? data)
{
    public const string PAYMENT_TYPE_AP = "AP", PAYMENT_TYPE_CASH = "CASH";

    public readonly int packId = JsonUtils.GetInt(data, "packId"), amount = JsonUtils.GetInt(data, "amount");
    public readonly string name = JsonUtils.GetString(data, "name"), imgPath = JsonUtils.GetString(data, "imgPath");
    public readonly bool existFreeTicket = JsonUtils.GetBool(data, "existFreeTicket"), isCash = JsonUtils.GetString(data, "paymentType") == PAYMENT_TYPE_CASH;
    /// <summary>When it is free again, or 0.</summary>
    public readonly ulong nextFreeDate = JsonUtils.GetULong(data, "nextFreeDate");
    public readonly List<PackOdds> odds = JsonUtils.GetList(data, "odds", o => new PackOdds(o));
    /// <summary>The price of other days, while there is a sale; else 0.</summary>
    public readonly int before = JsonUtils.GetBool(data, "sale") && !JsonUtils.GetBool(data, "existFreeTicket") ? JsonUtils.GetInt(data, "price") : 0;
    /// <summary>What is to be paid now.</summary>
    public readonly int price = JsonUtils.GetBool(data, "existFreeTicket") ? 0 : JsonUtils.GetInt(data, JsonUtils.GetBool(data, "sale") ? "salePrice" : "price");
}
