namespace Server;

/// <summary>Tells the club's season out of what has just happened: made before a game, it notices what the game has changed.</summary>
sealed class LeagueStory(Club club, LeagueSeason season)
{
    const int extras = 2, rout = 7, streak = 3, longStreak = 5, cold = 4, whiffs = 8, tired = 60, benched = 8, strong = 60, many = 7, early = 5;
    const int keyPlayers = 4, keyRounds = 4, contractRounds = 9, agentRounds = 9, yearRound = 14;
    static readonly int[] hits = [25, 50, 75, 100], homeRuns = [5, 10, 15, 20, 30], pitcherWins = [3, 5, 8, 10], clubWins = [10, 25, 50];

    readonly Dictionary<int, int> injuries = club.Lineup.Cards.ToDictionary(c => c.Id, c => c.Injury);
    readonly int rank = season.Find(club.Id).Rank, before = Streak(season, club.Id);
    readonly Dictionary<int, int> ranks = season.Clubs.ToDictionary(c => c.Id, c => c.Rank);
    readonly bool isRace = season.Mode == "PR";

    NewsMemory Memory => club.Part<NewsMemory>();

    /// <summary>Wins in a row, or below 0 defeats, as the season's games stand.</summary>
    public static int Streak(LeagueSeason season, int club)
    {
        int count = 0;
        foreach (var game in season.Games.Where(g => g.IsOver).Reverse())
        {
            int lead = (game.HomeRuns - game.AwayRuns) * (game.Home == club ? 1 : -1);
            if (lead == 0 || count != 0 && lead > 0 != count > 0) break;
            count += Math.Sign(lead);
        }
        return count;
    }

    public void Tell(GameSide side, GameSide other, bool isHome)
    {
        var best = side.Players.MaxBy(p => BallGame.Worth(p.Line))!;
        var speaker = side.Club.Luck.Pick(side.Fielders).Id;
        (string, LocalText)[] clubs = [("opponent", other.Club.Name), ("runs", LocalText.Same(side.Runs)), ("against", LocalText.Same(other.Runs))];

        void Say(string situation, int player, (string, LocalText)[]? more = null, bool isNeeded = false, string result = "")
        {
            (string, LocalText)[] places = [.. clubs, ("player", club.NameOf(player)), .. more ?? []];
            if ((isNeeded ? Wordings.SayAgain(club, situation, player, places) : Wordings.Say(club, situation, player, places)) is not { } entry) return;
            entry.GameResult = result;
            if (situation == "injuredInLineUp") entry.Injured = player;
            News.Tell(club, entry);
        }

        // What happened beside the result, the rarest first.
        var also = new List<(string Situation, int Player, (string, LocalText)[] More)>();
        void Also(bool holds, string situation, int player = 0, int count = 0)
        {
            if (holds) also.Add((situation, player == 0 ? speaker : player, count == 0 ? [] : [("count", LocalText.Same(count))]));
        }

        foreach (var own in club.Lineup.Cards)
        {
            int was = injuries.GetValueOrDefault(own.Id);
            Also(own.Injury > 0 && was == 0, "injury", own.Id);
            Also(own.Injury > 0 && was > 0 && club.Lineup.First.Contains(own.Id), "injuredInLineUp", own.Id);
            Also(own.Injury == 0 && was > 0, "return", own.Id);
        }
        if (isRace) Season(side, other, Also); else Greet(Also);
        foreach (var player in side.Players.Where(p => p.Line.batHr > 1)) Also(true, "homeRuns", player.Id, player.Line.batHr);
        foreach (var player in side.Pitchers.Where(p => p.Line.pitK >= whiffs)) Also(true, "strikeouts", player.Id, player.Line.pitK);
        if (club.Lineup.First.Select(club.Lineup.Find).FirstOrDefault(c => c?.Tiredness >= tired) is { } weary) Also(true, "tired", weary.Id);
        Also(best.Line.batHr == 1, "homeRun", best.Id);
        if (club.Luck.Chance(15)) Also(true, "groundCrew");
        if (club.Luck.Chance(15)) Also(isHome && side.Runs != other.Runs, side.Runs > other.Runs ? "crowdHappy" : "crowdSad");

        foreach (var (situation, player, more) in also.Take(extras).Reverse()) Say(situation, player, more);
        int told = club.Part<NewsFeed>().LastNo;
        bool isRuled = !isRace && side.Runs == other.Runs;              // a series counts a draw for one of them
        int lead = !isRuled ? side.Runs - other.Runs : season.Series[season.Mode][0].Home == club.Id ? 1 : -1;
        string how = !isRuled ? Result(side.Runs, other.Runs) : lead > 0 ? "drawWon" : "drawLost", result = lead > 0 ? "WIN" : lead < 0 ? "LOSE" : "";
        Say(how, speaker, isNeeded: isRuled, result: result);
        // Each result is told: rather in plain words than in the same.
        if (club.Part<NewsFeed>().LastNo == told && result != "") Say(result == "WIN" ? "win" : "loss", speaker, result: result);
        if (club.Part<NewsFeed>().LastNo == told) Say(how, speaker, isNeeded: true, result: result);
        Memory.MostRuns = Math.Max(Memory.MostRuns, side.Runs);
        Memory.LongestStreak = Math.Max(Memory.LongestStreak, Streak(season, club.Id));
        Memory.Next = AboutNext();
        if (isRace) Ask();                                      // last, so that what waits for an answer is found above the rest
    }

