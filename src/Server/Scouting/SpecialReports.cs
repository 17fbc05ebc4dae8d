/*
 * Sells reports drawn by the player's own choice of position, league and cost. Refresh takes the
 * free report if there is one, else charges cash and adds mileage, then stores the choice as Draw
 * and fills the sheet. Extend draws once more from that stored choice, and TakeMileage pays out
 * the levels reached. This sheet has no end time: names stay until they are signed or the next
 * Refresh replaces them.
 */
namespace Server;

/// <summary>The special report: rarer players for cash, and the player says where to look.</summary>
static class SpecialReports
{
    /// <summary>
    /// The least that a draw may bring when the player asks for cost 1; otherwise the least is 0.
    /// </summary>
    const int dear = 75;

    public sealed class Book : ReportSheet
    {
        /// <summary>When the free report was taken.</summary>
        public long Taken;
        public MileageBook Mileage = new();
        public CardDraw Draw = new();
    }

    static ReportTable.SpecialRule Rule(Club club) => club.Tables.Read<ReportTable>("reports").Special;

    /// <summary>When there is a free one again; 0 while there is.</summary>
    public static long Refill(Club club) => club.Part<Book>().Taken + Rule(club).Free.Hours * ServerClock.OneHour is var time && time > club.Now ? time : 0;
    /// <summary>
    /// Refill is 0 once the hours since Taken have passed, so setting Taken to the present brings
    /// this to 0 as well.
    /// </summary>
    public static int FreeLeft(Club club) => Refill(club) == 0 ? Rule(club).Free.Most : 0;

    [Get("/specialScoutingReport")]
    public static object Show(Club club) => View(club);

    [Post("/specialScoutingReport/refresh")]
    public static object Refresh(Club club, int fielder, int pitcher, int al, int nl, int cost)
    {
        // At least one position and one league must be chosen, else there would be nothing to draw
        // from.
        if (fielder + pitcher == 0 || al + nl == 0) throw new Refusal("INVALID_PARAMS");
        var (rule, book) = (Rule(club), club.Part<Book>());
        if (FreeLeft(club) > 0) book.Taken = club.Now;
        else
        {
            // Called twice with the same choices: with the sale for the charge, and with 0 for the
            // mileage. A report of 225 at 20 percent off costs 180 but counts 225.
            int CashFor(int sale) => Price(rule, al + nl < 2, cost == 1, sale);
            club.Charge(new Good(Good.Cash, CashFor(SpecialDays.PercentSeen(club, SpecialDays.SpecialReports))));
            book.Mileage.Add(CashFor(sale: 0), rule.Mileage);          // a sale takes nothing off it, as with packs
        }
        // Both positions or both leagues leave that filter empty; a single choice names it, so al
        // 1 and nl 0 give "AL".
        book.Draw = new()
        {
            odds = rule.Odds, least = cost == 1 ? dear : 0, league = al + nl == 2 ? "" : al == 1 ? "AL" : "NL", players = fielder + pitcher == 2 ? "" : fielder == 1 ? "FIELDER" : "PITCHER",
        };
        book.Fill(club, book.Draw, rule.Places, rule.ContractRatio);
        club.Did("SCOUT_REPORT_USE");
        return new { report = View(club), completeAchvs = club.CompleteAchvs, team = club.Team };
    }

    // As the client reckons it.
    static int Price(ReportTable.SpecialRule rule, bool oneLeague, bool isDear, int sale)
    {
        // The order of steps matters, as does the float arithmetic, for the result to agree with
        // the client's. With base 100, 50 added for dear cards, a multiple of 150 for one league
        // and a sale of 20, it goes 150, 225, 180. Adding .5 before Floor rounds halves up.
        float price = rule.BaseCash + (isDear ? rule.OptCostAddCash : 0);
        if (oneLeague) price = price * rule.OptLeagueMultiple * .01f;
        if (sale > 0) price = price * (100 - sale) * .01f;
        return (int)MathF.Floor(price + .5f);
    }

    [Post("/specialScoutingReport/extend")]
    public static object Extend(Club club)
    {
        var book = club.Part<Book>();
        // Empty odds mean that no report was ever drawn, so there is no choice to extend; View
        // then shows no extension left.
        if (book.Extended > 0 || book.Draw.odds.Count == 0) throw new Refusal("EXCEED_EXTEND_SR_SLOT");
        club.Charge(club.Tables.Read<ReportTable>("reports").Extend[^1]);
        book.Extended++;
        book.Add(club, book.Draw, Rule(club).ContractRatio);
        return new { report = View(club), team = club.Team };
    }

    [Post("/specialScoutingReport/slots/{slotNo}")]
    public static object Sign(Club club, int slotNo)
    {
        var playerGet = club.Part<Book>().Sign(club, slotNo);
        return new { playerGet, report = View(club), team = club.Team };
    }

    [Post("/specialScoutingReport/mileage")]
    public static object TakeMileage(Club club)
    {
        // Claim refuses when no unpaid level is reached. Add stops counting at the last level, so
        // taking that reward is also what lets mileage grow again: 1050 points with a last level
        // of 1000 leave 50.
        var reward = club.Part<Book>().Mileage.Claim(club, Rule(club).Mileage);
        return new { reward, report = View(club), roster = club.Roster, team = club.Team };
    }

    static object View(Club club)
    {
        var (book, rule) = (club.Part<Book>(), Rule(club));
        int sale = SpecialDays.Percent(club, SpecialDays.SpecialReports);
        bool isNew = book.New;
        book.New = false;
        return new
        {
            players = book.View(club), playerCnt = club.Lineup.Cards.Count, maxPlayerCnt = club.Lineup.Limit, remainExtendCnt = book.Draw.odds.Count == 0 ? 0 : 1 - book.Extended,
            extendCash = club.Tables.Read<ReportTable>("reports").Extend[^1].Count, @new = isNew,
            baseCash = rule.BaseCash, optCostAddCash = rule.OptCostAddCash, optLeagueMultiple = rule.OptLeagueMultiple, sale = sale > 0, saleRatio = sale,
            freeTicketCnt = FreeLeft(club), nextFreeRefillTime = Refill(club), mileageInfo = book.Mileage.View(club, rule.Mileage),
        };
    }
}
