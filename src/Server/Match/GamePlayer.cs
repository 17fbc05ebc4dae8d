namespace Server;

/// <summary>A player in one game: what he can do today, and what he has done.</summary>
public sealed class GamePlayer
{
    const int RestedBelow = 60;

    public GamePlayer(Card card, OwnCard own, TeamBonus? team = null, int deckBonus = 0)
    {
        (Card, Own, TeamAdds) = (card, own, deckBonus + Growth.Overall(card, own, team) - Growth.Overall(card, own));
        int growth = Growth.UpgradeStat(card, own) + deckBonus + Mood(own.Feeling) - Math.Max(0, own.Tiredness - RestedBelow) / 5;
        Growth.Ratings(card, own, team, Ratings);
        for (int i = 0; i < 5; i++) Ratings[i] += growth;
        if (own.Injury > 0) for (int i = 0; i < 5; i++) Ratings[i] = (int)(Ratings[i] * .8f);
    }

    public Card Card { get; }
    public OwnCard Own { get; }
    public int Id => Card.Id;
    /// <summary>What deck, equipment and the game's bonus add to his overall.</summary>
    public int TeamAdds { get; }
    /// <summary>What his condition did to his overall when the game began.</summary>
    public int Condition { get; internal init; }
    /// <summary>What he is worth today, as his card shows.</summary>
    public int Overall => Growth.Overall(Card, Own) + TeamAdds + Condition;
    /// <summary>In the order of the printed card's.</summary>
    public int[] Ratings { get; } = new int[5];
    /// <summary>The skills that he plays with, those that work at this moment, and what they add to his ratings.</summary>
    public SkillInfo[] Skills { get; internal set; } = [];
    internal List<SkillInfo> Working { get; } = [];
    readonly int[] help = new int[5];
    public GameLine Line { get; } = new();
    /// <summary>Points that a pitcher has more or less on this day.</summary>
    public double Form { get; internal set; }

    public int Contact => Ratings[0] + help[0];
    public int Power => Ratings[1] + help[1];
    public int Eye => Ratings[2] + help[2];
    public int Speed => Ratings[3] + help[3];
    public int Movement => Ratings[0] + help[0];
    public int Control => Ratings[1] + help[1];
    public int Ground => Ratings[2] + help[2];
    public int Nerve => Ratings[3] + help[3];
    public int Stamina => Ratings[4] + help[4];

    /// <summary>How he defends at a place; far worse where he has never played.</summary>
    public int Defence(Position place)
    {
        int printed = Card.Defence[(int)place];
        return (printed == 0 ? 15 : printed) + Ratings[4] + help[4] - Card.Ratings[4];
    }

    internal void Use(IEnumerable<SkillInfo> skills)
    {
        Working.Clear();
        Array.Clear(help);
        foreach (var skill in skills)
        {
            Working.Add(skill);
            foreach (int rating in skill.Ratings) help[rating] += skill.Bonus;
        }
    }

    static int Mood(string feeling) => feeling switch { "G2" => 3, "G1" => 1, "B1" => -1, "B2" => -3, "B3" => -5, _ => 0 };
}
