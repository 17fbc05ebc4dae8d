namespace Server;

/// <summary>Playing the events: matches are made when the player wants them, each game is waited for, and a win is paid when its reward is taken.</summary>
static class LiveEvents
{
    // The client asks again after so many seconds.
    const int pollSeconds = 1;
    const string zone = "EZONE", managers = "SPECIAL_CHALLENGE";

    internal static EventTable Table(Club club) => club.Tables.Read<EventTable>("events");

    /// <summary>The days on which the real clubs play for their title, while they last.</summary>
    public static (long From, long Until)? PostSeason(Club club, long time) => Array.Find(Table(club).Events, e => e.TypeCode == "PS_CHALLENGE")?.At(time);

    // ---- where an event stands

    static (LiveEvent Event, EventRun Run) Find(Club club, int id) =>
        Array.Find(Table(club).Events, e => e.Key == id) is { } live ? (live, Run(club, live)) : throw new Refusal("INVALID_REQUEST");

    static EventRun Run(Club club, LiveEvent live)
    {
        var runs = club.Part<EventBook>().Runs;
        if (!runs.TryGetValue(live.Key, out var run)) runs[live.Key] = run = new();
        bool isReady = club.Now >= run.Ready, isOver = run.Status != EventRun.None && club.Now >= run.Until;
        if (run.Status == EventRun.Creating && isReady) run.Status = EventRun.Created;
        if (run.Status == EventRun.Playing && isReady) run.Status = EventRun.Finished;
        // A game that nobody has watched in time still pays.
        if (run.Status == EventRun.Finished && isOver) run.Status = run.IsWin ? EventRun.Reward : EventRun.Created;
        // The last game stays: it may have been lost while the event ended. One that was cut off is shown before anything new.
        if (run.Status == EventRun.Created && isOver && !club.Part<EventBook>().CutOff.ContainsKey(live.Key)) runs[live.Key] = run = new() { Day = run.Day, Played = run.Played, Former = run.Others.LastOrDefault() };
        if (run.Day != ServerClock.Day(club.Now)) (run.Day, run.Played) = (ServerClock.Day(club.Now), 0);
        return run;
    }

    static bool IsReport(LiveEvent live) => live.TypeCode == "SCOUT_REPORT";
    // The challenges pay again for a match that is won already.
    static bool IsDone(LiveEvent live, EventRun run) => live.Always && run.Won.Count == live.Matches.Length;
    static bool IsUsedUp(LiveEvent live, EventRun run) => live.MaxPlayCnt > 0 && run.Played >= live.MaxPlayCnt;
    // Whoever left during the last game comes back to its result, which a closed event would keep from him.
    static bool IsUnseen(EventRun run) => run.Status is EventRun.Playing or EventRun.Finished;
    static bool IsSeen(Club club, LiveEvent live, EventRun run) => !IsUnseen(run) && club.Part<UnseenGames>().Find(Mode(live.Key)) is null;
    static bool HasReward(Club club, LiveEvent live, EventRun run) => run.Status == EventRun.Reward && IsSeen(club, live, run);

    /// <summary>The program begins anew: a game that was on when it ended is shown again. Its points wait for that no longer than the event lasts.</summary>
    public static void Begin(Club club)
    {
        var (book, games) = (club.Part<EventBook>(), club.Part<UnseenGames>().Results);
        book.CutOff = book.Runs.Where(r => games.ContainsKey(Mode(r.Key))).ToDictionary(r => r.Key, r =>
            club.Now < r.Value.Until && games[Mode(r.Key)].TryGetProperty("rewardForHome", out var pay) ? pay.GetProperty("ap").GetInt32() : 0);
    }

    /// <summary>Those that are on, and others as long as a game or a reward of theirs waits.</summary>
    [Get("/liveEvent")]
    public static object List(Club club) => new
    {
        liveEvents = Table(club).Events.Select(live => (Live: live, Run: Run(club, live), On: live.At(club.Now))).Where(e => e.On is not null || e.Run.Status != EventRun.None).Select(e => new
        {
            typeCode = e.Live.TypeCode, key = $"{e.Live.Key}", name = e.Live.Name.In(club.Profile.Language), imgPath = $"itemAttr/{e.Live.Picture}.png",
            endDate = End(club, e.Live, e.Run, e.On), refreshDate = End(club, e.Live, e.Run, e.On),
            @new = e.Live.Matches.Length > 0 && e.Run.Status == EventRun.None || HasReward(club, e.Live, e.Run), // what waits stands first
            clear = e.Live.TypeCode == zone ? ExcitingZone.IsUsedUp(club) : (IsDone(e.Live, e.Run) || IsUsedUp(e.Live, e.Run)) && IsSeen(club, e.Live, e.Run), // a game left midway is seen first
            rewardable = HasReward(club, e.Live, e.Run), unseen = e.Run.Status != EventRun.None && !IsSeen(club, e.Live, e.Run),
        }),
    };

