namespace Server;

/// <summary>How scouting reports are drawn and what contracts cost.</summary>
sealed class ReportTable
{
    public int Hours, Places;
    public Good[] Extend = [];
    /// <summary>By the ticket that asks for the list.</summary>
    public Dictionary<string, ListRule> Lists = [];
    /// <summary>Points by the letter of the card, for each step of its cost.</summary>
    public Dictionary<string, int[]> Contract = [];
    public SpecialRule Special = new();

    public sealed class ListRule
    {
        public Dictionary<string, double> Odds = [], PerGrade = [];
        public int Least;

        /// <summary>The higher a club plays, the better its scouts look.</summary>
        public CardDraw For(int grade) => new()
        {
            least = Least, odds = Odds.ToDictionary(o => o.Key, o => Math.Max(0, o.Value + PerGrade.GetValueOrDefault(o.Key) * (grade - LeagueGrades.Lowest))),
        };
    }

    public sealed class SpecialRule
    {
        public int BaseCash, OptCostAddCash, OptLeagueMultiple, Places, ContractRatio;
        public FreeTickets Free = new();
        public Dictionary<string, double> Odds = [];
        public MileageLevel[] Mileage = [];
    }

    public sealed class FreeTickets
    {
        public int Most, Hours;
    }

    public int Price(Card card) => (Contract.GetValueOrDefault($"{card.Letter}") ?? Contract["M"])[card.Cost - 1];
}
