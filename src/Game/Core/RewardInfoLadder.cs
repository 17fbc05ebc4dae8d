namespace Game;

/// <summary>What a rank earns.</summary>
public sealed class RewardInfoLadder(string rank, string reward)
{
    public readonly string rank = rank, reward = reward;

    /// <summary>"|" parts the lines.</summary>
    public bool IsDoubleLine() => reward.Contains('|');
}
