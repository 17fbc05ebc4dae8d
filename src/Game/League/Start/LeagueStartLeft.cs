namespace Game;

/// <summary>The clubs drawn into the coming league.</summary>
public sealed class LeagueStartLeft : Component
{
    [Node] List<LeagueStartSlot> m_listLeagueStartSlot = [];
    [Node] Node m_goSeriesGrid = null!;
    [Node] KivLabelChangerParser lbChangerParserGrade = null!;

    public void SetInfo(LeagueCreateInfo info, LeagueTeamList teamList)
    {
        lbChangerParserGrade.SetLabel(1);
        m_goSeriesGrid.Active = teamList.teams.Count > 0;
        for (int k = 0; k < m_listLeagueStartSlot.Count; k++)
        {
            m_listLeagueStartSlot[k].Node.Active = k < teamList.teams.Count;
            if (k < teamList.teams.Count) m_listLeagueStartSlot[k].SetInfo(teamList.teams[k], false);
        }
    }

    public void SetStateCreateLeague() => m_goSeriesGrid.Active = false;
}
