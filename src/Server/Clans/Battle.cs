namespace Server;

/// <summary>A day's battle of two clans: who of them may attack whom, and every game of it.</summary>
public sealed class Battle
{
    /// <summary>The match day, from Monday, 1.</summary>
    public int No;
    public int Other, OtherStadium;
    public LocalText OtherName;
    public bool Over;
    public List<Fighter> Own = [], Others = [];
    public List<Attack> Attacks = [];

    /// <summary>A clan's stars are those that it took from the other side.</summary>
    internal int Stars => Others.Sum(f => f.Stars);
    internal int OtherStars => Own.Sum(f => f.Stars);

    /// <summary>One club in the battle.</summary>
    public sealed class Fighter
    {
        public int Club, AttacksLeft;
        public bool IsMaster, HadReward;
        /// <summary>Whether a player has looked at it, who was promised its reward there.</summary>
        public bool Came;
        public List<Target> Targets = [];
        /// <summary>Its own starters who have attacked today.</summary>
        public List<int> Thrown = [];

        internal int Stars => Targets.Count(t => t.Beaten);
        internal Target? Next => Targets.Find(t => !t.Beaten);
    }

    /// <summary>A pitcher who defends a star.</summary>
    public sealed class Target
    {
        public int Card, Held;
        public bool Beaten;
        /// <summary>The last attacker, with the runs of the defending club and of his.</summary>
        public int Attacker, Runs, Against;
    }

    /// <summary>One game.</summary>
    public sealed class Attack
    {
        public long Time;
        /// <summary>Whether the clan's own side attacked.</summary>
        public bool IsOurs;
        public int Attacker, Starter, Defender, Target, Runs, Against;
        internal bool IsWon => Runs > Against;
    }
}
