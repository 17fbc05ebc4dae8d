namespace Game;

/// <summary>What the game server noted of a purchase.</summary>
public sealed class PurchaseLog(JsonNode? data)
{
    public readonly string productId = JsonUtils.GetString(data, "productId"), currency = JsonUtils.GetString(data, "currency"), price = JsonUtils.GetString(data, "price"),
        refName = JsonUtils.GetString(data, "refName");
    public readonly string? transactionId = JsonUtils.IsNotNull(data, "transactionId") ? JsonUtils.GetString(data, "transactionId") : null;
    public readonly string USDPrice = JsonUtils.GetText(data, "USDPrice"), currencyPrice = JsonUtils.GetText(data, "currencyPrice");
}
