namespace Server;

/// <summary>The odds of a card's hidden talents, and what it takes to train them.</summary>
sealed class PotentialRules
{
    /// <summary>How often each rating gets so many stages, in percent.</summary>
    public Dictionary<string, double> Open = [], OpenUltimate = [];
    public Dictionary<string, ResetRule> ResetItems = [];
    public string TrainItem = "", ExtendItem = "";
    public Stage[] PotentialStats = [], UltimatePotentialStats = [];

    /// <summary>With a least sum only sets that reach it are drawn.</summary>
    public sealed class ResetRule
    {
        public int LeastSum, LeastSumUltimate;
    }

    public sealed class Stage
    {
        public int StatNo, Price;
        public double Prob;
    }

    public Stage[] StagesOf(Card card) => card.IsUltimate ? UltimatePotentialStats : PotentialStats;

    /// <summary>New stages for the five ratings, each drawn by the odds.</summary>
    public int[] Draw(Luck luck, Card card, string item)
    {
        var odds = (card.IsUltimate ? OpenUltimate : Open).Select(o => (Stages: int.Parse(o.Key), o.Value)).ToArray();
        var rule = ResetItems[item];
        int least = card.IsUltimate ? rule.LeastSumUltimate : rule.LeastSum;
        if (least == 0) return [.. Enumerable.Range(0, 5).Select(_ => luck.Draw(odds, o => o.Value).Stages)];
        // High sums are far too rare to wait for one: draw among them.
        IEnumerable<(int[] Set, double Weight)> sets = [([], 1)];
        for (int i = 0; i < 5; i++) sets = [.. sets.SelectMany(s => odds.Select(o => ((int[])[.. s.Set, o.Stages], s.Weight * o.Value)))];
        return luck.Draw([.. sets.Where(s => s.Set.Sum() >= least)], s => s.Weight).Set;
    }
}
