namespace Server;

/// <summary>A club's stored line-ups.</summary>
public sealed class RosterLockers
{
    public List<RosterLocker> All = [];
    /// <summary>Who plays in the latest proposal.</summary>
    public List<int> Proposed = [];
}

/// <summary>One of them; empty without a content, which has no cards of its own.</summary>
public sealed class RosterLocker
{
    public string Note = "";
    public Lineup? Content;
}

/// <summary>How many a club has from the start, and what each further one costs.</summary>
sealed class LockerTable
{
    public int lockers;
    public int[] prices = [];
}
