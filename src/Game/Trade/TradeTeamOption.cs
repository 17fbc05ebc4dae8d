namespace Game;

/// <summary>The teams that a trade's new card may come from.</summary>
public sealed class TradeTeamOption
{
    public readonly List<string> selectTeamOptions = [];

    public string GetSelectTeamCodes() => string.Join(", ", selectTeamOptions);
}
