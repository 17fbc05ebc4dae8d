namespace Game;

/// <summary>What the boosts cost, and the items that keep a card's kind.</summary>
public sealed class TradeInfo(JsonNode? data)
{
    public int ap = JsonUtils.GetInt(data, "ap"), cash = JsonUtils.GetInt(data, "cash");
    public int preserveMonsterItemCnt = JsonUtils.GetInt(data, "preserveItemCnt"), preserveFranchiseItemCnt = JsonUtils.GetInt(data, "preserveAceItemCnt"),
        preserveClassicItemCnt = JsonUtils.GetInt(data, "preserveClassicItemCnt"), preserveUltimateItemCnt = JsonUtils.GetInt(data, "preserveUltimateItemCnt");
}
