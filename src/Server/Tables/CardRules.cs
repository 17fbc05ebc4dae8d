namespace Server;

/// <summary>What cards cost and bring while a club has them.</summary>
sealed class CardRules
{
    public ReleaseRule Release = new();
    /// <summary>What a copy too many brings, by the letter of its kind; the others bring points.</summary>
    public Dictionary<string, Good[]> Refund = [];
    public ExperienceRule Experience = new();

    /// <summary>Points for letting a card go: by its cost, and for each level and upgrade.</summary>
    public sealed class ReleaseRule
    {
        public int[] Steps = [];
        public int Lv, Upgrade;
    }

    /// <summary>Experience of a game. Pitchers play seldom, so each of their games counts several times.</summary>
    public sealed class ExperienceRule
    {
        public int Win, Draw, Loss, Best, Starter, Reliever;
    }
}
