namespace Server;

/// <summary>What the league costs and pays, and how strong its clubs are.</summary>
sealed class LeagueTable
{
    public int Energy, Follow, Spread;
    /// <summary>For whoever gives up one season after the other, from the second on.</summary>
    public int GiveUpAp;
    public Good[] Titles = [];
    public RenewalRule Renewal = new();
    public GradeRow[] Grades = [];

    public GradeRow Of(int grade) => Grades[Math.Clamp(grade, LeagueGrades.Lowest, LeagueGrades.Highest) - LeagueGrades.Lowest];

    /// <summary>Where clubs with cards of this strength play.</summary>
    public int GradeFor(double overall) => LeagueGrades.Lowest + Array.IndexOf(Grades, Grades.MinBy(g => Math.Abs(g.Overall - overall)));

    /// <summary>How often a league may be drawn anew, and for how much cash each time.</summary>
    public sealed class RenewalRule
    {
        public int Most;
        public int[] Cash = [];
        public string Item = "";
    }

    public sealed class GradeRow
    {
        public int Win, Draw, Loss;
        /// <summary>What the cards of its clubs are worth on average.</summary>
        public double Overall;
        /// <summary>Points for each place, from the first.</summary>
        public int[] Place = [];
        public Good[] Finalist = [], Champion = [];
    }
}
