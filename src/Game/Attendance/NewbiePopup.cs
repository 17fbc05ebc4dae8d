namespace Game;

/// <summary>A newcomer's days in the older form: today's gets its mark, then its gift is there.</summary>
public sealed class NewbiePopup : UIPopup
{
    [Node] Node m_btnOK = null!;
    [Node] List<NewbiePopupSlot> m_listSlots = [];
    [Node] NewbieRewardPopup m_newbieRewardPopup = null!;
    Action? m_selector;

    public static void create(AttendanceSeries result, Team? team, TeamRoster? roster, Action? selector, bool isAccumulate) => Open<NewbiePopup>("newbiePopup", isAccumulate).SetInfo(result, team, roster, selector);

    void SetInfo(AttendanceSeries result, Team? team, TeamRoster? roster, Action? selector)
    {
        m_selector = selector;
        m_newbieRewardPopup.Node.Active = false;
        if (result.reward is { } reward) m_newbieRewardPopup.SetInfo(reward, team, roster, result.rewardImgPath, ShowOk, result.days.Find(d => d.day == result.day)?.Text.Replace("\n", " + ") ?? "");
        NewbiePopupSlot.Fill(m_listSlots, result);
        var today = result.reward is null ? null : m_listSlots.Zip(result.days).FirstOrDefault(s => s.Second.day == result.day).First;
        m_btnOK.Active = today == null;                 // nothing to present
        if (today != null) today.PlayMark(result.day, OnFinishedAnimMarkup);
    }

    /// <summary>For previews: the attendance.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new(JsonUtils.GetNode(data, "result")), null, null, null);

    void OnFinishedAnimMarkup()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOGIN_REWARD);
        m_newbieRewardPopup.Show("getReward_newbieLogin");
    }

    void ShowOk()
    {
        m_newbieRewardPopup.Node.Active = false;
        m_btnOK.Active = true;
    }

    void OnClickOK()
    {
        Hide();
        m_selector?.Invoke();
    }

    public override void onBackBtnClick()
    {
        if (m_btnOK.Active) OnClickOK();
        else m_newbieRewardPopup.OnClickConfirm();
    }
}

/// <summary>A day with its picture and what it gives.</summary>
public sealed class NewbiePopupSlot : Component
{
    [Node] KivSwitch m_switchLogin = null!;
    [Node] Label m_lbItemName = null!;
    [Node] TextureWidget m_texItemIcon = null!;
    Action? marked;

    /// <summary>The calendar shows today's like those before it, a popup marks it first.</summary>
    public static void Fill(List<NewbiePopupSlot> slots, AttendanceSeries series)
    {
        foreach (var (i, slot) in slots.Index())
        {
            slot.Node.Active = i < series.days.Count;
            if (slot.Node.Active) slot.SetInfo(series.days[i], series.day);
        }
    }

    void SetInfo(AttendanceDay day, int today)
    {
        if (day.first.ImgPath != "") KivUtils.SetTexture(day.first.ImgPath, m_texItemIcon);
        m_lbItemName.Text = day.Text;
        m_switchLogin.SetCase(day.day <= today ? "past" : "future");
    }

    public void PlayMark(int day, Action marked)
    {
        this.marked = marked;
        m_switchLogin.SetCase("today");
        Node.Get<ClipPlayer>()!.Play($"markUp_day{day}");
    }

    [FromClip] void OnFinishedAnimMarkup() => marked?.Invoke();
}
