namespace Game;

/// <summary>An item's code and how many of it.</summary>
public sealed class RewardItemAttrCodeWithCount(JsonNode? data)
{
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode");
    public readonly int cnt = JsonUtils.GetInt(data, "cnt");

    public override string ToString() => $"[RewardItemAttrCodeWithCount] :  / itemAttrCode : {itemAttrCode} / cnt : {cnt}";
}
