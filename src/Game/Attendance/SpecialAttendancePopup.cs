namespace Game;

/// <summary>Today's gift of a series for newcomers or for those who are back: first the stamp, then the gift.</summary>
public sealed class SpecialAttendancePopup : UIPopup
{
    const float StampTime = .9f, Look = 2.5f;

    [Node] SpecialAttendanceInfo _specialAttendanceInfo = null!;
    [Node] Node btnConfirm = null!;
    AttendanceSeries series = null!;
    Team? team;
    TeamRoster? roster;
    Action? _selector;

    public static void create(AttendanceSeries result, Team? team, TeamRoster? roster, Action? selector, bool isAccumulate) => Open<SpecialAttendancePopup>("SpecialAttendancePopup", isAccumulate).SetInfo(result, team, roster, selector);

    void SetInfo(AttendanceSeries result, Team? team, TeamRoster? roster, Action? selector)
    {
        (series, this.team, this.roster, _selector) = (result, team, roster, selector);
        Takings.Keep(Node, team, roster);
        _specialAttendanceInfo.SetInfo(result, isStamped: true);
        btnConfirm.Active = false;
    }

    /// <summary>For previews: the attendance.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new(JsonUtils.GetNode(data, "nuAttendanceInfo")), null, null, null);

    protected override async Task OnStartAsync()
    {
        await Seconds(StampTime);
        if (series.reward is { } reward) Present(reward, new(series.days.Find(d => d.day == series.day)?.Gifts ?? []));
        else btnConfirm.Active = true;
    }

    // One after the other. The first also brings what was paid.
    void Present(NEOKAZ.Reward reward, Queue<(string ImgPath, string Text)> gifts)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_BADGE);
        var (imgPath, text) = gifts.Count > 0 ? gifts.Dequeue() : ("", "");
        NewbieMissionGetRewardPopup.create((int)NewbieMissionGetRewardPopup.TYPE_MISSION.FINAL, reward, team, roster, imgPath, () =>
        {
            (team, roster) = (null, null);
            if (gifts.Count > 0) Present(new(), gifts);
            else Leave().Forget(this);
        }, true, text);
    }

    // Who has taken his gifts needn't close the calendar as well, unless he looks at the other days.
    async Task Leave()
    {
        btnConfirm.Active = true;
        await Seconds(Look);
        if (!_specialAttendanceInfo.IsRead) OnClickClose();
    }

    void OnClickClose()
    {
        if (!btnConfirm.Active) return;
        StopRoutines();
        Hide();
        _selector?.Invoke();
    }

    public override void onBackBtnClick() => OnClickClose();
}
