namespace Game;

/// <summary>What the screens of missions, achievements and attendance share: the way from one to the other, and what waits there.</summary>
public abstract class MissionCommonController : CommonLayer
{
    [Node] KivRadio _radioMain = null!;
    [Node] protected KivRadio _radioSub = null!;
    [Node] Node m_goMissionCompleteBadge = null!, m_goAchievementCompleteBadge = null!;
    [Node] Label m_lbMissionCompleteCnt = null!, m_lbAchieveCompleteCnt = null!;

    /// <summary>Of the upper row: "mission", "achievement" or "reward".</summary>
    protected abstract string MainTab { get; }

    protected void ShowWaiting(int missions, int achievements)
    {
        _radioMain.SetToggle(MainTab);
        (m_goMissionCompleteBadge.Active, m_goAchievementCompleteBadge.Active) = (missions > 0, achievements > 0);
        (m_lbMissionCompleteCnt.Text, m_lbAchieveCompleteCnt.Text) = ($"{missions}", $"{achievements}");
        AskAfter(KivUtils.Tomorrow, () => UILobby.Instance.Reopen());           // what waited for yesterday's missions is gone
    }

    void OnClickMission() => Go("mission", open => KivNetAPI.GetMissions(this, open), UILobby.Instance.ProcessMissionTotal);
    void OnClickAchievement() => Go("achievement", open => KivNetAPI.GetMissionAchievement(this, open), UILobby.Instance.ProcessMissionAchievement);
    void OnClickAttendance() => Go("reward", open => KivNetAPI.GetMissionAttendance(this, open), UILobby.Instance.ProcessMissionAttendance);

    // They stand side by side: back leads to the main screen from each.
    void Go(string tab, Action<KivNetAPI.SuccessCallback> ask, KivNetAPI.SuccessCallback open)
    {
        if (tab == MainTab) return;
        KivNetAPI.Watch(() => _radioMain.SetToggle(MainTab), () => ask(data =>
        {
            UILobby.BackToMainOnly();
            open(data);
        }));
    }
}
