namespace Server;

/// <summary>Where the club stood at the end of its last weeks, and who won the seasons.</summary>
public sealed class RankBook
{
    public List<RankWeek> Weeks = [], Champions = [];
}

/// <summary>A club's place in the total ranking at the end of a week.</summary>
public sealed class RankWeek
{
    public int Week, Club, Point, Rank, Percent, Tier, Overall;

    /// <summary>Among the best of how many percent a place is.</summary>
    public static int PercentOf(int rank, int count) => (100 * rank + count - 1) / count;
}
