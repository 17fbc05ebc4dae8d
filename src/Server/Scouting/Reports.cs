/*
 * Runs the normal scouting report, whose names last until a set time. Show renews an expired sheet
 * for nothing, Refresh does so at once for a ticket, and both go through Renew, which stores the
 * list and the new end in the club's Book. Extend and Sign work on that same Book through Current,
 * which refuses once it has expired. The recent players are shown and locked here too.
 */
using System.Globalization;

namespace Server;

/// <summary>The scouting report, which brings new names every few hours or for a ticket.</summary>
static class Reports
{
    // By the numbers that the client gives them; 0 takes the best there is.
    static readonly string[] tickets = ["", "SCOUT_REPORT", "SCOUT_REPORT_S", "SCOUT_REPORT_70", "SCOUT_REPORT_75"];

    public sealed class Book : ReportSheet
    {
        public long Until;
        /// <summary>
        /// Remembers which odds filled the sheet, so that Extend draws its extra name by the same
        /// list.
        /// </summary>
        public string List = tickets[1];
    }

    static ReportTable Table(Club club) => club.Tables.Read<ReportTable>("reports");
    static CardDraw DrawOf(Club club, string list) => Table(club).Lists[list].For(club.Profile.Grade);

    /// <summary>When there are new names; 0 if they wait already.</summary>
    public static long Next(Club club) => club.Part<Book>() is { New: false } book && book.Until > club.Now ? book.Until : 0;

    [Get("/normalScoutingReport")]
    public static object Show(Club club)
    {
        // Only an expired sheet is renewed, so repeated calls before Until show the same names.
        if (club.Part<Book>().Until <= club.Now) Renew(club, tickets[1]);
        return View(club);
    }

    [Post("/normalScoutingReport/refresh")]
    public static object Refresh(Club club, int ticketNo)
    {
        if (ticketNo < 0 || ticketNo >= tickets.Length) throw new Refusal("INVALID_PARAMS");
        // For 0 the search runs from the end of the array: with SCOUT_REPORT and SCOUT_REPORT_70
        // in hand, the latter is used. With none in hand it falls back to SCOUT_REPORT, and the
        // charge below is made for that.
        var ticket = ticketNo > 0 ? tickets[ticketNo] : tickets[1..].LastOrDefault(t => club.Count(t) > 0, tickets[1]);
        club.Charge(new Good(ticket));
        Renew(club, ticket);
        club.Did("SCOUT_REPORT_USE");
        return new { report = View(club), completeAchvs = club.CompleteAchvs };
    }

    [Post("/normalScoutingReport/extend")]
    public static object Extend(Club club)
    {
        var book = Current(club);
        // One extension for each sheet; Fill sets the count back to 0.
        if (book.Extended > 0) throw new Refusal("EXCEED_EXTEND_SR_SLOT");
        club.Charge(Table(club).Extend[^1]);
        book.Extended++;
        book.Add(club, DrawOf(club, book.List), 100);
        return new { report = View(club), team = club.Team };
    }

    [Post("/normalScoutingReport/slots/{slotNo}")]
    public static object Sign(Club club, int slotNo)
    {
        var playerGet = Current(club).Sign(club, slotNo);
        return new { playerGet, report = View(club), team = club.Team };
    }

    [Get("/recentSrPlayer")]
    public static object Recent(Club club) => new
    {
        recentSrPlayers = club.Part<RecentPlayers>().Cards.Where(c => club.Lineup.Find(c) is not null).Select(c => new { teamPlayer = club.View(c), firstPlayer = club.Lineup.First.Contains(c) }),
    };

    /// <summary>All of them that stay locked, whatever the others were.</summary>
    [Post("/recentSrPlayer/lock")]
    public static object? Lock(Club club, string strPlayerId = "")
    {
        // ToHashSet parses the whole list before any lock changes, so one bad id refuses the
        // request with nothing altered. An empty string gives an empty set, which unlocks every
        // recent card still owned.
        var locked = strPlayerId.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(i => int.TryParse(i, CultureInfo.InvariantCulture, out var id) ? id : throw new Refusal("INVALID_PARAMS")).ToHashSet();
        foreach (var card in club.Part<RecentPlayers>().Cards)
            if (club.Lineup.Find(card) is { } own) own.Locked = locked.Contains(card);
        return null;
    }

    internal static void Renew(Club club, string list)
    {
        // The wait is reckoned in minutes, shortened by the day's percentage, then turned into
        // milliseconds; the long factor makes that product 64-bit.
        var book = club.Part<Book>();
        (book.List, book.Until) = (list, club.Now + SpecialDays.Less(Table(club).Hours * 60, SpecialDays.Percent(club, SpecialDays.Reports)) * 60_000L);
        book.Fill(club, DrawOf(club, list), Table(club).Places, 100);
    }

    /// <summary>
    /// Refuses instead of renewing, because a new sheet would put other players under the slot
    /// numbers that the caller has seen.
    /// </summary>
    static Book Current(Club club) => club.Part<Book>() is var book && book.Until > club.Now ? book : throw new Refusal("SCOUTING_REPORT_EXPIRED");

    static object View(Club club)
    {
        var (book, table) = (club.Part<Book>(), Table(club));
        // Read before it is cleared, so only the first answer after a Fill says new. Until then
        // Next gives 0, even with Until still ahead.
        bool isNew = book.New;
        book.New = false;
        return new
        {
            players = book.View(club), playerCnt = club.Lineup.Cards.Count, maxPlayerCnt = club.Lineup.Limit, remainExtendCnt = 1 - book.Extended, extendCash = table.Extend[^1].Count,
            @new = isNew, nextRefreshTime = book.Until, refreshTicketCnt = club.Count(tickets[1]), specialRefreshTicketCnt = club.Count(tickets[2]),
            special678RefreshTicketCnt = club.Count(tickets[3]), special78RefreshTicketCnt = club.Count(tickets[4]),
        };
    }
}
