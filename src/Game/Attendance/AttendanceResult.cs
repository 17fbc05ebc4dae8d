namespace Game;

/// <summary>The calendar of every day: where the club stands in it, and what each day gives.</summary>
public sealed class AttendanceResult(JsonNode? data)
{
    public readonly int month = JsonUtils.GetInt(data, "month"), day = JsonUtils.GetInt(data, "day"), maxDay = JsonUtils.GetInt(data, "maxDay");
    /// <summary>Pictures and amounts by the day.</summary>
    public readonly Dictionary<int, (int Day, string Path, int Amount)> rewardImgPaths =
        JsonUtils.GetList(data, "rewardImgPaths", p => (Day: JsonUtils.GetInt(p, "first"), Path: JsonUtils.GetString(p, "second"), Amount: JsonUtils.GetInt(p, "amount"))).GroupBy(p => p.Day).ToDictionary(p => p.Key, p => p.Last());
    public readonly NEOKAZ.Reward? reward = JsonUtils.GetNode(data, "reward") is JsonObject { Count: > 0 } paid ? new(paid) : null;
}

/// <summary>Seven gifts for newcomers, or for those who are back.</summary>
public sealed class AttendanceSeries
{
    /// <summary>The first versions whose days name items by their codes.</summary>
    const int NUM_NEWBIE_VERTION_2_6_0 = 3, NUM_RETURN_VERTION_2_6_0 = 2;

    public readonly int day;
    /// <summary>The days have pictures and a text of their own.</summary>
    public readonly bool isOld;
    public readonly string rewardImgPath;
    public readonly bool isReturn;
    public readonly NEOKAZ.Reward? reward;
    public readonly List<AttendanceDay> days;

    public AttendanceSeries(JsonNode? data)
    {
        day = JsonUtils.GetInt(data, "day");
        reward = JsonUtils.GetNode(data, "reward") is JsonObject { Count: > 0 } paid ? new(paid) : null;
        rewardImgPath = JsonUtils.GetText(data, "rewardImgPath");
        isReturn = JsonUtils.IsArray(JsonUtils.GetNode(data, "ruRewards"));
        isOld = JsonUtils.GetInt(data, "version") < (isReturn ? NUM_RETURN_VERTION_2_6_0 : NUM_NEWBIE_VERTION_2_6_0);
        days = JsonUtils.GetList(data, isReturn ? "ruRewards" : "attendanceNuReward", d => new AttendanceDay(d, isOld));
    }

    /// <summary>All its gifts were taken.</summary>
    public bool IsEnded => day >= days.Count;
}

/// <summary>A day of a series with one or two gifts.</summary>
public sealed class AttendanceDay(JsonNode? data, bool isOld)
{
    public readonly int day = JsonUtils.GetInt(data, "day");
    public readonly (string ImgPath, string Text) first = Gift(data, isOld, 1), second = Gift(data, isOld, 2);
    readonly string descr = isOld ? JsonUtils.GetText(data, "descr") : "";

    /// <summary>A line for each gift.</summary>
    public string Text => descr != "" ? descr : string.Join('\n', Gifts.Select(g => g.Text).Where(t => t != ""));

    public IEnumerable<(string ImgPath, string Text)> Gifts => new[] { first, second }.Where(g => g.ImgPath != "");

    static (string, string) Gift(JsonNode? data, bool isOld, int no)
    {
        if (isOld) return (JsonUtils.GetText(data, $"itemAttrPath{no}"), "");
        var code = JsonUtils.GetText(data, $"itemAttrCode{no}");
        return (MetaInfoItem.PictureOf(code), Told(code, JsonUtils.GetInt(data, $"amount{no}")));
    }

    static string Told(string code, int amount) =>
        KivUtils.IsApItemAttrCode(code) ? KivUtils.Points(amount)
        : KivUtils.IsCashItemAttrCode(code) ? KivUtils.Cash(amount)
        : MetaInfoItem.NameOf(code) is var name && (name == "" || amount == 1) ? name : $"{name} ×{KivUtils.ConvertComma(amount)}";
}
