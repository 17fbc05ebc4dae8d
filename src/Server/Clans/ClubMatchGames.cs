namespace Server;

/// <summary>A club's matches at the side of its clan, and the one that it plays.</summary>
public sealed class ClubMatchGames
{
    public int Day, Played;
    public Match? Current;
    /// <summary>The last clans that it met.</summary>
    public List<int> Met = [];
    /// <summary>The line-up that it registered.</summary>
    public Lineup? Registered;
    /// <summary>What matches have brought, until the main screen has shown it.</summary>
    public List<Good> Due = [];

    public sealed class Match
    {
        public int Other, Chosen;
        public long Found;
        public List<Side> Own = [], Others = [];
        public List<Game> Games = [];
        public bool Finished;
        /// <summary>Whether the last game doesn't count yet, because nobody has watched it.</summary>
        public bool IsLastOpen;
        /// <summary>Whoever closes the program then has seen how it ended.</summary>
        public bool IsResultShown;
        public int Delta, OtherDelta;
        public List<KeyPlayer> Offer = [];

        internal Side? Next => Others.Find(s => !s.IsBeaten);
    }

    /// <summary>One of the clubs of either side.</summary>
    public sealed class Side
    {
        public int Club;
        public bool IsBeaten;
        /// <summary>Its last opponent, with the runs of the own side's club and of the other's.</summary>
        public int Met, Runs, Against;
    }

    public sealed class Game
    {
        public int Own, Other, Runs, Against;
    }
}
