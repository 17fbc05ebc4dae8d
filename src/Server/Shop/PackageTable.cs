namespace Server;

/// <summary>The table of the packages, and of how much a club may buy for money.</summary>
sealed class PackageTable
{
    public RationRule Ration = new();
    /// <summary>What the letter with a daily payment says.</summary>
    public LocalText Day;
    /// <summary>Cash on top of the first purchase ever, TEAM_FIRST, and of the first in a month, FIRST.</summary>
    public Dictionary<string, int> FirstBonus = [];
    public Product[] Packages = [];
    /// <summary>What screens recommend, by their name.</summary>
    public Dictionary<string, OfferRule> Offers = [];

    public sealed class RationRule
    {
        public int CashPerWeek, PackagesPerWeek;
    }

    public sealed class OfferRule
    {
        public string[] Products = [];
        /// <summary>Days after the founding; hours until the next one; and FIXED, or DAILY for at most one a day.</summary>
        public int FromDay, Hours;
        public string Display = "";
    }
}
