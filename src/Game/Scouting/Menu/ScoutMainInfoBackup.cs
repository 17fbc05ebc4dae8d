namespace Game;

/// <summary>What goes on in the department as the menu of offers tells it: with the offers of its wheel and the marks of the reports.</summary>
public sealed class ScoutMainInfoBackup(JsonNode? data) : ScoutMainInfo(data)
{
    /// <summary>How much faster the next names come, in percent of the usual time.</summary>
    public readonly int normalRefreshRatio = JsonUtils.GetInt(data, "normalRefreshRatio");
    public readonly bool srOverallUpEvt = JsonUtils.GetBool(data, "srOverallUpEvt"), isSpecialMileageEvent = JsonUtils.GetBool(data, "specialMileageEvent"),
        isSpecialFixEvent = JsonUtils.GetBool(data, "specialFixEvent"), isFranchiseProbEvent = JsonUtils.GetBool(data, "aceProbEvent");
    public readonly List<ScoutSlotInfo> slotInfos =
    [
        new(ScoutSlotInfo.Draft, JsonUtils.GetBool(data, "draftOpen"), JsonUtils.GetBool(data, "freeDraftAvailable"), JsonUtils.GetULong(data, "draftEndDate")) { isSystem = JsonUtils.GetBool(data, "systemDraft"), isDealt = JsonUtils.GetBool(data, "draftDealt") },
        new(ScoutSlotInfo.Classic, true, JsonUtils.GetBool(data, "freePlayerPack"), JsonUtils.GetULong(data, "nextFreePlayerPackDate")),
        new(ScoutSlotInfo.Live, JsonUtils.GetBool(data, "previewScoutOpen"), JsonUtils.GetBool(data, "existFreePreviewScout"), JsonUtils.GetULong(data, "nextFreePreviewScout"))
        {
            isSale = JsonUtils.GetBool(data, "previewScoutSale"), ratio = JsonUtils.GetInt(data, "previewScoutSaleRatio"),
        },
    ];
}
