namespace Game;

/// <summary>Today's gift of a series for newcomers or for those who are back: first the stamp, then the gift.</summary>
public sealed class SpecialAttendancePopup : UIPopup
{
    const float StampTime = .9f;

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
        _specialAttendanceInfo.SetInfo(result, isStamped: true);
        btnConfirm.Active = false;
    }

    /// <summary>For previews: the attendance.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new(JsonUtils.GetNode(data, "nuAttendanceInfo")), null, null, null);

    protected override async Task OnStartAsync()
    {
        await Seconds(StampTime);
        btnConfirm.Active = series.reward is null;
        if (series.reward is not { } reward) return;
        SoundPlayer.Instance.Play("EF_062");
        CommonRecvRewardPopup.create("SPECIAL_ATTENDANCE", team, roster, reward, Node, () => btnConfirm.Active = true, 1, true);
    }

    void OnClickClose()
    {
        if (!btnConfirm.Active) return;
        SoundPlayer.Instance.Play("EF_009");
        Hide();
        _selector?.Invoke();
    }

    public override void onBackBtnClick() => OnClickClose();
}
