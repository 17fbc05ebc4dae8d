namespace Game;

/// <summary>The calendar of every day: where the club stands in it, and what each day gives.</summary>
public sealed class AttendanceResult(JsonNode? data)
{
    public readonly int month = JsonUtils.GetInt(data, "month"), day = JsonUtils.GetInt(data, "day"), maxDay = JsonUtils.GetInt(data, "maxDay");
    /// <summary>Pictures by the day.</summary>
    public readonly Dictionary<int, string> rewardImgPaths =
        JsonUtils.GetList(data, "rewardImgPaths", p => (Day: JsonUtils.GetInt(p, "first"), Path: JsonUtils.GetString(p, "second"))).GroupBy(p => p.Day).ToDictionary(p => p.Key, p => p.Last().Path);
    public readonly NEOKAZ.Reward? reward = JsonUtils.GetNode(data, "reward") is { } paid ? new(paid) : null;
}

/// <summary>Seven gifts for newcomers, or for those who are back.</summary>
public sealed class AttendanceSeries
{
    public readonly int day;
    public readonly bool isReturn;
    public readonly NEOKAZ.Reward? reward;
    public readonly List<AttendanceDay> days;

    public AttendanceSeries(JsonNode? data)
    {
        day = JsonUtils.GetInt(data, "day");
        reward = JsonUtils.GetNode(data, "reward") is { } paid ? new(paid) : null;
        isReturn = JsonUtils.IsArray(data, "ruRewards");
        days = JsonUtils.GetList(data, isReturn ? "ruRewards" : "attendanceNuReward", d => new AttendanceDay(d));
    }

    /// <summary>All its gifts were taken.</summary>
    public bool IsEnded => day >= days.Count;
}

/// <summary>A day of a series with one or two gifts.</summary>
public sealed class AttendanceDay(JsonNode? data)
{
    public readonly int day = JsonUtils.GetInt(data, "day");
    public readonly (string ImgPath, string Name, int Amount) first = Gift(data, 1), second = Gift(data, 2);

    /// <summary>A line for each gift.</summary>
    public string Text => string.Join('\n', new[] { first, second }.Where(g => g.Name != "").Select(g => $"{g.Name} ×{KivUtils.ConvertComma(g.Amount)}"));

    static (string, string, int) Gift(JsonNode? data, int no)
    {
        var code = JsonUtils.GetText(data, $"itemAttrCode{no}");
        return (MetaInfoItem.PictureOf(code), MetaInfoItem.NameOf(code), JsonUtils.GetInt(data, $"amount{no}"));
    }
}
