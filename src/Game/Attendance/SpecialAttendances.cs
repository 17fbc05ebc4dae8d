namespace Game;

/// <summary>Events that give something for some days. Tokens count the days; another one stands for today's.</summary>
public sealed class SpecialAttendances(JsonNode? data)
{
    public readonly List<Attendance> attendances = JsonUtils.GetList(data, "attendances", a => new Attendance(a));
    public readonly TokenInventory tokenInventory = new(JsonUtils.GetNode(data, "tokenInventory"));

    public bool IsCanReceivedReward(Attendance attendance) => !IsReceivedToday(attendance) && Received(attendance) < attendance.dailyRewards.Count;

    /// <summary>The days before today.</summary>
    public int Past(Attendance attendance) => Received(attendance) - (IsReceivedToday(attendance) ? 1 : 0);

    int Received(Attendance attendance) => tokenInventory.GetToken(attendance.tokenCode)?.cnt ?? 0;
    // The answer may be of yesterday.
    bool IsReceivedToday(Attendance attendance) => tokenInventory.GetToken(attendance.markerTokenCode) is { } marker && !marker.expireTokens.Exists(e => KivUtils.IsEndRemainTime(e.date));
}

/// <summary>An event with what each of its days gives.</summary>
public sealed class Attendance(JsonNode? data)
{
    public readonly int attendanceId = JsonUtils.GetInt(data, "attendanceId");
    public readonly string name = JsonUtils.GetString(data, "name"), tokenCode = JsonUtils.GetString(data, "tokenCode"), markerTokenCode = JsonUtils.GetString(data, "markerTokenCode");
    public readonly ulong startDate = JsonUtils.GetULong(data, "startDate"), endDate = JsonUtils.GetULong(data, "endDate");
    public readonly List<List<(string ImgPath, int Amount)>> dailyRewards =
        JsonUtils.GetList(data, "dailyRewards", d => JsonUtils.GetList(d, "itemCnts", i => (MetaInfoItem.PictureOf(JsonUtils.GetString(i, "itemAttrCode")), JsonUtils.GetInt(i, "cnt"))));
}
