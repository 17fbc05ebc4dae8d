namespace Game;

/// <summary>What the server recommends for a screen.</summary>
public sealed class Floating(JsonNode? data)
{
    /// <summary>Seconds until it may be asked again, when it recommends nothing.</summary>
    public readonly int defaultCoolTime = JsonUtils.GetInt(data, "defaultCoolTime");
    public readonly List<FloatingProduct> listPorduct = JsonUtils.GetList(data, "recommendProducts", p => new FloatingProduct(p));
}
