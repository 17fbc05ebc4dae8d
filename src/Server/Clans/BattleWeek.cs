namespace Server;

/// <summary>A clan's battles of a week, one a match day.</summary>
public sealed class BattleWeek
{
    public int Week;
    public List<Battle> Battles = [];
    /// <summary>The clans that it met in the week before.</summary>
    public List<int> Before = [];
}
