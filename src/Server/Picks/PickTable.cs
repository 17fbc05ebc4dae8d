namespace Server;

/// <summary>The daily pick: when its games are, what right picks are worth, and what points buy.</summary>
sealed class PickTable
{
    public Times Day = new();
    public int Games, DefaultLp, Failure;
    /// <summary>What so many right clubs at once are worth, in defaults, and how often so many right players count.</summary>
    public int[] LpMultiflyTable = [], SlotMultiplier = [];
    /// <summary>What a player's deed is worth, from the likeliest to the least likely.</summary>
    public Dictionary<string, int[]> RecordValue = [];
    public Bonus BonusDay = new();
    public Offer[] Shop = [];
    public Reward[] RankRewards = [];

    public static PickTable Of(Club club) => club.Tables.Read<PickTable>("daily-pick");

    /// <summary>In hours of a day that may itself be shorter: its length, when the first game begins, how far the others follow, how long each lasts, and how long the counting takes.</summary>
    public sealed class Times
    {
        public double Hours = 24, First, Apart, Lasts, Counting;

        long Length => (long)(Hours * ServerClock.OneHour);
        long At(int day, double hour) => day * Length + (long)(hour / 24 * Length) + ServerClock.Start(0);

        public long Start(int day) => At(day, 0);
        public int Of(long time) => (int)((time - ServerClock.Start(0)) / Length);
        public long GameAt(int day, int game) => At(day, First + game * Apart);
        public long EndOf(int day, int game) => At(day, First + game * Apart + Lasts);
        public long ResultAt(int day, int games) => At(day, First + (games - 1) * Apart + Lasts + Counting);
    }

    public sealed class Bonus
    {
        public int Weekday, Ratio = 100;
    }

    public sealed class Offer
    {
        public int LiveShopItemId, Lp, SeasonLimit;
        public Good Goods;
    }

    public sealed class Reward
    {
        public int Percent;
        public Good[] Goods = [];
    }
}
