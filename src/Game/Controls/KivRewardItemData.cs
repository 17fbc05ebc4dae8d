namespace Game;

/// <summary>What a reward cell shows.</summary>
public sealed class KivRewardItemData(string itemAttrCode, int amount)
{
    public readonly string itemAttrCode = itemAttrCode;
    public readonly int amount = amount;

    public KivRewardItemData(JsonNode? data) : this(JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetInt(data, "amount")) { }
}
