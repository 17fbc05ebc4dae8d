namespace Game;

/// <summary>Announces the achievements that were just completed, one after the other, and closes itself.</summary>
public sealed class CompleteAchvPopup : UIPopup
{
    public delegate void Callback();

    [Node] KivSwitch m_switchType = null!;
    [Node] Label m_lbAp_Title = null!, m_lbAp_Descr = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] ClipPlayer m_animAp = null!;
    List<CompleteAchv> m_listAchvs = [];
    Callback? selector;
    int m_index;

    /// <summary>The list must not be empty.</summary>
    public static void create(List<CompleteAchv> achievements, Callback? end, bool isAccumulate)
    {
        var popup = Open<CompleteAchvPopup>("completeAchvPopup", isAccumulate);
        (popup.m_listAchvs, popup.selector) = ([.. achievements], end);
        popup.Show();
    }

    /// <summary>Announces them and then goes on, or goes on at once when there are none.</summary>
    public static void Announce(List<CompleteAchv> achievements, Callback? end)
    {
        if (achievements.Count > 0) create(achievements, end, false);
        else end?.Invoke();
    }

    public void SetInfo(JsonNode data)
    {
        m_listAchvs = CompleteAchv.Of(data);
        if (m_listAchvs.Count > 0) Show();
    }

    void Show()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_MISSION);
        var achievement = m_listAchvs[m_index];
        m_lbAp_Title.Text = $"{achievement.title} ({achievement.lv}/{achievement.maxLv})";
        m_lbAp_Descr.Text = achievement.descr;
        m_logoChangerBadge.SetInfo(achievement.badgeCode);
        m_switchType.SetCase("ap");
        m_animAp.Reset();
        m_animAp.Play();
    }

    /// <summary>One has been seen.</summary>
    public void OnFinished()
    {
        if (++m_index < m_listAchvs.Count)
        {
            Show();
            return;
        }
        Hide();
        selector?.Invoke();
    }

    // Each is seen to its end.
    public override void onBackBtnClick() { }
}
