namespace Server;

/// <summary>What training, upgrades and levels make of a printed card.</summary>
static class Growth
{
    public const int MaxUpgrades = 5, MaxBonusLv = 5;

    // Points for each upgrade, by kind; the client gets them with its constants.
    public static readonly int[] UpgradeStats = [1, 5, 2, 3, 1, 3, 3, 0, 3, 3, 3, 3];

    public static int UpgradeStat(Card card, OwnCard own) => own.UpgradeCnt * UpgradeStats[(int)card.Kind];

    /// <summary>The overall with everything that lasts, in a club with what it adds.</summary>
    public static int Overall(Card card, OwnCard own, TeamBonus? team = null)
    {
        Span<int> ratings = stackalloc int[5];
        Ratings(card, own, team, ratings);
        return Rules.Overall(card.IsPitcher, ratings) + UpgradeStat(card, own);
    }

    /// <summary>The five ratings without what upgrades add to all of them.</summary>
    public static void Ratings(Card card, OwnCard own, TeamBonus? team, Span<int> ratings)
    {
        var potential = own.Potentials.Find(p => p.Active);
        for (int i = 0; i < 5; i++)
            ratings[i] = card.Ratings[i] + own.Training[i] + own.Instructed[i] + own.Records[i] + (potential?.Trained[i] ?? 0) + (team?[card, own, i] ?? 0);
    }

    public static int NextExp(int level) => 60 + 40 * level + 4 * level * level;

    /// <summary>What the club gets when it lets him go.</summary>
    public static int ReleaseAp(Tables tables, Card card, OwnCard own)
    {
        var rule = tables.Read<CardRules>("cards").Release;
        return rule.Steps[card.Cost - 1] + own.Lv * rule.Lv + own.UpgradeCnt * rule.Upgrade;
    }
}
