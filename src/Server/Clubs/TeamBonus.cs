namespace Server;

/// <summary>What a club adds to its cards: equipment to all, and its all-star records to those that have an upgraded one.</summary>
public sealed class TeamBonus
{
    // In the order of the ten ratings, by how many upgraded all-star records play.
    static readonly (int Least, int[] Points)[] allStars =
    [
        (14, [2, 2, 2, 2, 2, 2, 2, 2, 2, 2]), (12, [1, 1, 1, 1, 1, 1, 1, 1, 1, 1]), (10, [1, 1, 0, 0, 1, 1, 0, 1, 0, 1]), (1, [1, 0, 0, 0, 1, 1, 0, 0, 0, 1]),
    ];

    readonly int[] equipment, records = new int[10];

    TeamBonus(int[] records) => (equipment, this.records) = (new int[10], records);

    public TeamBonus(Lineup lineup)
    {
        equipment = lineup.Equipment;
        var first = lineup.First.ToHashSet();
        int stars = 0;
        foreach (var own in lineup.Cards)
        {
            if (!first.Contains(own.Id)) continue;
            if (Records.IsUpgradedAllStar(own)) stars++;
            if (own.Award == Records.Gold) GoldAwards++;
            if (own.Award == Records.Silver) SilverAwards++;
        }
        if (Array.Find(allStars, t => stars >= t.Least).Points is { } points) records = points;
    }

    public TeamBonus WithoutEquipment => new(records);

    /// <summary>How many of the first players wear one: up to four of each help the team in games.</summary>
    public int GoldAwards { get; }
    public int SilverAwards { get; }

    /// <summary>What the all-star records add to a card, in the order of the ten ratings; none to those without an upgraded one.</summary>
    public int[]? AllStars(OwnCard own) => Records.IsUpgradedAllStar(own) ? records : null;

    /// <summary>One of the five ratings of a card.</summary>
    public int this[Card card, OwnCard own, int rating]
    {
        get
        {
            int no = card.IsPitcher ? 5 + rating : rating;
            return equipment[no] + (AllStars(own)?[no] ?? 0);
        }
    }
}
