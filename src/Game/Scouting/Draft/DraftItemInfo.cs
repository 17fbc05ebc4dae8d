namespace Game;

/// <summary>The club's tickets for another deal and for the first pick.</summary>
public sealed class DraftItemInfo(JsonNode? data)
{
    public const string ItemAttrCode = "DRAFT_TARGET_TICKET";

    public readonly int refreshItemCnt = JsonUtils.GetInt(data, "refreshItemCnt"), targetItemCnt = JsonUtils.GetInt(data, "targetItemCnt");
}
