namespace Game;

/// <summary>A coming tournament.</summary>
public sealed class TmScheduleSlot(JsonNode? data)
{
    public readonly int no = JsonUtils.GetInt(data, "no");
    public readonly string condName = JsonUtils.GetString(data, "condName", useNullStr: false), condDescr = JsonUtils.GetString(data, "condDescr", useNullStr: false), rewardGrade = JsonUtils.GetString(data, "rewardGrade", useNullStr: false);
    public readonly ulong startDate = JsonUtils.GetULong(data, "startDate");
}

/// <summary>A tournament that is over, with its finalists.</summary>
public sealed class TmWinnerSlotInfo(JsonNode? data)
{
    /// <summary>0 when there was none.</summary>
    public readonly int tmNo = JsonUtils.GetInt(data, "tmNo");
    public readonly string condName = JsonUtils.GetString(data, "condName", useNullStr: false);
    public readonly SimpleTeam? firstTeam = Team(data, "firstTeam"), secondTeam = Team(data, "secondTeam");

    static SimpleTeam? Team(JsonNode? data, string key) => JsonUtils.GetNode(data, key) is { } team ? new(team) : null;
}
