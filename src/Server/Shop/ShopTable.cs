namespace Server;

/// <summary>The table of the shop.</summary>
sealed class ShopTable
{
    public Offer[] Items = [];
    /// <summary>What equipment does.</summary>
    public LocalText Worn;
    public RosterRule Roster = new();
    public ZoneRule Zone = new();
    public BannerRow[] Banners = [];

    public sealed class RosterRule
    {
        public int Most;
    }

    public sealed class ZoneRule
    {
        public Good Price;
        /// <summary>Each turn of this number is free.</summary>
        public int DailyLimit, BonusEvery;
        public Prize[] Prizes = [];
    }

    public sealed class Prize
    {
        public Good[] Goods = [];
        public int Weight;
    }

    public sealed class BannerRow
    {
        public LocalText Name;
        public string Link = "", Picture = "", Code = "";
        public int Priority, NpuPriority;
    }
}
