namespace Game;

/// <summary>What everything that the shop sells has.</summary>
public abstract class ShopItem(JsonNode? data)
{
    public readonly string name = JsonUtils.GetText(data, "name"), descr = JsonUtils.GetText(data, "descr"), imgPath = JsonUtils.GetText(data, "imgPath");
    public readonly bool isBonus = JsonUtils.GetBool(data, "bonus");
    public readonly int bonusAmount = JsonUtils.GetBool(data, "bonus") ? JsonUtils.GetInt(data, "bonusAmount") : 0;
    public readonly ulong bonusEndDate = JsonUtils.GetBool(data, "bonus") ? JsonUtils.GetULong(data, "bonusEndDate") : 0;
}
