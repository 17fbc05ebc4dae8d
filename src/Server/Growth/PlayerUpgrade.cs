namespace Server;

/// <summary>An instructor makes a card better in all ratings, if it goes well.</summary>
static class PlayerUpgrade
{
    const int Cash = 0, Chance = 1, Special = 2, Franchise = 4;

    [Get("/roster/{playerId}/upgrade")]
    public static object Price(Club club, int playerId)
    {
        club.Own(playerId);
        var rule = RuleOf(club);
        string Ticket(int no) => rule.Items[$"{no}"];
        return new
        {
            cash = rule.Cash.GetValueOrDefault(LetterOf(club, playerId)),
            ticketCnt = club.Count(Ticket(Special)), ticketImgPath = club.PictureOf(Ticket(Special)),
            tryTicketCnt = club.Count(Ticket(Chance)), tryTicketImgPath = club.PictureOf(Ticket(Chance)),
            aceTicketCnt = club.Count(Ticket(Franchise)), aceTicketImgPath = club.PictureOf(Ticket(Franchise)),
        };
    }

    [Post("/roster/{playerId}/upgrade")]
    public static object Upgrade(Club club, int playerId, bool useTicket, int ticketNo)
    {
        var own = club.Own(playerId);
        var old = own.Copy();
        bool success = Try(club, playerId, useTicket, ticketNo);
        if (success) club.Did("PLAYER_UPGRADE");
        club.DidToCore(playerId, "UPGRADE");
        return new { upgradeResult = new { success, oldPlayer = club.View(old), newPlayer = club.View(own) }, team = club.Team };
    }

    internal static bool Try(Club club, int playerId, bool useTicket, int ticketNo)
    {
        var (own, rule) = (club.Own(playerId), RuleOf(club));
        var kind = club.World.Find(playerId)!.Kind;
        if (kind is CardKind.Preview or CardKind.Classic or CardKind.Live) throw new Refusal("UNSUPPORTED_PLAYER_TYPE");
        if (own.UpgradeCnt >= club.Constants.GetProperty(kind == CardKind.Season ? "maxUpgradeCnt" : "maxPayUpgradeCnt").GetInt32()) throw new Refusal("INVALID_REQUEST");
        // Franchise players only follow an instructor of their own, who has no time for others.
        bool isFranchise = kind is CardKind.Franchise or CardKind.Ace;
        if (useTicket != (ticketNo != Cash) || isFranchise != (ticketNo == Franchise)) throw new Refusal("INVALID_REQUEST");

        bool isSure = false;
        if (!useTicket) club.Charge(new Good(Good.Cash, SpecialDays.Less(rule.Cash[LetterOf(club, playerId)], SpecialDays.PercentSeen(club, SpecialDays.Upgrades))));
        else
        {
            var ticket = rule.Items.GetValueOrDefault($"{ticketNo}") ?? throw new Refusal("INVALID_REQUEST");
            club.Charge(new Good(ticket));
            isSure = rule.Sure.Contains(ticket);
        }
        bool success = isSure || club.Luck.Chance(rule.Success[own.UpgradeCnt]);
        if (success) own.UpgradeCnt++;
        return success;
    }

    static CareRules.UpgradeRule RuleOf(Club club) => club.Tables.Read<CareRules>("cards").Upgrade;
    static string LetterOf(Club club, int playerId) => $"{club.World.Find(playerId)!.Letter}";
}
