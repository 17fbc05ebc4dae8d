namespace Game;

/// <summary>One of the own club's weeks.</summary>
public sealed class TotalRankingMainSlot : Component
{
    [Node] Label m_lbSeasonNum = null!, m_lbPoint = null!;
    [Node] KivLabelChangerParser m_parserChangerRanking = null!;
    [Node] KivTierChanger _tierChangerTier = null!;

    public void SetInfo(TotalRankBoardteam week)
    {
        m_lbSeasonNum.Fill(week.seasonNo, week.weekNo);
        m_lbPoint.Text = week.point < 1 ? "-" : KivUtils.ConvertComma(week.point);
        if (week.ShownRank is { } rank) m_parserChangerRanking.SetLabel(week.isAbsoluteRank ? 1 : 0, rank); else m_parserChangerRanking.SetLabel("-");
        _tierChangerTier.SetInfo(week.tier);
    }
}
