namespace Game;

/// <summary>The store's products and prices.</summary>
public sealed class InAppManager : SingletonBehaviour<InAppManager>
{
    public static new InAppManager Instance => GetOrCreateInstance();

    public void setProductIds(JsonArray ids) => LegacyLog.Log($"store: {ids.Count} products");
    public void initializeInApp() => LegacyLog.Log("store: begin");

    /// <summary>Empty until the store has sent its prices.</summary>
    public string getCurrencyCode() => "";
    public string getAuthenticPriceByProductId(string productId) => "";
}