    static string Result(int runs, int against) => runs == against ? "draw"
        : runs > against ? against == 0 ? "shutoutWin" : runs - against >= rout ? "rout" : runs - against == 1 ? "closeWin" : "win"
        : runs == 0 ? "shutoutLoss" : against - runs >= rout ? "routed" : against - runs == 1 ? "closeLoss" : "loss";

    // Streaks, places and marks of the season. Each figure is the record's own.
    void Season(GameSide side, GameSide other, Action<bool, string, int, int> also)
    {
        var row = season.Find(club.Id);
        int now = Streak(season, club.Id);
        bool isRecord = now > Memory.LongestStreak && now >= longStreak, isSettled = season.Round > early;
        also(Memory.MostRuns > 0 && side.Runs > Math.Max(Memory.MostRuns, many), "recordRuns", 0, 0);
        also(isRecord, "recordStreak", 0, now);
        also(isSettled && row.Rank == 1 && rank != 1, "firstPlace", 0, 0);
        also(isSettled && row.Rank == season.Clubs.Count && rank != row.Rank, "lastPlace", 0, 0);
        also(!isRecord && now >= streak, "winStreak", 0, now);
        also(now <= -streak, "slump", 0, -now);
        also(before >= streak && now < 0, "streakEnded", 0, before);
        also(before <= -streak && now > 0, "slumpEnded", 0, -before);
        int wins = club.Part<Deeds>().Counts.GetValueOrDefault("LEAGUE_WIN") + 1;             // this one is counted after the news
        also(now > 0 && (clubWins.Contains(wins) || wins % 100 == 0), "milestoneClubWins", 0, wins);
        var lines = club.Part<LeagueLines>();
        foreach (var player in side.Players)
        {
            if (lines.Of(club.Id, player.Id) is not { } line) continue;
            // a mark is passed when the season stands at or above it, and stood below it before this game
            void Mark(int[] marks, string situation, int total, int today)
            {
                if (marks.LastOrDefault(m => m <= total && m > total - today) is > 0 and var mark) also(true, situation, player.Id, mark);
            }
            Mark(hits, "milestoneHits", line.batHit, player.Line.batHit);
            Mark(homeRuns, "milestoneHomeRuns", line.batHr, player.Line.batHr);
            Mark(pitcherWins, "milestonePitcherWins", line.pitW, player.Line.pitW);
        }
        Cold(side, also);
    }

    IEnumerable<OwnCard> Batters => club.Lineup.Cards.Where(c => !club.World.Find(c.Id)!.IsPitcher);

    // The best of those who have joined since the last game. Another card of a man who is here already is nobody new.
    void Greet(Action<bool, string, int, int> also)
    {
        var idle = Memory.Idle;
        var known = idle.Keys.Select(id => club.World.Find(id)!.Season.Person).ToHashSet();
        var newcomer = idle.Count == 0 ? null : Batters.Select(c => club.World.Find(c.Id)!).Where(c => !idle.ContainsKey(c.Id) && !known.Contains(c.Season.Person)).MaxBy(c => c.Overall);
        also(newcomer is not null, "newPlayer", newcomer?.Id ?? 0, 0);
        foreach (var card in Batters) if (idle.GetValueOrDefault(card.Id) is not { Length: 2 }) idle[card.Id] = [0, 0];
    }

    // Who has been without a hit for some games, and who hasn't played at all.
    void Cold(GameSide side, Action<bool, string, int, int> also)
    {
        Greet(also);
        var idle = Memory.Idle;
        foreach (var card in Batters)
        {
            var player = side.Fielders.Find(p => p.Id == card.Id);
            var (without, absent) = (idle[card.Id][0], idle[card.Id][1]);
            if (player is not null) (without, absent) = (player.Line.batHit > 0 ? 0 : without + (player.Line.batAb > 0 ? 1 : 0), 0);
            else absent++;
            idle[card.Id] = [without, absent];
            also(player is not null && without > 0 && without % cold == 0, "coldBat", card.Id, without);
            also(player is null && absent == benched && club.Lineup.Backups.Contains(card.Id), "benched", card.Id, absent);
        }
        foreach (var gone in idle.Keys.Where(id => club.Lineup.Find(id) is null).ToList()) idle.Remove(gone);
    }

