namespace Server;

/// <summary>Waking a card's hidden talents and training them.</summary>
static class PotentialTraining
{
    const string Reset = "RESET_POTENTIAL";

    [Get("/potentialStat")]
    public static object Items(Club club)
    {
        var rules = RulesOf(club);
        var high = rules.ResetItems.Values.First(r => r.LeastSum > 0);
        return new { items = Held(club), odds = rules.Open, ultimateOdds = rules.OpenUltimate, leastSum = high.LeastSum, ultimateLeastSum = high.LeastSumUltimate };
    }

    /// <summary>The first time costs nothing; later it takes the item that the player chose.</summary>
    [Post("/potentialStat/players/{playerId}/reset")]
    public static object Open(Club club, int playerId, string itemAttrCode)
    {
        var (own, card, set, rules) = Find(club, playerId);
        if (set.Locked || !rules.ResetItems.ContainsKey(itemAttrCode)) throw new Refusal("INVALID_REQUEST");
        if (set.Open.Sum() == 0) itemAttrCode = Reset;
        else Spend(club, itemAttrCode);
        (set.Open, set.Trained) = (rules.Draw(club.Luck, card, itemAttrCode), new int[5]);
        club.DidToCore(playerId, "POTENTIAL");
        return Answer(club, own);
    }

    /// <summary>One more stage, or back to the start.</summary>
    [Post("/potentialStat/players/{playerId}/stats/{stat}")]
    public static object Train(Club club, int playerId, string stat, int ticketNo)
    {
        bool success = Step(club, playerId, stat, ticketNo);
        return new { result = success ? 1 : 0, items = Held(club), teamPlayer = club.View(playerId), team = club.Team };
    }

    internal static bool Step(Club club, int playerId, string stat, int ticketNo)
    {
        var (_, card, set, rules) = Find(club, playerId);
        int i = Array.IndexOf(Rules.NamesOf(card), stat);
        if (i < 0) throw new Refusal("INVALID_REQUEST");
        if (set.Open[i] == 0) throw new Refusal("CANNOT_OPEN_POTENTIAL_STAT");
        if (set.Trained[i] >= set.Open[i]) throw new Refusal("ALREADY_MAX_POTENTIAL_STAT");
        var stage = rules.StagesOf(card)[set.Trained[i]];
        if (ticketNo == 1) Spend(club, rules.TrainItem);
        else club.Charge(new Good(Good.Ap, stage.Price));
        bool success = club.Luck.Chance(stage.Prob);
        set.Trained[i] = success ? set.Trained[i] + 1 : 0;
        return success;
    }

    [Post("/potentialStat/players/{playerId}/lock")]
    public static object Lock(Club club, int playerId, bool @lock)
    {
        var (own, _, set, _) = Find(club, playerId);
        if (set.Open.Sum() == 0) throw new Refusal("UNAVAILABLE_POTENTIAL_STAT");
        set.Locked = @lock;
        return Answer(club, own);
    }

    /// <summary>A second set, which is the one in use from then on.</summary>
    [Post("/potentialStat/players/{playerId}/extend")]
    public static object Extend(Club club, int playerId)
    {
        var (own, _, set, rules) = Find(club, playerId);
        if (own.Potentials.Count > 1) throw new Refusal("INVALID_EXTEND_POTENTIAL_STATS");
        Spend(club, rules.ExtendItem);
        set.Active = false;
        own.Potentials.Add(new() { No = 2, Active = true });
        return Answer(club, own);
    }

    [Post("/potentialStat/players/{playerId}/active")]
    public static object Choose(Club club, int playerId, int slotNo)
    {
        var (own, _, _, _) = Find(club, playerId);
        if (!own.Potentials.Exists(p => p.No == slotNo)) throw new Refusal("UNAVAILABLE_POTENTIAL_STAT");
        foreach (var set in own.Potentials) set.Active = set.No == slotNo;
        return Answer(club, own);
    }

    static (OwnCard, Card, Potential, PotentialRules) Find(Club club, int playerId)
    {
        var own = club.Own(playerId);
        var card = club.World.Find(playerId)!;
        if (card.Kind == CardKind.Season) throw new Refusal("UNAVAILABLE_POTENTIAL_STAT");
        return (own, card, own.Potentials.Find(p => p.Active)!, RulesOf(club));
    }

    static PotentialRules RulesOf(Club club) => club.Tables.Read<PotentialRules>("potential");

    // A refusal tells the client what is really there.
    static void Spend(Club club, string item)
    {
        if (club.Count(item) == 0) throw new Refusal("NOT_EXIST_TEAM_ITEM", new { items = Held(club) });
        club.Charge(new Good(item));
    }

    static object Answer(Club club, OwnCard own) => new { items = Held(club), teamPlayer = club.View(own), team = club.Team };

    static object[] Held(Club club)
    {
        var rules = RulesOf(club);
        return [.. rules.ResetItems.Keys.Append(rules.TrainItem).Append(rules.ExtendItem).Select(code => new { itemAttrCode = code, cnt = club.Count(code) })];
    }
}
