namespace Server;

/// <summary>The team pick: who wins one game of the evening, or several at once.</summary>
static class ClubPicks
{
    const int single = 100, perStreak = 20;

    /// <summary>That of an open pick, until its result has been seen; else today's.</summary>
    static Evening Evening(Club club, PickBook book) => book.Clubs is { } pick ? new(club, pick.Day) : Server.Evening.Today(club);

    public static object Status(Club club, PickBook book)
    {
        var evening = Evening(club, book);
        return new { status = book.Clubs is null ? evening.IsOpen ? "AVAILABLE" : "CLOSED" : evening.IsSettled ? "RESULT" : "PICKED", time = evening.Last };
    }

    [Get("/live/wtp")]
    public static object Show(Club club)
    {
        var (book, table) = (Picks.Of(club), PickTable.Of(club));
        var evening = Evening(club, book);
        bool isSettled = book.Clubs is not null && evening.IsSettled;
        int streak = StreakBefore(book, book.Clubs);
        return new
        {
            date = evening.Date, scheduleStatus = book.Clubs is null && !evening.IsOpen ? "NOT_PARTICIPATE" : evening.Status, existResult = isSettled, refreshDate = isSettled ? 0 : book.Clubs is null ? evening.News : evening.NewsOf(table.Games), events = evening.Events, defaultLp = table.DefaultLp, lpMultiflyTable = table.LpMultiflyTable,
            failureLp = PickTable.Of(club).Failure, pointInfo = new { point = streak, successPoint = streak + 1, failurePoint = streak / 2, newPoint = isSettled ? After(book, evening, book.Clubs!) : streak },
            schedules = evening.Schedules(book.Clubs?.Teams),
        };
    }

    // A game without a winner leaves the streak as it was.
    static int After(PickBook book, Evening evening, ClubPick pick)
    {
        int streak = StreakBefore(book, pick);
        return IsRight(evening, pick) ? streak + 1 : pick.Teams.Count == 1 && evening.Find(pick.Teams.Keys.First()).Winner == "" ? streak : streak / 2;
    }

    static int StreakBefore(PickBook book, ClubPick? pick) => pick?.PaidAt ?? book.Streak;

    static bool IsRight(Evening evening, ClubPick pick) => pick.Teams.All(p => evening.Find(p.Key).Winner == p.Value);

    [Get("/live/wtp/bettings/{no}/{team}")]
    public static object PickOne(Club club, int no, string team) => Pick(club, new() { [no] = team });

    [Post("/live/wtp/bettings")]
    public static object PickSeveral(Club club, string bettingPairs)
    {
        var teams = new Dictionary<int, string>();
        foreach (var pair in bettingPairs.Split(','))
            if (pair.Split(':') is not [var no, var team] || !int.TryParse(no, out int game) || !teams.TryAdd(game, team)) throw new Refusal("INVALID_BET");
        return Pick(club, teams);
    }

    static object Pick(Club club, Dictionary<int, string> teams)
    {
        var book = Picks.Of(club);
        if (book.Clubs is not null) throw new Refusal("DUPLICATE_BETTING");
        var evening = Server.Evening.Today(club);
        foreach (var (no, team) in teams) if (evening.Open(no).Of(team) is null) throw new Refusal("INVALID_BET");
        book.Clubs = new() { Day = evening.Day, Teams = teams };
        club.Did("DAILY_PICK");
        return new { info = Show(club) };
    }

    /// <summary>Pays the result, once, and clears the table for the next evening.</summary>
    [Post("/live/wtp")]
    public static object Settle(Club club)
    {
        var (book, table) = (Picks.Of(club), PickTable.Of(club));
        if (book.Clubs is not { } pick) throw new Refusal("NOT_EXIST_BETTING");
        var evening = new Evening(club, pick.Day);
        if (!evening.IsSettled) throw new Refusal("INVALID_LIVE_GAME_STATUS");
        int points = !IsRight(evening, pick) ? table.Failure
            : (pick.Teams.Count == 1 ? single + perStreak * StreakBefore(book, pick) : table.DefaultLp * table.LpMultiflyTable[Math.Min(pick.Teams.Count, table.LpMultiflyTable.Length - 1)]) * evening.Bonus / 100;
        if (pick.PaidAt is null)
        {
            book.Points += points;
            Score(book, evening, pick);
            (pick.PaidAt, book.Streak) = (book.Streak, After(book, evening, pick));
        }
        (book.Clubs, book.ToldClubs) = (null, pick);
        return new { lp = book.Points, won = points };
    }

    /// <summary>Adds an evening to its own season.</summary>
    public static void Score(PickBook book, Evening evening, ClubPick pick)
    {
        if (evening.Season == book.Season && pick.PaidAt is null) Picks.Score(book, "W", pick.Day).AddStreak(pick.Teams.Count(p => evening.Find(p.Key).Winner == p.Value), pick.Teams.Count, After(book, evening, pick));
    }
}
