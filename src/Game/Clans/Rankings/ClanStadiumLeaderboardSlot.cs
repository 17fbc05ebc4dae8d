namespace Game;

/// <summary>A clan in the ranking of one ballpark.</summary>
public sealed class ClanStadiumLeaderboardSlot : ClanRankSlot
{
    protected override int RankOf(CvCRankInfo info) => info.stadiumRank;
}
