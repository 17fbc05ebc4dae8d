namespace Server;

/// <summary>The games of one evening that can be picked, as far as they are known at a time.</summary>
sealed class Evening
{
    readonly Club club;
    readonly PickTable table;
    readonly long now;

    public Evening(Club club, int day) => (this.club, Day, table, now) = (club, day, PickTable.Of(club), club.Now);

    public int Day { get; }

    // Each evening of a series brings other clubs, so that every club has its turn. They needn't be played for somebody who only wants to know the hours.
    TopGame[] Games
    {
        get
        {
            if (field is not null) return field;
            var all = club.Server.TopLeague.On(Day);
            return field = [.. all.Skip(Day % TopLeague.Series * table.Games % all.Length).Take(table.Games)];
        }
    }

    public long First => table.Day.GameAt(Day, 0);
    public long Last => table.Day.GameAt(Day, table.Games - 1);
    public int Season => ServerClock.Season(First);
    public bool IsOpen => now < Last;
    public bool IsSettled => now >= table.Day.ResultAt(Day, table.Games);
    /// <summary>When there is something new to see: the results, and then the next day's games.</summary>
    public long News => IsSettled ? table.Day.Start(Day + 1) : table.Day.ResultAt(Day, table.Games);
    /// <summary>For whoever waits for a game also its end, with which the counting begins.</summary>
    public long NewsOf(int no) => table.Day.EndOf(Day, no - 1) is var end && now < end ? end : News;
    /// <summary>What all points of this day are multiplied with, in percent.</summary>
    public int Bonus => ServerClock.Weekday(First) == table.BonusDay.Weekday ? table.BonusDay.Ratio : 100;

    /// <summary>What a player's deed is worth tonight, with what this day adds.</summary>
    public int Worth(Card card, string record) => (TopRecord.Worth(table, card, record) * Bonus + 50) / 100;
    public static Evening Today(Club club) => new(club, PickTable.Of(club).Day.Of(club.Now));

    public TopGame Find(int no) => no >= 1 && no <= table.Games ? Games[no - 1] : throw new Refusal("INVALID_BET");
    public long StartOf(int no) => table.Day.GameAt(Day, no - 1);
    public string StatusOf(int no) => now < StartOf(no) ? "READY" : now < table.Day.EndOf(Day, no - 1) ? "PLAYING" : "FINISHED";
    public string Status => IsOpen ? "READY" : IsSettled ? "CLOSED" : StatusOf(table.Games) == "PLAYING" ? "PLAYING" : "CALCULATING";

    /// <summary>The game, if it can still be picked.</summary>
    public TopGame Open(int no) => Find(no) is var game && StatusOf(no) == "READY" ? game : throw new Refusal("BETTING_TIMEOUT");

    // ---- answers

    public object Date
    {
        get
        {
            var date = ServerClock.InKorea(First);
            return new { year = date.Year, month = date.Month, day = date.Day, dayOfWeek = ServerClock.Weekday(First) };
        }
    }

    // The deeds of the player pick are shown with what it adds to them.
    public object Events => Bonus == 100 ? [] : new[] { new { eventType = "WTP_SUCCESS", ratio = Bonus } };

    /// <summary>The answer member "schedules", with the clubs picked so far.</summary>
    public IEnumerable<object> Schedules(IReadOnlyDictionary<int, string>? picked) => Games.Select((game, i) =>
    {
        int no = i + 1;
        bool isOver = StatusOf(no) == "FINISHED";
        var (away, home) = (new TopRecord(club, game.Away, Day), new TopRecord(club, game.Home, Day));
        int share = Share(away, home, no);
        return new
        {
            no, time = StartOf(no), status = StatusOf(no), stadiumName = club.World.Clubs[game.Home.Code].City.In(club.Profile.Language), awayScore = isOver ? game.Away.Runs : 0, homeScore = isOver ? game.Home.Runs : 0,
            awayBet = (double)share, homeBet = 100.0 - share, away = Side(game.Away, away, no), home = Side(game.Home, home, no),
        };

        object Side(TopSide side, TopRecord record, int no)
        {
            var real = club.World.Clubs[side.Code];
            return new
            {
                teamCode = side.Code, teamName = real.Name.In(club.Profile.Language), shortTeamName = real.Nickname.In(club.Profile.Language), bet = picked?.GetValueOrDefault(no) == side.Code,
                teamRecord = record.Team, postSeason = LiveEvents.PostSeason(club, First) is { } on ? record.Since(table.Day.Of(on.From)) : null, sp = record.Pitcher(side.Starter),
            };
        }
    });

    // Managers look at the records too, but not only.
    int Share(TopRecord away, TopRecord home, int no) =>
        Math.Clamp((int)(48 + 70 * (away.WinShare - home.WinShare) + new Dice(Dice.Mix((uint)Day, (uint)no)).Around(8)), 12, 88);
}
