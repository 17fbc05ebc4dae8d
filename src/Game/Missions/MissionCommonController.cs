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
    }

    void OnClickMission() => Go("mission", () => KivNetAPI.GetMissions(this, UILobby.Instance.ProcessMissionTotal));
    void OnClickAchievement() => Go("achievement", () => KivNetAPI.GetMissionAchievement(this, UILobby.Instance.ProcessMissionAchievement));
    void OnClickAttendance() => Go("reward", () => KivNetAPI.GetMissionAttendance(this, UILobby.Instance.ProcessMissionAttendance));

    // They stand side by side: back leads to the main screen from each.
    void Go(string tab, Action request)
    {
        if (tab == MainTab) return;
        LayerBackHelper.Instance.Clear();
        LayerBackHelper.Instance.Add(LAYER_TYPE.MAIN);
        foreach (var screen in new[] { LAYER_TYPE.MISSION_TOTAL, LAYER_TYPE.MISSION_ACHIEVEMENT, LAYER_TYPE.MISSION_ATTENDANCE }) StackContext2.Instance.DelParam(screen);
        request();
    }
}
