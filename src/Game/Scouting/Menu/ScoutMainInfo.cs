namespace Game;

/// <summary>What waits behind the doors of the scouting department.</summary>
public class ScoutMainInfo(JsonNode? data)
{
    public readonly bool draftOpen = JsonUtils.GetBool(data, "draftOpen"), systemDraft = JsonUtils.GetBool(data, "systemDraft"), freeDraftAvailable = JsonUtils.GetBool(data, "freeDraftAvailable");
    /// <summary>Cards lie on the table until the draft closes.</summary>
    public readonly bool draftDealt = JsonUtils.GetBool(data, "draftDealt");
    public readonly ulong draftEndDate = JsonUtils.GetULong(data, "draftEndDate");
    public readonly bool cardPackSale = JsonUtils.GetBool(data, "cardPackSale"), cardPackMonsterEvent = JsonUtils.GetBool(data, "cardPackMonsterProb");
    /// <summary>When the report has new names; 0 for now.</summary>
    public readonly ulong normalRefreshTime = JsonUtils.GetULong(data, "normalRefreshTime");
    public readonly bool refreshTimeEvent = JsonUtils.GetBool(data, "refreshTimeEvent");
    public readonly int saleRatio = JsonUtils.GetInt(data, "saleRatio");
    /// <summary>Of the special report, and of live scouting.</summary>
    public readonly bool isSale = JsonUtils.GetBool(data, "sale"), isLiveSale = JsonUtils.GetBool(data, "previewScoutSale");
    public readonly bool postingOpen = JsonUtils.GetBool(data, "postingOpen"), postingEnabled = JsonUtils.GetBool(data, "postingEnabled"), postingResults = JsonUtils.GetBool(data, "postingResults"),
        postingMonsterExist = JsonUtils.GetBool(data, "postingMonsterExist"), postingDayEvent = JsonUtils.GetBool(data, "postingDayEvent");
    public readonly ulong postingEndTime = JsonUtils.GetULong(data, "postingEndTime");
    public readonly int playerCnt = JsonUtils.GetInt(data, "playerCnt"), maxPlayerCnt = JsonUtils.GetInt(data, "maxPlayerCnt");
    public readonly bool freeTicketExist = JsonUtils.GetBool(data, "freeTicketExist"), freePlayerPack = JsonUtils.GetBool(data, "freePlayerPack"), existFreePreviewScout = JsonUtils.GetBool(data, "existFreePreviewScout");
    /// <summary>When each of these is free again.</summary>
    public readonly ulong freeTicketRefillTime = JsonUtils.GetULong(data, "freeTicketRefillTime"), nextFreePlayerPackDate = JsonUtils.GetULong(data, "nextFreePlayerPackDate"), nextFreePreviewScout = JsonUtils.GetULong(data, "nextFreePreviewScout");
}
