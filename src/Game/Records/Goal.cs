/*
 * Reads the goals of a growth package from an answer, one object per array element, each with its
 * target overall, its status and two item slots.
 */
namespace Game;

/// <summary>An overall that a growth package rewards.</summary>
public sealed class Goal(JsonNode? data)
{
    public readonly int rewardId = JsonUtils.GetInt(data, "rewardId"), overall = JsonUtils.GetInt(data, "overall");
    public readonly string status = JsonUtils.GetString(data, "status");
    /// <summary>
    /// Path, code and amount with the same digit describe one item, so the two slots must be read
    /// side by side.
    /// </summary>
    public readonly string itemImgPath1 = JsonUtils.GetText(data, "itemImgPath1"), itemImgPath2 = JsonUtils.GetText(data, "itemImgPath2");
    public readonly string itemAttrCode1 = JsonUtils.GetText(data, "itemAttrCode1"), itemAttrCode2 = JsonUtils.GetText(data, "itemAttrCode2");
    public readonly int amount1 = JsonUtils.GetInt(data, "amount1"), amount2 = JsonUtils.GetInt(data, "amount2");

    /// <summary>None of what is no array.</summary>
    public static List<Goal> getList(JsonNode? goals) => goals is JsonArray ? JsonUtils.GetList(goals, g => new Goal(g)) : [];
}
