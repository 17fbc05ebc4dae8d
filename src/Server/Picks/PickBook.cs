namespace Server;

/// <summary>A club's points, its open picks, and its season on the two boards.</summary>
public sealed class PickBook
{
    public int Points;
    /// <summary>Right evenings in a row; a wrong one costs half of them.</summary>
    public int Streak;
    public ClubPick? Clubs;
    public StarPick? Stars;
    /// <summary>Paid picks whose results are being told.</summary>
    public ClubPick? ToldClubs;
    public StarPick? ToldStars;
    public int Season;
    /// <summary>By the boards' letters: W for clubs, P for players.</summary>
    public Dictionary<string, PickScore> Scores = [];
    /// <summary>The best percent that the club was among in the last season, until it takes the reward.</summary>
    public Dictionary<string, int> Rewards = [];
    /// <summary>The season and the place which those are for.</summary>
    public Dictionary<string, PickPlace> Places = [];
    public Dictionary<int, int> Bought = [];
}

/// <summary>Where a club stood when a season was over.</summary>
public sealed record PickPlace(int Season, int Rank);

/// <summary>Who wins: clubs by the numbers of their games.</summary>
public sealed class ClubPick
{
    public int Day;
    public Dictionary<int, string> Teams = [];
    /// <summary>The streak before it was paid.</summary>
    public int? PaidAt;
}

/// <summary>What four players of one club will do.</summary>
public sealed class StarPick
{
    public int Day, Game;
    public string Team = "";
    public List<Star> Slots = [];
    public bool IsPaid;
}

public sealed record Star(int Person, string Record);

/// <summary>Right picks of all, and the best: the longest streak, or the most points in an evening.</summary>
public sealed class PickScore
{
    public int Right, All, Best, Now;
    /// <summary>The evening that was added last, and the score without it; only for the club's own.</summary>
    public int Evening;
    public PickScore? Before;

    public int Ratio => All == 0 ? 0 : 100 * Right / All;

    public void Add(int right, int all, int now)
    {
        (Right, All, Now) = (Right + right, All + all, now);
        Best = Math.Max(Best, now);
    }

    /// <summary>Of a streak from before the season only this season's right picks count.</summary>
    public void AddStreak(int right, int all, int streak)
    {
        Add(right, all, Math.Min(streak, Right + right));
        Now = streak;
    }
}
