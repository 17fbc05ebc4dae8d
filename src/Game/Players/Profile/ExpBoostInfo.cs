namespace Game;

/// <summary>What it costs to let a card learn faster, and for how many games.</summary>
public sealed class ExpBoostInfo(JsonNode? data)
{
    public readonly int playCnt = JsonUtils.GetInt(data, "playCnt"), cash = JsonUtils.GetInt(data, "cash"), ticketCnt = JsonUtils.GetInt(data, "ticketCnt");
    public readonly int ratio = JsonUtils.GetInt(data, "ratio");
    /// <summary>So many boosted games, about, bring him to his highest level.</summary>
    public readonly int needs = JsonUtils.GetInt(data, "needs");
    public readonly string ticketImgPath = JsonUtils.GetString(data, "ticketImgPath");
}
