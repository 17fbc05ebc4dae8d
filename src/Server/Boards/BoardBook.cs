namespace Server;

/// <summary>What the notices last told the club by themselves.</summary>
public sealed class BoardBook
{
    /// <summary>0 before the first time.</summary>
    public int Grade;
}
