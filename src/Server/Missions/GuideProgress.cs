namespace Server;

/// <summary>How far a club is with the guide missions.</summary>
public sealed class GuideProgress
{
    public int Day, LastDay;
    /// <summary>Rewards taken, as step and number.</summary>
    public List<string> Received = [];
}
