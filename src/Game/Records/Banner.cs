namespace Game;

/// <summary>A banner in the shop's window.</summary>
public sealed class Banner(JsonNode? data)
{
    public readonly string name = JsonUtils.GetText(data, "name"), link = JsonUtils.GetText(data, "link");
    public readonly string imgUrl = JsonUtils.GetText(data, "imgUrl"), productAttrCode = JsonUtils.GetText(data, "productAttrCode");
    /// <summary>The order for clubs that never bought anything, and for the others. 0: one of these is picked at random.</summary>
    public readonly int npuPriority = JsonUtils.GetInt(data, "npuPriority"), priority = JsonUtils.GetInt(data, "priority");
}
