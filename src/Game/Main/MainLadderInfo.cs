namespace Game;

/// <summary>How the club stands on the ladder.</summary>
public sealed class MainLadderInfo(JsonNode? data)
{
    public readonly int rank = data.GetOrDefault("rank", 0), point = data.GetOrDefault("point", 0);
    /// <summary>Somebody has attacked; a beginner is protected; a reward waits; a game was left before its end.</summary>
    public readonly bool existNoti = data.GetOrDefault("existNoti", false), protect = data.GetOrDefault("protect", false), isExistReward = data.GetOrDefault("existReward", false),
        isGameWaiting = data.GetOrDefault("gameWaits", false);
}
