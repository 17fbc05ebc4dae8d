namespace Game;

/// <summary>What everything that the shop sells has.</summary>
public abstract class ShopItem(JsonNode? data)
{
    public readonly string name = Text(data, "name"), descr = Text(data, "descr"), imgPath = Text(data, "imgPath");
    public readonly bool isBonus = JsonUtils.GetBool(data, "bonus");
    public readonly int bonusAmount = JsonUtils.GetBool(data, "bonus") ? JsonUtils.GetInt(data, "bonusAmount") : 0;
    public readonly ulong bonusEndDate = JsonUtils.GetBool(data, "bonus") ? JsonUtils.GetULong(data, "bonusEndDate") : 0;

    static string Text(JsonNode? data, string key) => JsonUtils.GetString(data, key) is var text and not "null" ? text : "";
}
