namespace Server;

/// <summary>A club's own season on the ladder: from joining until its reward is taken.</summary>
public sealed class LadderSeason
{
    /// <summary>0 before the first one, and after a reward.</summary>
    public int Week;
    public string Code = "";
    public long Joined;
    /// <summary>The most points of the season, and the reward steps taken.</summary>
    public int Best;
    public List<int> Taken = [];
    public List<LadderLog> Attacks = [], Defences = [];
    /// <summary>Points at the end of each day.</summary>
    public Dictionary<int, int> Days = [];
    /// <summary>Now, before the last change, and as the club last saw it.</summary>
    public int Tier, TierBefore, TierSeen;
    /// <summary>Points to begin the next season with.</summary>
    public int Carried;
    /// <summary>Attacks on the club that it hasn't looked at.</summary>
    public int Unseen;
    /// <summary>Set when the season is over.</summary>
    public LadderResult? Result;
    public LadderMatch? Match;
    /// <summary>The season's end took a game that was asked for, and the club hasn't heard of it.</summary>
    public bool IsGameOff;

    /// <summary>The program ended while the last game was shown.</summary>
    public bool IsCutOff;
    /// <summary>The points for the last game.</summary>
    public int Pay;
    /// <summary>Points that nobody has seen the game for yet: they would tell its end.</summary>
    public int UnseenPay => IsCutOff ? Pay : 0;

    /// <summary>How many games of each side it remembers.</summary>
    internal const int Logged = 20;
}

/// <summary>What the club's players have done in the games that it looked for, by card. A new season begins anew.</summary>
public sealed class LadderLines
{
    public Dictionary<int, GameLine> Players = [];
    /// <summary>The same before the last game.</summary>
    public Dictionary<int, GameLine>? Before;

    /// <summary>Without a game that is still to be shown.</summary>
    public static Dictionary<int, GameLine> Told(Club club) =>
        club.Part<LadderLines>() is var lines && club.Part<LadderSeason>().IsCutOff && lines.Before is { } before ? before : lines.Players;
}

/// <summary>How the season ended, and who stood above.</summary>
public sealed class LadderResult
{
    public int Rank;
    public double Percent;
    public LadderClub Own = new();
    public List<LadderClub> Top = [];
}

/// <summary>A game of the ladder as the club remembers it.</summary>
public sealed record LadderLog(long Time, int Other, int Own, int Others, int Point);

/// <summary>A game that was asked for: an opponent is found at once, but shown after a while.</summary>
public sealed class LadderMatch
{
    public int Other;
    public long Found, Until;
    public List<KeyPlayer> Offer = [];
}

/// <summary>The team that defends the club's points while it is away.</summary>
public sealed class LadderDefence
{
    /// <summary>The one that was submitted.</summary>
    public Lineup? Team;
    /// <summary>Which of its starters pitches next.</summary>
    public int Next;
}
