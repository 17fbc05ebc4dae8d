namespace Game;

/// <summary>The tournaments of the next days.</summary>
public sealed class PopupTournamentCalendar : UIPopup
{
    [Node] TournamentCalendarSlot m_goSlot = null!;
    readonly List<TournamentCalendarSlot> slots = [];

    public static void create(JsonNode data, bool isAccumulate) => Open<PopupTournamentCalendar>("tournamentCalendarPopup", isAccumulate).SetInfo(data);

    public void SetInfo(JsonNode data) => Rows.Fill(slots, m_goSlot, JsonUtils.GetList(data, s => new TmScheduleSlot(s)), (slot, info) => slot.SetInfo(info));

    public override void onBackBtnClick() => OnClickYes();
}

/// <summary>A coming tournament: for whom it is, what it pays, and when it begins.</summary>
public sealed class TournamentCalendarSlot : Component
{
    [Node] Label m_lbNo = null!, m_lbCondition = null!, m_lbTeamCondition = null!, m_lbReward = null!;
    [Node] KivRemainTimer m_timer = null!;
    [Node] Node m_goPlaying = null!;

    public void SetInfo(TmScheduleSlot info)
    {
        m_lbNo.Fill(info.no);
        (m_lbCondition.Text, m_lbReward.Text) = (info.condName, info.rewardGrade);
        m_lbTeamCondition.Fill(info.condDescr);
        bool isComing = (long)info.startDate > GameData.Instance.ServerTime;
        ShowPlaying(!isComing);
        if (isComing) m_timer.SetInfo(info.startDate, true, () => ShowPlaying(true));
    }

    void ShowPlaying(bool isPlaying) => (m_timer.Node.Active, m_goPlaying.Active) = (!isPlaying, isPlaying);
}
