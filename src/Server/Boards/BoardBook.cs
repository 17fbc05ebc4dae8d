namespace Server;

/// <summary>What the notices last told the club by themselves.</summary>
public sealed class BoardBook
{
    /// <summary>The best metal of its leagues, from 1; 0 before the first time.</summary>
    public int Metal;
}
