namespace Game;

/// <summary>A clan in the ranking of all.</summary>
public sealed class ClanMatchLeaderboardSlot : ClanRankSlot
{
    [Node] KivSpriteChanger m_sprChangerRiseFallcon = null!, m_sprChangerStadium = null!;
    [Node] Label m_lbRiseFallcon = null!;
    [Node] KivColorChanger m_colorChangerFallcon = null!;

    public override void SetInfo(CvCRankInfo? info, int myClanId)
    {
        base.SetInfo(info, myClanId);
        if (info is null) return;
        int moved = info.upDownRank;
        m_sprChangerRiseFallcon.SetSprite(moved > 0 ? "up" : moved < 0 ? "down" : null);
        m_lbRiseFallcon.Fill(moved == 0 ? "-" : $"{Math.Abs(moved)}");
        if (moved != 0) m_colorChangerFallcon.SetColor(moved > 0 ? 0 : 1);
        m_sprChangerStadium.SetSprite(info.stadiumId.ToString());
    }

    protected override int RankOf(CvCRankInfo info) => info.rank;
    protected override string PointsOf(CvCRankInfo info) => KivUtils.ConvertComma(info.point);
}
