namespace Game;

/// <summary>A skill by its code.</summary>
public sealed class MetaSkill(JsonNode? data)
{
    public readonly string skillCode = JsonUtils.GetText(data, "skillCode"), title = JsonUtils.GetText(data, "title");
    /// <summary>Whom it is for; a team skill contains "AT".</summary>
    public readonly string skillPlayerCat = JsonUtils.GetText(data, "skillPlayerCat");
    public readonly int lv = JsonUtils.GetInt(data, "lv");
}