    /// <summary>Today the lucky machine of the shop is among the events.</summary>
    internal static bool IsZoneOn(Club club) => Table(club).Events.Any(e => e.TypeCode == zone && e.At(club.Now) is not null);

    // Used up, it goes on at midnight. A game left midway can still be seen when its event is over.
    static long End(Club club, LiveEvent live, EventRun run, (long From, long Until)? on)
    {
        if (run.Status == EventRun.None) return on!.Value.Until;
        long midnight = ServerClock.Midnight(club.Now);
        if (club.Now >= run.Until) return IsSeen(club, live, run) ? run.Until : midnight;
        return IsUsedUp(live, run) ? Math.Min(run.Until, midnight) : run.Until;
    }

    [Get("/specialChallenges/{id}")]
    public static object Status(Club club, int id) => new { scId = id, status = Find(club, id).Run.Status, checkDelay = pollSeconds };

    [Post("/specialChallenges/{id}/matches")]
    public static object Create(Club club, int id)
    {
        var (live, run) = Find(club, id);
        if (live.Matches.Length == 0) throw new Refusal("INVALID_REQUEST");
        if (run.Status != EventRun.None) return new { };
        if (live.At(club.Now) is not { } on) throw new Refusal("INVALID_SC_STATUS");
        Watched(club, id);
        (run.Status, run.Ready, run.From, run.Until) = (EventRun.Creating, club.Now + 1000 * pollSeconds, on.From, on.Until);
        // Nobody is met in two events at once, nor twice running.
        var runs = club.Part<EventBook>().Runs.Values;
        foreach (var match in live.Matches) run.Others.Add(ComputerClubs.Near(club, match.Strength, c => c.Id != run.Former && !runs.Any(r => r.Others.Contains(c.Id))).Id);
        // Where few clubs are as strong as wanted, the later matches are still the harder ones.
        run.Others = [.. run.Others.OrderBy(id => club.Server.Clubs.Get(id).Overall)];
        return new { };
    }

    // ---- the matches

    static bool IsOpen(EventRun run, int no) => no == 1 || run.Won.Contains(no - 1);

    // The first win's reward is ours, so that the next win brings less.
    static bool IsPaid(EventRun run, int no) => run.Won.Contains(no) && !(run.Status == EventRun.Reward && run.Last == no && run.IsFirst);

    /// <summary>With the last game, which clients show that haven't done so: it may have been left before its end.</summary>
    [Get("/specialChallenges/{id}/lobby")]
    public static object Lobby(Club club, int id)
    {
        var (live, run) = Find(club, id);
        if (run.Status is EventRun.None or EventRun.Creating) throw new Refusal("INVALID_SC_STATUS");
        var lastGame = IsUnseen(run) ? null : club.Part<UnseenGames>().Find(Mode(id));
        if (lastGame is not null)
        {
            club.Part<UnseenGames>().Told(Mode(id), lastGame);
            club.Part<EventBook>().CutOff.Remove(id);
        }
        return new
        {
            team = club.Team, gameResult = lastGame, scId = id, status = run.Status, playCnt = run.Played, maxPlayCnt = live.MaxPlayCnt, lastPlayMatchNo = run.Last, firstWin = run.IsFirst, matchDateId = int.Parse($"{ServerClock.InKorea(run.From):yyyyMMdd}"),
            matchRefreshDate = run.Until, dailyRefreshDate = ServerClock.Midnight(club.Now), endDate = run.Until,
            matches = live.Matches.Select((match, i) => new
            {
                matchNo = i + 1, matchClear = run.Won.Contains(i + 1), open = IsOpen(run, i + 1), otherTeam = Opponent(club.Server.Clubs.Get(run.Others[i])),
                rewards = new[] { Prize(club, "FIRST_CLEAR", IsReport(live) && IsPaid(run, i + 1) ? match.NotClear : match.First), Prize(club, "CLEAR", match.Clear), Prize(club, "NOT_CLEAR", match.NotClear) }.OfType<object>(),
                consumes = match.Consumes.Select(c => new { consumeType = c.Code is Good.Ap or Good.Cash or Good.Energy or Good.Ticket ? c.Code : "ITEM", itemAttrCode = c.Code, imgPath = club.PictureOf(c.Code), amount = c.Count }),
            }),
            completeRewards = live.Complete.Select(p => new { clearCnt = p.ClearCnt, rewardable = run.Won.Count >= p.ClearCnt && !run.Taken.Contains(p.ClearCnt), received = run.Taken.Contains(p.ClearCnt), items = Items(club, p.Goods) }),
        };
    }

    internal static object Opponent(Club other) => new
    {
        teamName = other.Profile.Name, badgeCode = other.Profile.Badge, overall = other.Overall, deckTeamCode = other.Lineup.DeckTeam, deckYear = other.Lineup.DeckYear, deckGrade = other.Lineup.DeckGrade,
    };

    static object? Prize(Club club, string type, Good[] goods) => goods.Length == 0 ? null : new { rewardType = type, pickType = "FIXED", items = Items(club, goods) };

