/*
 * Gathers the state of reports, auctions, drafts and packs into one answer for the scouting
 * screen. Show asks each department for its own figures and keeps none itself. The other methods
 * serve those departments: NeedRoom guards the roster limit before a purchase, while View and
 * Account shape cards and balances for their answers.
 */
namespace Server;

/// <summary>The scouting department: what waits behind each of its doors.</summary>
static class Scouting
{
    [Get("/scout")]
    public static object Show(Club club)
    {
        Lessons.Did(club, Lessons.Scouts);
        // Now may give null, which the answer shows as a closed draft. The two free rules are
        // separate: live belongs to the preview packs, classic to the first classic pack, which
        // must have a free rule.
        var (draft, live, classic) = (Drafts.Now(club), LivePacks.Free(club), CardPacks.Free(club, ClassicPacks.First)!);
        // The first percentage is the one by which Reports.Renew shortens its wait. At 0 the
        // matching event or sale flag is false.
        int faster = SpecialDays.Percent(club, SpecialDays.Reports), liveSale = SpecialDays.Percent(club, SpecialDays.LivePacks);
        return new
        {
            cardPackSale = CardPacks.HasSale(club), cardPackMonsterProb = SpecialDays.IsOn(club, SpecialDays.Monsters),
            playerCnt = club.Lineup.Cards.Count, maxPlayerCnt = club.Lineup.Limit,
            normalRefreshTime = Reports.Next(club), refreshTimeEvent = faster > 0, normalRefreshRatio = faster, saleRatio = faster,
            refreshTicketCnt = club.Count("SCOUT_REPORT"), specialRefreshTicketCnt = club.Count("SCOUT_REPORT_S"),
            freeTicketExist = SpecialReports.FreeLeft(club) > 0, freeTicketRefillTime = SpecialReports.Refill(club),
            postingOpen = true, postingEnabled = Auctions.IsOpen(club), postingResults = Auctions.HasResults(club), postingMonsterExist = Auctions.HasMonster(club), postingDayEvent = Auctions.IsSpecial(club), postingEndTime = Auctions.Board(club).End,
            draftOpen = draft is not null, systemDraft = Drafts.IsForNewcomers(club), freeDraftAvailable = Drafts.IsFree(club), draftEndDate = Drafts.Waits(club), draftDealt = Drafts.IsDealt(club),
            freePlayerPack = classic.IsReady(club), nextFreePlayerPackDate = classic.Next(club),
            previewScoutOpen = true, existFreePreviewScout = live.IsReady(club), nextFreePreviewScout = live.Next(club), previewScoutSale = liveSale > 0, previewScoutSaleRatio = liveSale,
            sale = SpecialDays.IsOn(club, SpecialDays.SpecialReports),
            tutorialStep = 20,
        };
    }

    /// <summary>What is special about reports and auctions today.</summary>
    public static IEnumerable<string> Events(Club club) => new[] { SpecialDays.Reports, SpecialDays.SpecialReports, SpecialDays.Auctions }.Where(f => f == SpecialDays.Auctions ? Auctions.IsSpecial(club) : SpecialDays.IsOn(club, f));

    /// <summary>Cards that may all be new need as many places, else nothing is bought.</summary>
    public static void NeedRoom(Club club, int cards)
    {
        // Filling the roster exactly is allowed: with 96 cards and a limit of 100, four more pass
        // and five are refused. Callers ask before they charge, so a refusal comes ahead of the
        // payment.
        if (club.Lineup.Cards.Count + cards > club.Lineup.Limit) throw new Refusal("EXCEED_ROSTER_LIMIT");
    }

    /// <summary>The printed card as answers show it.</summary>
    public static object View(Club club, Card card) => new CardView(card, null, club.Server, club.Profile.Language);

    /// <summary>
    /// Reads the balances at the moment of the call, so an answer has to build it after the charge,
    /// as LivePacks.Buy does.
    /// </summary>
    public static object Account(Club club) => new { ap = club.Count(Good.Ap), cash = club.Count(Good.Cash) };
}
