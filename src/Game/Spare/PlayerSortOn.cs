namespace Game;

/// <summary>The strongest card first, of equals the rarer kind; or the other way round.</summary>
public sealed class PlayerSortOn : IComparer<Player>
{
    public bool desc;

    public int Compare(Player? a, Player? b)
    {
        int order = b!.GetOverall(StatType.STAT_TYPE_NATIVE).CompareTo(a!.GetOverall(StatType.STAT_TYPE_NATIVE));
        if (order == 0) order = b.GetPriority().CompareTo(a.GetPriority());
        return desc ? -order : order;
    }
}
