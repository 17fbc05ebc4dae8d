namespace Game;

/// <summary>A banner in the shop's window.</summary>
public sealed class Banner(JsonNode? data)
{
    public readonly string name = Text(data, "name"), link = Text(data, "link"), imgUrl = Text(data, "imgUrl"), productAttrCode = Text(data, "productAttrCode");
    /// <summary>The order for clubs that never bought anything, and for the others. 0: one of these is picked at random.</summary>
    public readonly int npuPriority = JsonUtils.GetInt(data, "npuPriority"), priority = JsonUtils.GetInt(data, "priority");

    static string Text(JsonNode? data, string key) => JsonUtils.GetString(data, key, useNullStr: false);
}
