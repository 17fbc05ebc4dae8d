namespace Game;

/// <summary>A ticket that pays for a change of skill.</summary>
public sealed class SkillPriceItem(JsonNode? data)
{
    /// <summary>The number by which the server knows it.</summary>
    public readonly int no = JsonUtils.GetInt(data, "no");
    public readonly string imgPath = JsonUtils.GetText(data, "imgPath");
    public readonly int count = JsonUtils.GetInt(data, "count");
}
