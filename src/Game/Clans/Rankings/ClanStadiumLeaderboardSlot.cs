namespace Game;

/// <summary>A clan in the ranking of one ballpark; that of the club match also tells its place among all.</summary>
public sealed class ClanStadiumLeaderboardSlot : ClanRankSlot
{
    [Node(Optional = true)] Label? m_lbTotalRanking;

    protected override int RankOf(CvCRankInfo info) => info.stadiumRank;
    protected override string PointsOf(CvCRankInfo info) => $"{info.point}";

    public override void SetInfo(CvCRankInfo? info, int myClanId)
    {
        base.SetInfo(info, myClanId);
        if (info is not null && m_lbTotalRanking != null) m_lbTotalRanking.Fill(KivUtils.ConvertComma(info.rank));
    }
}
