namespace Game;

/// <summary>The calendar comes down, today gets its stamp, and then its gift is there.</summary>
public sealed class DailyBonusPopup : UIPopup
{
    const float Look = 2.5f;

    [Node] DailyBonusPopupSlot m_goDailyBonusPopupSlot = null!;
    [Node] Node m_goBtnConfirm = null!;
    readonly List<DailyBonusPopupSlot> slots = [];
    AttendanceResult m_pResult = null!;
    Team? m_pTeam;
    TeamRoster? m_pRoster;
    Action? m_selector;

    public static void create(AttendanceResult result, Team? team, TeamRoster? roster, Action? selector, bool isAccumulate) => Open<DailyBonusPopup>("dailyBonusPopup", isAccumulate).SetInfo(result, team, roster, selector);

    public void SetInfo(AttendanceResult result, Team? team, TeamRoster? roster, Action? selector)
    {
        (m_pResult, m_pTeam, m_pRoster, m_selector) = (result, team, roster, selector);
        Takings.Keep(Node, team, roster);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOGIN_REWARD);
        Rows.Fill(slots, m_goDailyBonusPopupSlot, Enumerable.Range(1, result.maxDay), (slot, day) => slot.SetInfo(day, result));
        // A day that the calendar lacks has nothing to present.
        m_goBtnConfirm.Active = result.day < 1 || result.day > slots.Count;
        if (!m_goBtnConfirm.Active) slots[result.day - 1].PlayStamp(OnFinishedAnimMarkup);
    }

    /// <summary>For previews: the calendar.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new(JsonUtils.GetNode(data, "attendanceInfo")), null, null, null);

    void OnFinishedAnimMarkup()
    {
        if (m_pResult.reward is { } reward) CommonRecvRewardPopup.create("ATTENDANCE", m_pTeam, m_pRoster, reward, Node, () => Leave().Forget(this), 1, true);
        else m_goBtnConfirm.Active = true;
    }

    // Who has taken his gift needn't close the calendar as well.
    async Task Leave()
    {
        m_goBtnConfirm.Active = true;
        await Seconds(Look);
        onOkBtnClick();
    }

    void onOkBtnClick()
    {
        if (!m_goBtnConfirm.Active) return;
        StopRoutines();
        Hide();
        m_selector?.Invoke();
    }

    public override void onBackBtnClick() => onOkBtnClick();
}

/// <summary>A day of the calendar.</summary>
public sealed class DailyBonusPopupSlot : Component
{
    const int Week = 7;

    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbDay = null!;
    [Node] KivSwitch m_switchIsFx = null!;
    [Node] Node m_objPrevDay = null!, m_goMarkBox = null!, m_goLastCheck = null!;
    Action? stamped;

    /// <summary>On a new day the last gift is yesterday's, and the next one waits.</summary>
    public void SetInfo(int day, AttendanceResult result, bool isNewDay = false)
    {
        int today = isNewDay ? result.day + 1 : result.day;
        m_lbDay.Text = $"{day}";
        if (result.rewardImgPaths.TryGetValue(day, out var gift))
        {
            KivUtils.SetTexture(gift.Path, m_texItem);
            TooltipToggle.Name(m_texItem.Node, Path.GetFileNameWithoutExtension(gift.Path), gift.Amount);
        }
        m_switchIsFx.SetCase(day % Week == 0 ? "common" : "none");
        (m_objPrevDay.Active, m_goMarkBox.Active, m_goLastCheck.Active) = (day < today, day == today, day <= result.day);
    }

    public void PlayStamp(Action stamped)
    {
        this.stamped = stamped;
        Node.Get<ClipPlayer>()!.Play("todayMarkup");
    }

    [FromClip] void EndAnimMarkup() => stamped?.Invoke();
}
