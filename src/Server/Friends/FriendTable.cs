namespace Server;

/// <summary>The rules of friendlies, champion points, invitations and friend leagues.</summary>
sealed class FriendTable
{
    public int FriendlyPerDay;
    public PointRules ChampPoint = new();
    public Invitation[] Invite = [];
    public LeagueRules League = new();

    public sealed class PointRules
    {
        public int Win, Draw, Loss, MaxPoint, BonusMaxPoint;
        public Step[] Rewards = [];
        public Good[] Bonus = [];
    }

    public sealed class Step
    {
        public int Point;
        public Good[] Goods = [];
    }

    public sealed class Invitation
    {
        public int MissionId, Goal;
        public Good[] Goods = [];
    }

    public sealed class LeagueRules
    {
        public int CreateAp, Teams, GamesPerDay, WaitHours;
        /// <summary>How far the overall of the computer clubs lies from the players'.</summary>
        public int ComputerStrength;
        /// <summary>The numbers, from 1, of the limits that each category allows.</summary>
        public Dictionary<string, int[]> OverallOptions = [];
        public Limit[] OverallTypes = [];
        public LeagueType[] Types = [];
    }

    /// <summary>The most that a team may be worth; 0 for any.</summary>
    public sealed class Limit
    {
        public int Most;
    }

    public sealed class LeagueType
    {
        public string TypeCode = "", Category = "";
        public int JoinAp, SponsorAp;
        public int[] Prizes = [];
        public LocalText Name;
    }
}
