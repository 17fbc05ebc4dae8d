namespace Game;

/// <summary>Which layers of a card a rating includes.</summary>
public enum StatType
{
    /// <summary>Everything, also equipment and condition.</summary>
    STAT_TYPE_NORMAL,
    /// <summary>What the card has grown by itself.</summary>
    STAT_TYPE_NATIVE,
    STAT_TYPE_DECK, STAT_TYPE_PURE, STAT_TYPE_LADDER_A_CLASS_LIMIT, STAT_TYPE_ARENA,
    /// <summary>The printed card.</summary>
    STAT_TYPE_STANDARD
}
