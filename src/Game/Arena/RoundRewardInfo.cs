namespace Game;

/// <summary>What a round of the arena gives.</summary>
public sealed class RoundRewardInfo(JsonNode? data)
{
    public readonly int roundNo = JsonUtils.GetInt(data, "roundNo");
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode");
    public readonly int amount = JsonUtils.GetInt(data, "amount");
    public readonly ItemAttr itemAttr = new(JsonUtils.GetNode(data, "itemAttr"));
    public bool received = JsonUtils.GetBool(data, "received");

    public override string ToString() =>
        $"[RoundRewardInfo] = / roundNo : {roundNo} / itemAttrCode : {itemAttrCode} / amount : {amount} / itemAttr : {itemAttr} / received : {received}";
}
