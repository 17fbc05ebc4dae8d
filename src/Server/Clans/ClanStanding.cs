namespace Server;

/// <summary>A clan's points in one of its contests, and its place by them.</summary>
public sealed class ClanStanding
{
    public int Point, Wins, Draws, Losses;
    /// <summary>Among all clans, and among those of its stadium.</summary>
    public int Rank, StadiumRank;
    /// <summary>The place before the last match day, and the tier before the present one.</summary>
    public int BeforeRank, BeforeTier;
    public long TierSince;
    /// <summary>Seasons won.</summary>
    public int Titles;
    public List<Season> Past = [];
    internal int LastTitle => Past.Find(s => s.Rank == 1)?.No ?? 0;

    /// <summary>The best place before the last season, as the first ones are forgotten.</summary>
    public int FormerBest;
    /// <summary>The best place that a season has ended with; 0 before the first one has. A lead of one day is none.</summary>
    internal int Best => Past.Select(s => s.Rank).Append(FormerBest).Where(rank => rank > 0).DefaultIfEmpty().Min();

    /// <summary>How a season ended.</summary>
    public sealed class Season
    {
        public int No, Rank, Wins, Draws, Losses, Point, Stadium;
    }
}