    internal static IEnumerable<object> Items(Club club, Good[] goods) =>
        goods.Select(g => new { itemAttrCode = club.CodeOf(g), imgPath = club.PictureOf(g.Code), name = club.ItemOf(g.Code).Name.In(club.Profile.Language), amount = g.Count, prob = 100 });

    // ---- a game

    [Post("/specialChallenges/{id}/matches/{matchNo}")]
    public static object Play(Club club, int id, int matchNo)
    {
        var (live, run) = Find(club, id);
        if (run.Status != EventRun.Created) throw new Refusal("INVALID_SC_STATUS");
        if (matchNo < 1 || matchNo > live.Matches.Length || !IsOpen(run, matchNo) || IsDone(live, run)) throw new Refusal("INVALID_SC_MATCH");
        if (IsUsedUp(live, run)) throw new Refusal("EXCEED_SC_PLAY_CNT");
        SingleGame.Check(club);
        var match = live.Matches[matchNo - 1];
        club.Charge(match.Consumes);
        var (team, other) = (SingleGame.Team(club), club.Server.Clubs.Get(run.Others[matchNo - 1]));
        var game = SingleGame.Play(club, other);
        bool isWin = game.Winner == game.Home;
        (run.Status, run.Ready, run.Last, run.IsWin, run.IsFirst) = (EventRun.Playing, club.Now + 1000 * pollSeconds, matchNo, isWin, isWin && !run.Won.Contains(matchNo));
        run.Played++;
        if (run.IsFirst) run.Won.Add(matchNo);
        Count(club, live, isWin);
        club.Part<UnseenGames>().Keep(Mode(id), new(game, club, "SINGLE") { Reward = isWin || match.NotClear.Length == 0 ? null : club.Pay(match.NotClear), CompleteAchvs = club.CompleteAchvs });
        return Begun(club, team, other);
    }

    /// <summary>What is shown until the game's result is there.</summary>
    internal static object Begun(Club club, Lineup team, Club other) => new
    {
        homeTeam = club.Simple(), awayTeam = other.Simple(), homeRoster = club.RosterOf(team), awayRoster = other.Roster, spNo = team.NextStarter, checkDelay = pollSeconds, gameTip = club.GameTip, team = club.Team,
    };

    // Games under its former name, "EVENT_", were watched long ago.
    static string Mode(int id) => $"CHALLENGE_{id}";

    static void Watched(Club club, int id)
    {
        club.Part<UnseenGames>().Watched(Mode(id));
        club.Part<EventBook>().CutOff.Remove(id);
    }

    /// <summary>A manager's challenge was won in a game that is still to be shown.</summary>
    internal static bool HidesWin(Club club) => Array.Exists(Table(club).Events, e => e.TypeCode == managers && club.Part<UnseenGames>().IsWon(Mode(e.Key)));

    static void Count(Club club, LiveEvent live, bool isWin)
    {
        switch (live.TypeCode)
        {
            case "SC_DC_ENERGY": club.Did("SC_ENERGY_PLAY"); break;
            case "SC_DC_TICKET": club.Did("SC_TICKET_PLAY"); break;
            case managers or "PS_CHALLENGE":
                club.Did("SC_GM_PLAY");
                if (isWin && live.TypeCode == managers) club.Did("SC_GM_WIN");
                break;
        }
    }

    /// <summary>The same game until it has been left for the lobby, or the next one is played.</summary>
    [Get("/specialChallenges/{id}/result")]
    public static object Result(Club club, int id)
    {
        var run = Find(club, id).Run;
        if (run.Status == EventRun.Playing || club.Part<UnseenGames>().Find(Mode(id)) is not { } game) throw new Refusal("INVALID_SC_STATUS");
        if (run.Status == EventRun.Finished) run.Status = run.IsWin ? EventRun.Reward : EventRun.Created;
        club.Part<EventBook>().CutOff.Remove(id);
        return new { team = club.Team, gameResult = game };
    }

    /// <summary>What the match has brought, and every prize that its win has reached. Who asks again gets nothing more.</summary>
    [Post("/specialChallenges/{id}/reward")]
    public static object Take(Club club, int id)
    {
        var (live, run) = Find(club, id);
        if (run.Status != EventRun.Reward) return new { team = club.Team };
        run.Status = EventRun.Created;
        Watched(club, id);
        var match = live.Matches[run.Last - 1];
        var reward = club.Pay(run.IsFirst ? match.First : IsReport(live) ? match.NotClear : match.Clear);
        var prizes = live.Complete.Where(p => run.Won.Count >= p.ClearCnt && !run.Taken.Contains(p.ClearCnt)).ToList();
        run.Taken.AddRange(prizes.Select(p => p.ClearCnt));
        return new { reward, completeReward = prizes.Count == 0 ? null : club.Pay(prizes.SelectMany(p => p.Goods)), team = club.Team };
    }
}
