namespace Game;

/// <summary>How often in a row, in the highest league: now, and the most so far. Clubs that never were there have none.</summary>
public sealed class TeamInfoChampionLeagueCount : Component
{
    [Node] KivSwitch m_switchIsChampion = null!;
    [Node] Label m_lbCount = null!, m_lbMaxCount = null!;

    public void SetInfo(bool wasThere, int count, int maxCount)
    {
        m_switchIsChampion.SetCase(wasThere ? "yes" : "no");
        m_lbCount.Text = count.ToString();
        m_lbMaxCount.Fill(maxCount);
    }
}
