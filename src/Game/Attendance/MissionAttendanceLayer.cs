namespace Game;

/// <summary>The calendars: every day's, those of newcomers and of clubs that are back, and the events'.</summary>
public sealed class MissionAttendanceLayer : MissionCommonController
{
    static readonly string[] tabs = ["newbie", "checkDaily", "return", "special"];

    [Node] KivSwitch m_switchContent = null!;
    [Node] Label _lbMonth = null!;
    [Node] List<Label> _lbDay = [];             // the visit, and how many the sheet has
    [Node] DailyBonusPopupSlot m_goDailySlot = null!;
    [Node] SpecialAttendanceInfo _specialAttendanceInfo = null!;
    [Node] List<NewbiePopupSlot> m_listSlots = [];
    [Node] MissionSpecialAttendance m_missionSpecialAttendance = null!;
    readonly List<DailyBonusPopupSlot> slots = [];
    AttendanceSeries? newbie, back;
    string tab = "";

    protected override string MainTab => "reward";

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        ShowWaiting(JsonUtils.GetInt(data, "rewardableMissions"), JsonUtils.GetInt(data, "rewardableAchvs"));
        ShowDaily(new(JsonUtils.GetNode(data, "attendanceInfo")));
        newbie = Series(data, "nuAttendanceInfo");
        back = Series(data, "ruAttendanceInfo");
        var special = GameData.Instance.CurrentSpecialAttendanceData is { } kept ? new SpecialAttendances(kept) : null;
        bool hasSpecial = special is { attendances.Count: > 0 };
        if (hasSpecial) m_missionSpecialAttendance.SetInfo(special!, 0);
        var open = new Dictionary<string, bool> { ["newbie"] = newbie is not null, ["checkDaily"] = true, ["return"] = back is not null, ["special"] = hasSpecial };
        foreach (var (key, isOpen) in open) _radioSub.SetActiveToggleBtn(key, isOpen);

        int saved = GetPreTabType(false);
        SetTabTypeForParam(() => Array.IndexOf(tabs, tab));
        SetUpdateJob();
        Show(saved < 0 ? Due() : open[tabs[saved]] ? tabs[saved] : "checkDaily");
    }

    // A gift that still waits comes first.
    string Due() =>
        back is not null && GameContext.Instance.isAttendanceRuAvailable() ? "return" : newbie is not null && GameContext.Instance.isAttendanceNuAvailable() ? "newbie" : "checkDaily";

    // What is over has no calendar any more.
    static AttendanceSeries? Series(JsonNode data, string key) => JsonUtils.GetNode(data, key) is { } found && new AttendanceSeries(found) is { IsEnded: false } series ? series : null;

    void ShowDaily(AttendanceResult result)
    {
        _lbMonth.Id = $"Calendar_Month{(result.month is > 0 and <= 12 ? result.month : KivUtils.ConvertKstTimeFromServerTime(GameData.Instance.ServerTime).Month)}";
        foreach (var label in _lbDay) label.Fill(result.day, result.maxDay);
        Rows.Fill(slots, m_goDailySlot, Enumerable.Range(1, result.maxDay), (slot, day) => slot.SetInfo(day, result, KivUtils.IsAuthRefresh()));
    }

    void Show(string key)
    {
        tab = key;
        _radioSub.SetToggle(key);
        bool isOld = key == "newbie" && newbie is { isOld: true };
        m_switchContent.SetCase(key switch { "checkDaily" => "daily", "special" => "special", _ => isOld ? "newbie" : "version2" });
        if (isOld) NewbiePopupSlot.Fill(m_listSlots, newbie!);
        else if ((key == "return" ? back : key == "newbie" ? newbie : null) is { } series) _specialAttendanceInfo.SetInfo(series, isStamped: false);
    }

    void Choose(string key)
    {
        if (tab != key) Show(key);
    }

    void OnClickNewbie() => Choose("newbie");
    void OnClickDaily() => Choose("checkDaily");
    void OnClickReturn() => Choose("return");
    void OnClickSpecial() => Choose("special");
}
