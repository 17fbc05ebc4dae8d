namespace Game;

/// <summary>What the server recommends for a screen.</summary>
public sealed class Floating(JsonNode? data)
{
    /// <summary>Seconds until it may be asked again, when it recommends nothing.</summary>
    public readonly int defaultCoolTime = JsonUtils.GetInt(data, "defaultCoolTime");
    public readonly List<FloatingProduct> listPorduct = JsonUtils.GetList(data, "recommendProducts", p => new FloatingProduct(p));
}

/// <summary>A recommended product.</summary>
public sealed class FloatingProduct(JsonNode? data)
{
    /// <summary>DAILY ones come once a day at most.</summary>
    public enum DisplayType { FIXED, DAILY }

    public readonly int coolTime = JsonUtils.GetInt(data, "coolTime");
    public readonly Product? product = JsonUtils.GetNode(data, "product") is { } p ? new(p) : null;
    public readonly DisplayType displayType = Enum.TryParse(JsonUtils.GetString(data, "displayType"), out DisplayType type) ? type : DisplayType.FIXED;
}
