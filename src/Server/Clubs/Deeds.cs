namespace Server;

/// <summary>How often a club did what achievements count, and which of their rewards it took.</summary>
public sealed class Deeds
{
    public Dictionary<string, int> Counts = [];
    /// <summary>Levels received, by the achievement's id.</summary>
    public Dictionary<int, int> Received = [];
    /// <summary>Levels that an answer has told of, by the achievement's id.</summary>
    public Dictionary<int, int> Told = [];
    /// <summary>When the latest of them was taken, and each badge won.</summary>
    public Dictionary<int, long> Last = [];
    public Dictionary<string, long> BadgesWon = [];
}
