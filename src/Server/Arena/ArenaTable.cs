namespace Server;

/// <summary>When arenas are open, what they ask of a line-up, and what their rounds bring.</summary>
sealed class ArenaTable
{
    /// <summary>The best overall a club needs, and the hours from one arena to the next.</summary>
    public int Opens, Every;
    public Periods Period = new();
    public Conditions GameCond = new();
    public Round[] Rounds = [];
    public TacticCard[] Cards = [];
    public Good[] CardsGiven = [];
    public Kind[] Kinds = [];

    /// <summary>In seconds, one after the other; rounds open at their own distance.</summary>
    public sealed class Periods
    {
        public int previewPeriod, readyPeriod, playPeriod, finishPeriod, nextRoundPeriod;
    }

    public sealed class Conditions
    {
        public int maxLife, energy, ticket, winCount, loseCount;
    }

    public sealed class Round
    {
        public int RoundNo, Strength;
        public Good Goods;
        public string Picture = "";
    }

    public sealed class TacticCard
    {
        public string arenaCardCode = "", cardBuf = "0";
    }

    /// <summary>An arena's name, and what it asks: at least or at most so many players of a league, a year or a kind.</summary>
    public sealed class Kind
    {
        public string Logo = "", Of = "", PlayerType = "";
        public int Least, Most;
        public LocalText Title;
    }
}
