namespace Game;

/// <summary>How a package shows itself.</summary>
public sealed class ProductSlot(JsonNode data)
{
    public readonly string imgPath = JsonUtils.GetText(data, "imgPath"), imgUrl = JsonUtils.GetText(data, "imgUrl");
    /// <summary>The order for clubs that never bought anything, and for the others.</summary>
    public readonly int npuPriority = JsonUtils.GetInt(data, "npuPriority"), priority = JsonUtils.GetInt(data, "priority");
}
