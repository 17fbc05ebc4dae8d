namespace Server;

/// <summary>Talks in which one of the club's best players may sign anew as a free agent, round after round.</summary>
static class FreeAgents
{
    const int rounds = 5;
    const string safe = "S_DECLINE_TICKET";

    public sealed class Table
    {
        /// <summary>What an attempt costs, by the letter of the card.</summary>
        public Dictionary<string, Good[]> Attempt = [];
        public Odds[] Phases = [], Items = [];
    }

    /// <summary>In percent; for a ticket, what it changes.</summary>
    public sealed record Odds(int phase, int greatSuccessProb, int successProb, int holdProb, int declineProb, string itemAttrCode = "");

    public sealed class Talks
    {
        public int Card, Phase = 1;
    }

    static Table Rules(Club club) => club.Tables.Read<Table>("free-agents");

    /// <summary>The player whom the club talks to.</summary>
    public static OwnCard? Invited(Club club) => club.Lineup.Find(club.Part<Talks>().Card);

    [Get("/fa")]
    public static object Show(Club club)
    {
        var (rules, own) = (Rules(club), Invited(club));
        var talks = club.Part<Talks>();
        if (own is null) (talks.Card, talks.Phase) = (0, 1);
        return new
        {
            teamPlayer = own is null ? null : club.View(own), itemProbs = rules.Items.Select(i => View(club, i)), ownFaItems = rules.Items.ToDictionary(i => i.itemAttrCode, i => club.Count(i.itemAttrCode)),
            probInfo = rules.Phases[talks.Phase - 1], phase = talks.Phase, faAttemptAp = Price(club, own is null ? 'M' : club.World.Find(own.Id)!.Letter).Count, progress = own is not null,
        };
    }

    static object View(Club club, Odds ticket)
    {
        var item = club.Tables.Item[ticket.itemAttrCode];
        return new
        {
            ticket.itemAttrCode, ticket.greatSuccessProb, ticket.successProb, ticket.holdProb, ticket.declineProb,
            name = item.Name.In(club.Profile.Language), descr = item.Descr.In(club.Profile.Language), imgPath = item.Picture,
        };
    }

    static Good Price(Club club, char letter) => Rules(club).Attempt[$"{letter}"][0];

    [Get("/fa/players")]
    public static object Players(Club club) => new { players = club.Lineup.Cards.Select(club.View) };

    [Post("/fa/{playerId}")]
    public static object Invite(Club club, int playerId)
    {
        if (Invited(club) is not null) throw new Refusal("CANNOT_FA");
        if (club.Lineup.Find(playerId) is not { } own || club.IsProtected(own) || Signed(club, playerId) is not { } signed || club.Lineup.Find(signed.Id) is not null) throw new Refusal("NOT_AVAILABLE_FA_PLAYER");
        var talks = club.Part<Talks>();
        (talks.Card, talks.Phase) = (playerId, 1);
        club.FillBench();
        club.Part<ArenaRun>().Keep(own);            // an arena that is entered meanwhile would hold him
        return Show(club);
    }

    /// <summary>The same season as a free agent's card; none for kinds that have no such card.</summary>
    static Card? Signed(Club club, int playerId) => club.World.Find(playerId) is { Kind: CardKind.Monster or CardKind.Ultimate } card
        ? club.World.Find(Card.IdOf(card.Season, card.Kind == CardKind.Monster ? CardKind.Fa : CardKind.UltimateFa)) : null;

    [Post("/fa/attempt")]
    public static object Attempt(Club club, string itemAttrCodes = "")
    {
        // his card as a free agent may have come out of an auction meanwhile
        if (Invited(club) is not { Instructing: false } own || Arenas.Protects(club, own.Id) || club.Lineup.Find(Signed(club, own.Id)!.Id) is not null) throw new Refusal("CANNOT_FA_ATTEMPT");
        var talks = club.Part<Talks>();
        var tickets = itemAttrCodes.Split(',', StringSplitOptions.RemoveEmptyEntries).Distinct().Select(c => Array.Find(Rules(club).Items, i => i.itemAttrCode == c) ?? throw new Refusal("INVALID_PARAMS")).ToList();
        club.Charge([Price(club, club.World.Find(own.Id)!.Letter), .. tickets.Select(t => new Good(t.itemAttrCode))]);
        var resultType = Ask(club.Luck, Rules(club).Phases[talks.Phase - 1], tickets);
        talks.Phase = resultType switch { "GREAT_SUCCESS" => talks.Phase + 2, "SUCCESS" => talks.Phase + 1, "DECLINE" => 1, _ => talks.Phase };
        object? playerGet = talks.Phase > rounds ? Sign(club, own) : null;
        var account = Scouting.Account(club);
        return new { result = new { resultType, account, faPlayerGet = playerGet is null ? null : new { playerGet } }, teamFa = Show(club) };
    }

    /// <summary>How an attempt ends, with the odds that the client shows.</summary>
    internal static string Ask(Luck luck, Odds odds, List<Odds> tickets)
    {
        int great = odds.greatSuccessProb, success = odds.successProb, hold = odds.holdProb, decline = odds.declineProb;
        foreach (var ticket in tickets)
        {
            int spared = ticket.itemAttrCode == safe ? Math.Min(decline, -ticket.declineProb) : 0, more = Math.Min(success, ticket.greatSuccessProb);
            (great, success, hold, decline) = (great + more, success - more, hold + spared, decline - spared);
        }
        return luck.Draw(new[] { ("GREAT_SUCCESS", great), ("SUCCESS", success), ("HOLD", hold), ("DECLINE", decline) }, r => r.Item2).Item1;
    }

    // Everything that he has learned stays, and so does his place; only the card is another one.
    static object Sign(Club club, OwnCard own)
    {
        var (oldPlayer, card) = (club.View(own.Copy()), Signed(club, own.Id)!);
        club.Become(own, card.Id);
        (own.Id, own.Came) = (card.Id, club.Now);
        club.Collect(card.Id);
        var talks = club.Part<Talks>();
        (talks.Card, talks.Phase) = (0, 1);
        club.FillBench();
        return new { type = "FA_MIGRATION", player = Scouting.View(club, card), oldPlayer, newPlayer = club.View(own.Id) };
    }

    [Post("/fa/giveup")]
    public static object? GiveUp(Club club)
    {
        if (Invited(club) is null) throw new Refusal("CANNOT_FA_GIVE_UP");
        club.Part<Talks>().Card = 0;
        club.FillBench();
        return null;
    }
}
