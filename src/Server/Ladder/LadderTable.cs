namespace Server;

/// <summary>The rules of the ladder: who may climb it, what a game moves and what a season pays.</summary>
sealed class LadderTable
{
    const int placesPerStep = 3;

    public int Start, KeepPercent, Ticket, ProtectPoint, TacticSeconds, Clubs, GamesPerDay;
    public int[] MatchingSeconds = [];
    public Group[] Groups = [];
    public TierRow[] Tiers = [];
    public GameRule Game = new();
    public DefenceRule Defence = new();
    public PointRow[] PointRewards = [];
    public SeasonRow[] SeasonRewards = [];
    public LocalText RankText, RestText;

    public Group Of(string code) => Array.Find(Groups, g => g.ladderGroupCode == code) ?? throw new Refusal("INVALID_REQUEST");

    /// <summary>The place among the tiers that points have reached.</summary>
    public int PlaceOf(int point) => Math.Max(0, Array.FindLastIndex(Tiers, t => t.Point <= point));
    public int TierOf(int point) => Tiers[PlaceOf(point)].Tier;

    /// <summary>What a game moves for the one who looked for it: less to win and more to lose, the higher one stands.</summary>
    public int PointsOf(int point, int result)
    {
        var (rule, step) = (Game.Point, PlaceOf(point) / placesPerStep * Game.Point.PerTier);
        return result > 0 ? Math.Max(rule.Least, rule.Win - step) : result < 0 ? rule.Loss - step : rule.Draw;
    }

    public int DefencePointsOf(int result) => result > 0 ? Defence.Win : result < 0 ? Defence.Loss : 0;

    /// <summary>What the next season begins with.</summary>
    public int Carry(int point) => Start + Math.Max(0, point - Start) * KeepPercent / 100;

    /// <summary>What a place pays; the better classes pay more.</summary>
    public IEnumerable<Good> Rewards(Group group, double percent) =>
        (Array.Find(SeasonRewards, r => percent <= r.Percent) ?? SeasonRewards[^1]).Goods.Select(g => g with { Count = Math.Max(1, g.Count * group.Scale / 100) });

    public sealed class Group
    {
        public string ladderGroupCode = "";
        /// <summary>Of the clubs that nobody runs: what their cards are worth, from the weakest to the strongest.</summary>
        public int[] Strength = [];
        /// <summary>Who may join: the best overall a club ever had, and its weakest first player.</summary>
        public int[] HighOverall = [];
        public int LeastPlayer, Scale;
        public LocalText Condition;
    }

    public sealed class TierRow
    {
        public int Tier, Point;
        /// <summary>What the cards of an opponent are worth there.</summary>
        public double Overall;
    }

    public sealed class GameRule
    {
        public Good[] Win = [], Draw = [], Loss = [];
        public PointRule Point = new();
        public GamePay Pay => new() { Win = Win, Draw = Draw, Loss = Loss };
    }

    public sealed class PointRule
    {
        public int Win, Draw, Loss, PerTier, Least;
    }

    public sealed class DefenceRule
    {
        public int[] GamesPerDay = [];
        public int Win, Loss, ProtectedHours;
    }

    public sealed class PointRow
    {
        public int Point;
        public Good Goods;
    }

    public sealed class SeasonRow
    {
        public double Percent;
        public Good[] Goods = [];
    }
}
