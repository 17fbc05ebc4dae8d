namespace Game;

/// <summary>Where the talks with a free agent stand.</summary>
public sealed class FaNegotiation
{
    public const string ITEM_S_FA_TICKET = "S_FA_TICKET", ITEM_S_DECLINE_TICKET = "S_DECLINE_TICKET";

    public readonly TeamPlayer? player;
    public readonly List<FaProbInfo> itemProbs;
    public readonly FaProbInfo faProbInfo;
    public readonly int phase, faAttemptAp;
    readonly JsonNode? ownFaItems;

    public FaNegotiation(JsonNode? data)
    {
        player = JsonUtils.GetNode(data, "teamPlayer") is { } card ? new(card) : null;
        itemProbs = JsonUtils.GetList(data, "itemProbs", i => new FaProbInfo(i));
        faProbInfo = new(JsonUtils.GetNode(data, "probInfo"));
        (phase, faAttemptAp, ownFaItems) = (JsonUtils.GetInt(data, "phase"), JsonUtils.GetInt(data, "faAttemptAp"), JsonUtils.GetNode(data, "ownFaItems"));
        GameContext.Instance.FaPlayerId = player?.playerId ?? 0;
    }

    public int GetCurrentStage => phase - 1;
    public int Owned(string itemAttrCode) => JsonUtils.GetInt(ownFaItems, itemAttrCode);

    /// <summary>The odds with these tickets. What the safe one takes from a refusal goes to thinking it over.</summary>
    public int GetTotalProb(string key, IEnumerable<string> tickets) => Math.Clamp(faProbInfo.GetProb(key) + tickets.Sum(t => GetItemProb(t, key)), 0, 100);

    int GetItemProb(string ticket, string key)
    {
        if (itemProbs.Find(i => i.itemAttrCode == ticket) is not { } change) return 0;
        return key == "hold" && ticket == ITEM_S_DECLINE_TICKET ? Math.Min(faProbInfo.declineProb, Math.Abs(change.declineProb)) : change.GetProb(key);
    }
}
