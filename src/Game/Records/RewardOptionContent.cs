namespace Game;

/// <summary>One of the rewards to pick from.</summary>
public sealed class RewardOptionContent(JsonNode? data)
{
    public readonly string itemImgPath = JsonUtils.GetString(data, "itemImgPath");
    /// <summary>Its lines, empty ones included.</summary>
    public readonly List<string> content = JsonUtils.GetText(data, "content") is { Length: > 0 } text ? [.. text.Split('\n')] : [];
}
