namespace Server;

/// <summary>What albums pay, and how wishes come true.</summary>
sealed class AlbumTable
{
    public Rule Pages = new(), AllStarPages = new(), Badge = new();
    /// <summary>How a club's badge is won, and what is said of badges that only the shop has.</summary>
    public LocalText BadgeText, BadgeSoldText;
    /// <summary>Where a badge that was won waits, by what has brought it.</summary>
    public Dictionary<string, LocalText> BadgeWaits = [];
    /// <summary>The most wishes a club may have, and how often one of them comes out of a pack that holds it.</summary>
    public int Wishes, WishPercent;
    /// <summary>Gifts for so many different cards.</summary>
    public Rule[] Total = [];
    public LocalText TotalTitle, TotalText;
    /// <summary>What season cards are remembered for, by the best of their ratings.</summary>
    public LocalText[] FielderThemes = [], PitcherThemes = [];

    public sealed class Rule
    {
        public int Cards;
        public Good[] Goods = [];
    }
}
