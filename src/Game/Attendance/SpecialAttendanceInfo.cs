namespace Game;

/// <summary>The seven days of a series; the chosen one is described below.</summary>
public sealed class SpecialAttendanceInfo : Component
{
    [Node] List<SpecialAttendanceRewardSlot> _listSlots = [];
    [Node] KivRadio _radioSlots = null!;
    [Node] KivLabelChangerParser _lbChangerParserDay = null!, _lbChangerParserTitle = null!;
    [Node] Label _lbItemNameUp = null!;
    AttendanceSeries series = null!;

    /// <summary>Today's stamp comes down when its gift is presented.</summary>
    public void SetInfo(AttendanceSeries series, bool isStamped)
    {
        this.series = series;
        // On a calendar that is open on the next day, too, the last gift is yesterday's.
        int today = !isStamped && KivUtils.IsAuthRefresh() ? series.day + 1 : series.day;
        _lbChangerParserTitle.SetLabel(series.isReturn ? 1 : 0);
        foreach (var (i, slot) in _listSlots.Index())
        {
            slot.Node.Active = i < series.days.Count;
            if (slot.Node.Active) slot.SetInfo(series.days[i], today, isStamped, isTaken: i < series.day);
        }
        _radioSlots.SetToggle($"{Math.Max(0, Math.Min(today, series.days.Count) - 1)}");
        Describe();
    }

    /// <summary>The player has pressed a day to read what it gives.</summary>
    public bool IsRead { get; private set; }

    void OnPressSlot()
    {
        IsRead = true;
        Describe();
    }

    void Describe()
    {
        if (!int.TryParse(_radioSlots.PressedButtonKey, out int day) || day < 0 || day >= series.days.Count) return;
        _lbChangerParserDay.SetLabel(day);
        _lbItemNameUp.Text = series.days[day].Text;
    }
}

/// <summary>A day of a series.</summary>
public sealed class SpecialAttendanceRewardSlot : Component
{
    [Node] KivSwitch _switchLoginState = null!;
    [Node] TextureWidget _listTexItemUp = null!, _listTexItemDown = null!;
    [Node] Node _goSelectToday = null!;

    public void SetInfo(AttendanceDay day, int today, bool isStamped, bool isTaken)
    {
        KivUtils.SetTexture(day.first.ImgPath, _listTexItemUp);
        _listTexItemDown.Node.Active = day.second.ImgPath != "";
        if (_listTexItemDown.Node.Active) KivUtils.SetTexture(day.second.ImgPath, _listTexItemDown);
        if (!isStamped)
        {
            var stamping = _switchLoginState.GetObjectByCase("today")!.Get<ClipPlayer>()!;
            stamping.TakeAuto();
            stamping.Reset();
        }
        _switchLoginState.SetCase(!isTaken ? "future" : day.day < today ? "past" : "today");
        _goSelectToday.Active = day.day == today && isStamped;
    }
}
