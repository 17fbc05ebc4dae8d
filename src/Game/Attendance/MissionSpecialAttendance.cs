using System.Globalization;

namespace Game;

/// <summary>The days of an event, with the way to the next event if there are several.</summary>
public sealed class MissionSpecialAttendance : Component
{
    const float Widest = 170, Gap = 8;

    [Node] Label titleLabel = null!;
    [Node] KivLabelParser termFrom = null!, termTo = null!;
    [Node] MissionSpecialAttendanceSlot specialAttendanceSlot = null!;
    [Node] Node buttonLeft = null!, buttonRight = null!;
    readonly List<MissionSpecialAttendanceSlot> slots = [];
    SpecialAttendances info = null!;
    int index;

    public void SetInfo(SpecialAttendances attendances, int attendanceIndex)
    {
        (info, index) = (attendances, attendanceIndex);
        Node.Active = index < info.attendances.Count;
        if (!Node.Active) return;
        var attendance = info.attendances[index];
        titleLabel.Text = attendance.name;
        SetDate(termFrom, attendance.startDate);
        SetDate(termTo, attendance.endDate);
        int past = info.Past(attendance), day = 0;
        Rows.Fill(slots, specialAttendanceSlot, attendance.dailyRewards, (slot, gifts) => slot.SetInfo(++day, past, info.IsCanReceivedReward(attendance), gifts));
        OnReshape();
        (buttonLeft.Active, buttonRight.Active) = (index > 0, index + 1 < info.attendances.Count);
    }

    // The sheet is as wide as the window lets it be.
    protected override void OnReshape()
    {
        float width = Math.Min(Widest, (Node.Width + Gap) / Math.Max(1, slots.Count) - Gap);
        foreach (var slot in slots) slot.Node.SetSize(width, slot.Node.Height);
    }

    static void SetDate(KivLabelParser label, ulong time)
    {
        var date = DateTimeOffset.FromUnixTimeMilliseconds((long)time).ToOffset(TimeSpan.FromHours(9));
        label.SetString(date.Month.ToString(CultureInfo.InvariantCulture), date.Day.ToString(CultureInfo.InvariantCulture));
    }

    void OnClickMoveLeft() => Move(-1);
    void OnClickMoveRight() => Move(1);

    void Move(int by) => SetInfo(info, Math.Clamp(index + by, 0, info.attendances.Count - 1));
}

/// <summary>A day of an event: over, today's, or still to come.</summary>
public sealed class MissionSpecialAttendanceSlot : Component
{
    [Node] KivSwitch slotType = null!;
    [Node] MissionSlotRewardItem rewardItem1 = null!, rewardItem2 = null!;
    [Node] Label lbDay = null!;

    public void SetInfo(int day, int past, bool isDue, List<(string ImgPath, int Amount)> gifts)
    {
        lbDay.Fill(day);
        // What was taken today is over as well, and nothing more is due.
        slotType.SetCase(day <= past || day == past + 1 && !isDue ? "past" : day == past + 1 ? "today" : "future");
        foreach (var (i, item) in new[] { rewardItem1, rewardItem2 }.Index())
        {
            item.Node.Active = i < gifts.Count;
            if (item.Node.Active) item.SetInfo(gifts[i].ImgPath, gifts[i].Amount);
        }
    }
}

/// <summary>Today's gift of an event, to be taken.</summary>
public sealed class MissionSpecialAttendancePopup : UIPopup
{
    [Node] MissionSpecialAttendance uiSpecialAttendance = null!;
    SpecialAttendances attendancesInfo = null!;
    int specialAttendanceIndex;
    Action? closeCallback;
    bool isSent, hasFailed;

    public static void Create(SpecialAttendances attendances, int attendanceIndex, Action? closeCallback, bool isAccumulate)
    {
        if (attendanceIndex >= attendances.attendances.Count) closeCallback?.Invoke();
        else Open<MissionSpecialAttendancePopup>("MissionSpecialAttendancePopup", isAccumulate).SetInfo(attendances, attendanceIndex, closeCallback);
    }

    void SetInfo(SpecialAttendances attendances, int attendanceIndex, Action? closeCallback)
    {
        (attendancesInfo, specialAttendanceIndex, this.closeCallback) = (attendances, attendanceIndex, closeCallback);
        uiSpecialAttendance.SetInfo(attendances, attendanceIndex);
    }

    /// <summary>For previews: the events.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new(data), 0, null);

    void OnClickConfirm() => RequestReward();

    void RequestReward()
    {
        var attendance = attendancesInfo.attendances.ElementAtOrDefault(specialAttendanceIndex);
        if (attendance is null || !attendancesInfo.IsCanReceivedReward(attendance))
        {
            Close();
            return;
        }
        if (isSent) return;
        isSent = true;
        KivNetAPI.Watch(() => (isSent, hasFailed) = (false, true), () => KivNetAPI.GetRewardSpecialAttendances(this, attendance.attendanceId, data =>
            CommonRecvRewardPopup.create("SPECIAL_ATTENDANCE", data, Close, true), OnRefused));
    }

    // What the server has given already, with an answer that was lost, needs no second press. Who left the popup open beyond the last day is told.
    bool OnRefused(string code, JsonNode? values)
    {
        if (code != "ATTENDANCE_REWARD") return false;
        if (KivUtils.IsEndRemainTime(attendancesInfo.attendances[specialAttendanceIndex].endDate)) CommonOKPopup.create(Texts.Of("Calendar_EventOver"), Close, true);
        else Close();
        return true;
    }

    // It can be taken later today as well.
    public override void onBackBtnClick()
    {
        if (isSent || hasFailed) Close();
        else RequestReward();
    }

    void Close()
    {
        Hide();
        closeCallback?.Invoke();
    }
}
