namespace Game;

/// <summary>A skill by its code.</summary>
public sealed class MetaSkill(JsonNode? data)
{
    public readonly string skillCode = JsonUtils.GetString(data, "skillCode", useNullStr: false), title = JsonUtils.GetString(data, "title", useNullStr: false);
    /// <summary>Whom it is for; a team skill contains "AT".</summary>
    public readonly string skillPlayerCat = JsonUtils.GetString(data, "skillPlayerCat", useNullStr: false);
    public readonly int lv = JsonUtils.GetInt(data, "lv");
}
