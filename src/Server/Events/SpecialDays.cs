namespace Server;

/// <summary>The calendar of special days: what costs less today, comes sooner or brings more.</summary>
static class SpecialDays
{
    // The features, as the table names them.
    public const string Resets = "RESETS", Upgrades = "UPGRADES", Skills = "SKILLS", TeamSkills = "TEAM_SKILLS";
    public const string Packs = "PACKS", LivePacks = "LIVE_PACKS", SpecialReports = "SPECIAL_REPORTS", Reports = "REPORTS", Auctions = "AUCTIONS", Monsters = "MONSTERS", NewPacks = "NEW_PACKS", HotPacks = "HOT_PACKS";
    public const string Shop = "SHOP", Extras = "EXTRAS", Offers = "OFFERS", CashBonus = "CASH_BONUS", MileageBonus = "MILEAGE_BONUS", NewBadges = "NEW_BADGES";
    const long grace = 60_000;                  // for who saw a price just before midnight

    sealed class Table
    {
        public SpecialDay[] Days = [];
    }

    static SpecialDay[] Days(Club club) => club.Tables.Read<Table>("special-days").Days;
    static SpecialDay? Find(Club club, string feature, string good, long time) => Array.Find(Days(club), d => d.Feature == feature && d.Concerns(good) && d.At(time) is not null);

    /// <summary>Whether a feature has its day; for one of its goods, where the table names some.</summary>
    public static bool IsOn(Club club, string feature, string good = "") => Find(club, feature, good, club.Now) is not null;

    /// <summary>By how many percent something is cheaper, sooner or more than on other days.</summary>
    public static int Percent(Club club, string feature, string good = "") => Find(club, feature, good, club.Now)?.Percent ?? 0;

    /// <summary>When the day is over; 0 on others.</summary>
    public static long End(Club club, string feature, string good = "") => Find(club, feature, good, club.Now)?.At(club.Now)?.Until ?? 0;

    /// <summary>The same for what was shown just before, where a request doesn't tell it.</summary>
    public static int PercentSeen(Club club, string feature) => (Find(club, feature, "", club.Now) ?? Find(club, feature, "", club.Now - grace))?.Percent ?? 0;

    /// <summary>A reduced price, rounded down as the client shows it.</summary>
    public static int Less(int price, int percent) => (100 - percent) * price / 100;
    public static Good Less(Good price, int percent) => new(price.Code, Less(price.Count, percent));

    /// <summary>Whether the shop has something today that it sells on some days only.</summary>
    public static bool IsSold(Club club, string good) => IsOn(club, Offers, good) || !Array.Exists(Days(club), d => d.Feature == Offers && d.Concerns(good));

    /// <summary>A sale as the roster's screens know it, or none.</summary>
    public static object? Sale(Club club, string feature) => IsOn(club, feature) ? new { ratio = Percent(club, feature), eventEndDate = End(club, feature) } : null;
}