    // What the manager is asked now and then.
    void Ask()
    {
        int played = season.Round - 1;
        // A contract speeds up a player's learning, as a booster does.
        if (played % contractRounds == contractRounds / 2
            && club.Lineup.First.Select(club.Lineup.Find).OfType<OwnCard>().Where(club.Learns).Select(c => club.World.Find(c.Id)!).Where(c => c.TakesBoosters).MaxBy(c => c.Overall + club.Luck.Next(20)) is { } star)
            Offer("contract", star.Id);
        if (played % agentRounds == agentRounds - 1) Offer("freeAgents", 0, entry => NewsChoices.AddAgents(club, entry, 0));
        if (played == yearRound) Offer("freeAgentYear", 0, entry => entry.Kind = "YEAR_FA");
        if (played % keyRounds == keyRounds - 1)
        {
            club.Part<NewsFeed>().Entries.RemoveAll(e => e.Kind == "KEY_PLAYER");       // only the latest choice counts
            if (LeaguePlay.PlaysOn(season, club.Id)) Offer("keyPlayer", 0, entry => (entry.Kind, entry.Keys) = ("KEY_PLAYER", KeyPlayers.Offer(club, count: keyPlayers)));
        }
        NewsChoices.AskMissions(club);
    }

    void Offer(string situation, int player, Action<NewsEntry>? fill = null)
    {
        var entry = Wordings.SayAgain(club, situation, player, ("player", club.NameOf(player)));
        fill?.Invoke(entry);
        News.Tell(club, entry);
    }

    // Rivals close by and the next game are told beside the comparison.
    NewsEntry? AboutNext()
    {
        if (LeaguePlay.Next(season) is not { } game) return null;
        var next = club.Server.Clubs.Get(game.Home == club.Id ? game.Away : game.Home);
        var own = season.Find(club.Id);
        int speaker = club.Lineup.Startings[0].Card;
        (string, LocalText)[] Places(Club opponent) => [("opponent", opponent.Name), ("round", LocalText.Same(season.Round))];
        if (!isRace) return Wordings.SayAgain(club, "nextInSeries", speaker, Places(next));
        NewsEntry? About(string situation, Club opponent, params (string, LocalText)[] more) => Wordings.Say(club, situation, speaker, [.. Places(opponent), .. more]);
        (string, LocalText) place = ("rank", LocalText.Same(own.Rank));
        // whoever stood on the other side of us before
        var passed = season.Clubs.Find(c => ranks[c.Id] == own.Rank && own.Rank < rank && c.Rank > own.Rank);
        var passing = season.Clubs.Find(c => c.Rank == own.Rank - 1 && own.Rank > rank && ranks[c.Id] > rank);
        if (passed is not null && About("passedRival", club.Server.Clubs.Get(passed.Id), place) is { } up) News.Tell(club, up);
        if (passing is not null && About("passedByRival", club.Server.Clubs.Get(passing.Id), place) is { } down) News.Tell(club, down);
        if (season.Clubs.Find(c => c.Rank == own.Rank + 1 && own.WinScore - c.WinScore == 1) is { } close && club.Luck.Chance(25) && About("rivalClose", club.Server.Clubs.Get(close.Id)) is { } behind) News.Tell(club, behind);
        int lead = next.Overall - club.Overall;
        return (lead > strong ? About("strongOpponent", next) : lead < -strong && season.Find(next.Id).Rank > own.Rank ? About("weakOpponent", next) : null) ?? Wordings.SayAgain(club, "nextOpponent", speaker, Places(next));
    }

    /// <summary>A season begins.</summary>
    public static void Open(Club club, LeagueSeason season)
    {
        Say(club, "seasonStart");
        Announce(club, season);
    }

    /// <summary>The first opponent of a season or series takes the place of the last one's.</summary>
    public static void Announce(Club club, LeagueSeason season) => club.Part<NewsMemory>().Next = new LeagueStory(club, season).AboutNext();

    /// <summary>The season's turning points: told each time, however many seasons a week has.</summary>
    public static void Say(Club club, string situation, params (string, LocalText)[] places) =>
        News.Tell(club, Wordings.SayAgain(club, situation, club.Lineup.Startings[0].Card, places));
}
