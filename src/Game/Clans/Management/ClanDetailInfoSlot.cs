namespace Game;

/// <summary>A past season.</summary>
public sealed class ClanDetailInfoSlot : Component
{
    [Node] KivSpriteChanger m_sprChangerStadium = null!;
    [Node] Label m_lbSeason = null!, m_lbRanking = null!, m_lbRecord = null!, m_lbPoint = null!;

    public void SetInfo(cvcHistory season)
    {
        m_sprChangerStadium.SetSprite(season.stadiumId.ToString());
        m_lbSeason.Fill(season.year, season.no);
        m_lbRanking.Fill(season.rank);
        m_lbRecord.Fill(season.winCnt, season.drawCnt, season.loseCnt);
        m_lbPoint.Fill(KivUtils.ConvertComma(season.point));
    }
}
