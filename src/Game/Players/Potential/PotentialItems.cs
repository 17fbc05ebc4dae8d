namespace Game;

/// <summary>What the club has for the potential of its cards, and the odds of new sets.</summary>
public sealed class PotentialItems
{
    public const string Reset = "RESET_POTENTIAL", ResetRUp = "RESET_POTENTIAL_R_UP", Training = "POTENTIAL_TRAINING", Extension = "EXTEND_POTENTIAL";

    readonly Dictionary<string, int> counts = [];
    JsonNode? odds, ultimateOdds;
    int leastSum, ultimateLeastSum;

    public int resetItemCnt => counts.GetValueOrDefault(Reset);
    public int resetRUpItemCnt => counts.GetValueOrDefault(ResetRUp);
    public int statUpItemCnt => counts.GetValueOrDefault(Training);
    public int extendItemCnt => counts.GetValueOrDefault(Extension);

    public PotentialItems() { }

    /// <summary>Reads the counts by their own names.</summary>
    public PotentialItems(JsonNode? data)
    {
        foreach (var (code, name) in new[] { (Reset, nameof(resetItemCnt)), (ResetRUp, nameof(resetRUpItemCnt)), (Training, nameof(statUpItemCnt)), (Extension, nameof(extendItemCnt)) })
            counts[code] = JsonUtils.GetInt(data, name);
    }

    /// <summary>Takes over an answer; most have the items alone. What they leave out is used up.</summary>
    public void Update(JsonNode data)
    {
        if (JsonUtils.GetArray(data, "items") is not null) counts.Clear();
        foreach (var item in JsonUtils.GetList(data, "items", i => new Item(i))) counts[item.itemAttrCode] = item.cnt;
        if (JsonUtils.GetNode(data, "odds") is not { } sent) return;
        (odds, ultimateOdds) = (sent, JsonUtils.GetNode(data, "ultimateOdds"));
        (leastSum, ultimateLeastSum) = (JsonUtils.GetInt(data, "leastSum"), JsonUtils.GetInt(data, "ultimateLeastSum"));
    }

    /// <summary>How often each rating of a new set gets so many lamps: "1: 44%  2: 30%".</summary>
    public string OddsOf(PlayerType kind)
    {
        var sent = PotentialUtils.IsUltimate(kind) ? ultimateOdds : odds;
        return string.Join("   ", (sent as JsonObject ?? []).Select(o => $"{o.Key}:\u00A0{JsonUtils.GetDouble(sent, o.Key):0.#}%"));
    }

    /// <summary>How many lamps a high grade has at least.</summary>
    public int LeastSumOf(PlayerType kind) => PotentialUtils.IsUltimate(kind) ? ultimateLeastSum : leastSum;

    public override string ToString() =>
        $"[PotentialItems] :  / resetItemCnt: [{resetItemCnt}] / resetRUpItemCnt: [{resetRUpItemCnt}] / statUpItemCnt: [{statUpItemCnt}] / extendItemCnt: [{extendItemCnt}]";
}
