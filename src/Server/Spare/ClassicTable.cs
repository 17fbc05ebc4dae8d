namespace Server;

/// <summary>The classic series, and what is paid for a game more and for better players.</summary>
sealed class ClassicTable
{
    public int GamesPerDay;
    public Good More, Boost;
    /// <summary>What the boost adds to each rating.</summary>
    public int Ratings;
    public Pack[] Series = [];

    public sealed class Pack
    {
        public int PackId;
        public LocalText Name;
        public Stage[] Stages = [];
    }

    /// <summary>How strong the opponent's cards are on average, and what beating it brings.</summary>
    public sealed class Stage
    {
        public int Strength;
        public Good[] Goods = [];
    }
}
