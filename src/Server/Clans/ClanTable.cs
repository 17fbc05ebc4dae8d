namespace Server;

/// <summary>The rules of the clans: prices, limits, points and rewards.</summary>
sealed class ClanTable
{
    public Good[] Create = [], FirstJoin = [];
    public int NameCash, StadiumCash, RejoinHours;
    /// <summary>The least and the most characters.</summary>
    public int[] NameLength = [], GreetingLength = [];
    public Limits Most = new();
    public Tier[] Tiers = [];
    public ActivityRules Activity = new();
    public BattleRules Cvc = new();
    public MatchRules ClanMatch = new();
    public ShopRules Shop = new();

    public sealed class Limits
    {
        public int Teams, Submasters, Applications;
    }

    /// <summary>From how many points on a clan is in it, and how much stronger than the player's club its opponents are.</summary>
    public sealed class Tier
    {
        [System.Text.Json.Serialization.JsonPropertyName("tier")] public int No;
        public int Point, Strength;
    }

    public sealed class Stage
    {
        public int Lv, Point;
        public Good[] Goods = [];
    }

    public sealed class Place
    {
        /// <summary>The last place that gets this.</summary>
        public int Rank;
        public Good[] Goods = [];
    }

    public sealed class ActivityRules
    {
        /// <summary>For each thing that a member did.</summary>
        public Dictionary<string, int> Points = [];
        public int[] ComputerMemberPerDay = [];
        public Stage[] Stages = [];
    }

    public sealed class BattleRules
    {
        public int[] MatchDays = [];
        public int Attacks, AtkRewardGoal;
        public Points Point = new();
        public Good[] Win = [], Loss = [], AtkReward = [];
        public Place[] WeekRewards = [], SeasonRewards = [];
    }

    public sealed class MatchRules
    {
        public int PerDay, Teams;
        public Points Point = new();
        public Good[] Win = [], Loss = [];
        public Stage[] PointRewards = [];
        public Place[] SeasonRewards = [];
        /// <summary>For the members of the best clans of a season.</summary>
        public string Badge = "";
        public int BadgeRank;
    }

    public sealed class Points
    {
        public int Win, Draw, Loss;
    }

    public sealed class ShopRules
    {
        public int MaxCp;
        public Item[] Items = [];
        public Player[] Players = [];
    }

    public sealed class Item
    {
        public string ItemAttrCode = "";
        public int Cnt, Cp, Ap, Limit;
    }

    public sealed class Player
    {
        public int SlotNo, Least, Cp;
        /// <summary>The stage of activity that opens it; 0 for none.</summary>
        public int Cond;
        public Dictionary<string, double> Odds = [];
    }
}
