namespace Game;

/// <summary>The games of one series, and the two clubs that play it.</summary>
public sealed class PostSeasonGameResult : Component
{
    [Node] List<PostSeasonGameResultSlot> m_listPostSeasonGameResultSlot = [];
    [Node] KivLogoChanger m_logoChangerLeft = null!, m_logoChangerRight = null!;

    public void SetInfo(List<LeagueGame> games)
    {
        for (int j = 0; j < m_listPostSeasonGameResultSlot.Count; j++)
        {
            var slot = m_listPostSeasonGameResultSlot[j];
            slot.Node.Active = j < games.Count || games.Count == 0;
            if (j < games.Count) slot.SetInfo(games[j]); else slot.SetEmpty(j + 1);
        }
    }

    /// <summary>The better club stands on the right, as in its games.</summary>
    public void SetClubs(LeagueTeam? left, LeagueTeam? right)
    {
        m_logoChangerLeft.SetInfo(left?.badgeCode);
        m_logoChangerRight.SetInfo(right?.badgeCode);
    }
}
