namespace Game;

/// <summary>A recommended product.</summary>
public sealed class FloatingProduct(JsonNode? data)
{
    /// <summary>DAILY ones come once a day at most.</summary>
    public enum DisplayType { FIXED, DAILY }

    public readonly int coolTime = JsonUtils.GetInt(data, "coolTime");
    public readonly Product? product = JsonUtils.GetNode(data, "product") is { } p ? new(p) : null;
    public readonly DisplayType displayType = Enum.TryParse(JsonUtils.GetString(data, "displayType"), out DisplayType type) ? type : DisplayType.FIXED;
}
