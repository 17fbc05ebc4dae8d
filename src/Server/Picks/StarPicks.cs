namespace Server;

/// <summary>The player pick: four players of one club, and what each of them will do tonight.</summary>
static class StarPicks
{
    const int slots = 4;

    public static object Status(Club club, PickBook book)
    {
        var evening = book.Stars is { } pick ? new Evening(club, pick.Day) : Evening.Today(club);
        return new { status = book.Stars is null ? evening.IsOpen ? "AVAILABLE" : "CLOSED" : evening.IsSettled ? "RESULT" : "PICKED", time = evening.Last };
    }

    [Get("/live/prp")]
    public static object Show(Club club)
    {
        var book = Picks.Of(club);
        if (book.Stars is { } pick) return Picked(club, pick);
        var evening = Evening.Today(club);
        return new
        {
            type = "SCHEDULE", notParticipate = !evening.IsOpen, date = evening.Date, scheduleStatus = evening.Status, existResult = false, refreshDate = evening.News, events = evening.Events,
            pointInfo = new { point = book.Streak, successPoint = 0, failurePoint = 0, newPoint = 0 }, defaultLp = 0, lpMultiflyTable = new[] { 0 }, schedules = evening.Schedules(null),
        };
    }

    static object Picked(Club club, StarPick pick)
    {
        var evening = new Evening(club, pick.Day);
        var game = evening.Find(pick.Game);
        var side = game.Of(pick.Team)!;
        var record = new TopRecord(club, side, pick.Day);
        bool isSettled = evening.IsSettled;
        var status = evening.StatusOf(pick.Game);
        return new
        {
            type = isSettled ? "RESULT" : status == "READY" ? "BETTING" : "PLAY", status, gameNo = pick.Game, betFinishTime = evening.StartOf(pick.Game), refreshDate = isSettled ? 0 : evening.NewsOf(pick.Game), date = evening.Date, vsSp = Opponent(club, game, side, pick.Day),
            slots = pick.Slots.Select((star, i) => new { no = i + 1, recordType = star.Record, player = record.Fielder(Find(side, star.Person)), success = isSettled && IsRight(side, star) }),
            reward = isSettled ? Reward(club, evening, pick) : null,
        };
    }

    static object Opponent(Club club, TopGame game, TopSide side, int day) => new TopRecord(club, game.Against(side), day).Pitcher(game.Against(side).Starter);

    static Card Find(TopSide side, int person) => Array.Find(side.Fielders, c => c.Season.Person.Id == person) ?? throw new Refusal("INVALID_BET");

    static bool IsRight(TopSide side, Star star) => side.Lines.TryGetValue(Find(side, star.Person).Id, out var line)
        && star.Record switch { "HIT" => line.batHit, "HR" => line.batHr, "BB" => line.batBb, _ => line.batSb } > 0;

    // As the result shows it.
    sealed record Won(int lp, int originalLp, int ratio, int right);

    static Won Reward(Club club, Evening evening, StarPick pick)
    {
        var table = PickTable.Of(club);
        var side = evening.Find(pick.Game).Of(pick.Team)!;
        var right = pick.Slots.Where(s => IsRight(side, s)).ToList();
        int sum = right.Sum(s => evening.Worth(Find(side, s.Person), s.Record)), ratio = right.Count == 0 ? 0 : table.SlotMultiplier[right.Count - 1];
        return new(sum * ratio, sum, ratio, right.Count);
    }

    [Get("/live/prp/players/{no}/{team}")]
    public static object Players(Club club, int no, string team)
    {
        var evening = Evening.Today(club);
        var game = evening.Open(no);
        var side = game.Of(team) ?? throw new Refusal("INVALID_BET");
        var record = new TopRecord(club, side, evening.Day);
        return new
        {
            type = "PLAYER", status = evening.StatusOf(no), betFinishTime = evening.StartOf(no), date = evening.Date, vsSp = Opponent(club, game, side, evening.Day), players = side.Fielders.Where(record.HasPlayed).Select(record.Fielder),
        };
    }

    /// <summary>Four times a person and what he does, such as "1234|HIT"; nobody twice for the same.</summary>
    [Post("/live/prp/bettings/{no}/{team}")]
    public static object Pick(Club club, int no, string team, string bettings)
    {
        var (book, evening) = (Picks.Of(club), Evening.Today(club));
        if (book.Stars is not null) throw new Refusal("DUPLICATE_BETTING");
        var side = evening.Open(no).Of(team) ?? throw new Refusal("INVALID_BET");
        var stars = bettings.Split(',').Select(b => b.Split('|') is [var person, var record] && int.TryParse(person, out int id) && PickTable.Of(club).RecordValue.ContainsKey(record)
            ? new Star(Find(side, id).Season.Person.Id, record) : throw new Refusal("INVALID_BET")).ToList();
        if (stars.Count != slots || stars.Distinct().Count() != slots) throw new Refusal("INVALID_BET");
        book.Stars = new() { Day = evening.Day, Game = no, Team = team, Slots = stars };
        club.Did("DAILY_PICK");
        return new { info = Picked(club, book.Stars) };
    }

    [Post("/live/prp/bettings/cancel")]
    public static object Withdraw(Club club)
    {
        var book = Picks.Of(club);
        if (book.Stars is not { } pick) throw new Refusal("NOT_EXIST_BETTING");
        if (new Evening(club, pick.Day).StatusOf(pick.Game) != "READY") throw new Refusal("INVALID_LIVE_GAME_STATUS");
        book.Stars = null;
        return new { info = Show(club) };
    }

    [Post("/live/prp/bettings")]
    public static object Settle(Club club)
    {
        var book = Picks.Of(club);
        if (book.Stars is not { } pick) throw new Refusal("NOT_EXIST_BETTING");
        var evening = new Evening(club, pick.Day);
        if (!evening.IsSettled) throw new Refusal("INVALID_LIVE_GAME_STATUS");
        if (!pick.IsPaid)
        {
            book.Points += Reward(club, evening, pick).lp;
            Score(club, book, evening, pick);
            pick.IsPaid = true;
        }
        (book.Stars, book.ToldStars) = (null, pick);
        return new { lp = book.Points };
    }

    /// <summary>Adds an evening to its own season.</summary>
    public static void Score(Club club, PickBook book, Evening evening, StarPick pick)
    {
        if (evening.Season != book.Season || pick.IsPaid) return;
        var won = Reward(club, evening, pick);
        Picks.Score(book, "P", pick.Day).Add(won.right, slots, won.lp);
    }
}
