namespace Server;

/// <summary>The table of the shop.</summary>
sealed class ShopTable
{
    public Offer[] Items = [];
    /// <summary>What equipment does.</summary>
    public LocalText Worn;
    /// <summary>For badges that an achievement gives as well.</summary>
    public LocalText BadgeWay;
    public Dictionary<string, LocalText> Ratings = [];
    /// <summary>Players see how much of their cash was given and how much bought; the bar above the screens then has no way to points.</summary>
    public bool CashDetail;
    public ZoneRule Zone = new();
    public BannerRow[] Banners = [];

    public sealed class ZoneRule
    {
        public Good Price;
        /// <summary>Each turn of this number is free.</summary>
        public int DailyLimit, EventLimit, BonusEvery;
        public Prize[] Prizes = [];
    }

    public sealed class Prize
    {
        public Good[] Goods = [];
        /// <summary>The code whose picture stands for it, if not that of what it gives.</summary>
        public string Picture = "";
        public int Weight;
    }

    public sealed class BannerRow
    {
        public LocalText Name;
        public string Link = "", Picture = "", Code = "";
        public int Priority, NpuPriority;
    }
}
