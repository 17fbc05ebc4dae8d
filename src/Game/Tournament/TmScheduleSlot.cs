namespace Game;

/// <summary>A coming tournament.</summary>
public sealed class TmScheduleSlot(JsonNode? data)
{
    public readonly int no = JsonUtils.GetInt(data, "no");
    public readonly string condName = JsonUtils.GetText(data, "condName"), condDescr = JsonUtils.GetText(data, "condDescr"), rewardGrade = JsonUtils.GetText(data, "rewardGrade");
    public readonly ulong startDate = JsonUtils.GetULong(data, "startDate");
}

/// <summary>A tournament that is over, with its finalists.</summary>
public sealed class TmWinnerSlotInfo(JsonNode? data)
{
    /// <summary>0 when there was none.</summary>
    public readonly int tmNo = JsonUtils.GetInt(data, "tmNo");
    public readonly string condName = JsonUtils.GetText(data, "condName");
    public readonly SimpleTeam? firstTeam = JsonUtils.GetObject(data, "firstTeam", t => new SimpleTeam(t)), secondTeam = JsonUtils.GetObject(data, "secondTeam", t => new SimpleTeam(t));
}
