namespace Server;

/// <summary>How often a club did what achievements count, and which of their rewards it took.</summary>
public sealed class Deeds
{
    public Dictionary<string, int> Counts = [];
    /// <summary>Levels received, by the achievement's id.</summary>
    public Dictionary<int, int> Received = [];
}
