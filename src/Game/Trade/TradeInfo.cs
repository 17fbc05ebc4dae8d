namespace Game;

/// <summary>What the boosts cost, and the items that keep a card's kind.</summary>
public sealed class TradeInfo
{
    public int ap, cash, preserveMonsterItemCnt, preserveFranchiseItemCnt, preserveClassicItemCnt, preserveUltimateItemCnt;

    public TradeInfo(JsonNode? data) => Update(data);

    /// <summary>Takes over what an answer tells of; the rest stays.</summary>
    public void Update(JsonNode? data)
    {
        Take("ap", ref ap);
        Take("cash", ref cash);
        Take("preserveItemCnt", ref preserveMonsterItemCnt);
        Take("preserveAceItemCnt", ref preserveFranchiseItemCnt);
        Take("preserveClassicItemCnt", ref preserveClassicItemCnt);
        Take("preserveUltimateItemCnt", ref preserveUltimateItemCnt);

        void Take(string key, ref int count)
        {
            if (JsonUtils.IsNotNull(data, key)) count = JsonUtils.GetInt(data, key);
        }
    }
}
