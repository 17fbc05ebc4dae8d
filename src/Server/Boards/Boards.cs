using System.Globalization;

namespace Server;

/// <summary>What the boards over the game tell: notices, events and the almanac of the real leagues.</summary>
static class Boards
{
    const int topPlaces = 5, leaguePlaces = 4, bestPlayer = 8, fewestAtBats = 400, seconds = 60;

    /// <summary>The notices change with the league that the club plays in: with every new metal it is worth opening them unasked.</summary>
    public static bool HasNews(Club club)
    {
        var (book, metal) = (club.Part<BoardBook>(), LeagueGrades.Metal(LeaguePlay.Of(club).Grade) + 1);
        bool isNew = metal > book.Metal;
        book.Metal = Math.Max(metal, book.Metal);
        return isNew;
    }

    [Get("/boards/{board}")]
    public static object Show(Club club, string board) => new
    {
        entries = (board switch
        {
            "notices" => Notices(club),
            "events" => Events(club),
            "almanac" => Almanac(club),
            _ => throw new Refusal("INVALID_REQUEST"),
        }).ToList(),
    };

    static IEnumerable<object> Notices(Club club)
    {
        var (season, energy, ticket) = (LeaguePlay.Of(club), club.Purse.Energy, club.Purse.Ticket);
        var places = Enumerable.Range(1, leaguePlaces).Select(rank => new BoardLine(Line(club, "league", 0, rank), Money(club, "points", club.Tables.Read<LeagueTable>("league").Of(season.Grade).Place[rank - 1])));
        var space = club.Profile.Language is "JA" or "TW" ? "" : " ";
        yield return Entry(club, "league", places, LeagueGrades.Name(season.Grade, club.Profile.Language), season.No, string.Join(space, LeagueGrades.Rules(season.Grade, club.Profile.Language)));
        yield return Daily(club);               // the main screen's line about it leads here
        yield return Entry(club, "refill", [], energy.Period / seconds, energy.Limit, ticket.Period / seconds, ticket.Limit);
        var best = club.World.Seasons.Where(s => s.Year == World.LastYear).MaxBy(s => (s.Overall, s.Person.Id))!;
        yield return Entry(club, "books", [], Number(club.World.People.Count), World.FirstYear, World.LastYear, NameOf(club, best), best.Club.Nickname.In(club.Profile.Language));
    }

    static object Daily(Club club)
    {
        var daily = Attendance.Rewards(club, Attendance.Daily);
        int came = Attendance.Day(club, Attendance.Daily), today = Attendance.IsDue(club, Attendance.Daily) ? came % daily.Count : came - 1;
        return Entry(club, "daily", Gifts(club, "daily", daily[today], daily[(today + 1) % daily.Count]), today + 1, daily.Count);
    }

    static IEnumerable<object> Events(Club club)
    {
        yield return Daily(club);
        foreach (var series in new[] { Attendance.Newcomer, Attendance.Returned })
        {
            var rewards = Attendance.Rewards(club, series);
            int day = Attendance.Day(club, series);
            if (day < rewards.Count && (series == Attendance.Newcomer || club.Part<AttendanceBook>().Returned)) yield return Entry(club, series, Gifts(club, series, NextAndLast(rewards, day)), day + (Attendance.IsDue(club, series) ? 1 : 0), rewards.Count);
        }
        // Towards its end the last gifts are out of reach.
        var (daysLeft, visits, taken, gifts) = Attendance.FoundersWeek(club);
        if (visits > 0 && taken < gifts.Count) yield return Entry(club, "founders", Gifts(club, "founders", NextAndLast([.. gifts.Take(taken + visits)], taken)), daysLeft, gifts.Count);
        if (club.Server.Clubs.IsGuest(club) && !club.Profile.WasLinked) yield return Entry(club, "link", [], Login.LinkCash);

        static Good[][] NextAndLast(List<Good[]> rewards, int day) => day < rewards.Count - 1 ? [rewards[day], rewards[^1]] : [rewards[day]];
    }

    static IEnumerable<BoardLine> Gifts(Club club, string entry, params Good[][] goods) => goods.Select((g, i) => new BoardLine(Line(club, entry, i), Text(club, g)));

    static IEnumerable<object> Almanac(Club club)
    {
        var year = club.World.Seasons.Where(s => s.Year == World.LastYear).ToList();
        yield return Page("best", year.Where(s => s.RecordLevel(bestPlayer) > 0).OrderByDescending(s => s.Overall), s => s.Overall);
        yield return Top("homeRuns", s => s.Record.batHr);
        yield return Top("average", s => s.Record.batAb >= fewestAtBats ? s.Record.batAvg : 0, ".000");
        yield return Top("steals", s => s.Record.batSb);
        yield return Top("strikeouts", s => s.Record.pitK);
        yield return Top("wins", s => s.Record.pitW);

        object Top(string name, Func<Season, double> figure, string format = "0") => Page(name, year.OrderByDescending(figure).ThenBy(s => s.Person.Id).Take(topPlaces), figure, format);
        object Page(string name, IEnumerable<Season> seasons, Func<Season, double> figure, string format = "0") => Entry(club, name, seasons.Select(s =>
            new BoardLine(NameOf(club, s), figure(s).ToString(format, CultureInfo.InvariantCulture), s.Club.Nickname.In(club.Profile.Language), "crest/" + s.Club.Code)), World.LastYear);
    }

    static object Entry(Club club, string name, IEnumerable<BoardLine> lines, params object[] values)
    {
        var entry = club.Tables.File("boards").GetProperty(name);
        string In(string part) => Fill(club, entry.GetProperty(part), values);
        return new { picture = entry.GetProperty("picture").GetString(), backdrop = entry.GetProperty("backdrop").GetString(), title = In("title"), tag = In("tag"), text = In("text"), lines = lines.ToList() };
    }

    static string Line(Club club, string entry, int line, params object[] values) => Fill(club, club.Tables.File("boards").GetProperty(entry).GetProperty("lines")[line], values);
    static string Fill(Club club, JsonElement text, object[] values) => string.Format(CultureInfo.InvariantCulture, LocalText.Read(text).In(club.Profile.Language), values);
    static string Money(Club club, string kind, int count) => Fill(club, club.Tables.File("boards").GetProperty(kind), [Number(count)]);
    static string Number(int value) => value.ToString("N0", CultureInfo.InvariantCulture);
    static string NameOf(Club club, Season season) => club.World.NameOf(season.Person, club.Profile.Language);

    /// <summary>Such as "500 points + Energy can ×2".</summary>
    internal static string Text(Club club, Good[] goods) => string.Join(" + ", goods.Select(g => g.Code switch
    {
        Good.Ap => Money(club, "points", g.Count),
        Good.Cash => Money(club, "cash", g.Count),
        _ => club.ItemOf(g.Code).Named(g.Count, club.Profile.Language),
    }));
}
