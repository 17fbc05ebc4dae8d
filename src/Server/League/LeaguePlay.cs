namespace Server;

/// <summary>Draws leagues, plays their rounds and leads a season to its end.</summary>
static class LeaguePlay
{
    const int clubs = 10, cycles = 3, seeds = 4;
    const int enough = 500;                     // tries: where few clubs are as strong, some come again
    public const int Rounds = (clubs - 1) * cycles;
    static readonly (string Mode, int Length)[] series = [("SP", 3), ("PO", 5), ("CS", 7)];

    public static LeagueSeason Of(Club club)
    {
        var season = club.Part<LeagueSeason>();
        if (season.Status == "") Draw(club, season);
        else if (season.Status == "CREATED") Expect(club, season);
        return season;
    }

    // Until the season begins the clubs stand as they are expected to end: with the players that they have now.
    static void Expect(Club club, LeagueSeason season)
    {
        int rank = 0;
        foreach (var row in season.Clubs.OrderByDescending(c => club.Server.Clubs.Get(c.Id).Overall)) row.Rank = row.PrevRank = ++rank;
    }

    /// <summary>Ten clubs of about the same strength, new ones each time.</summary>
    public static void Draw(Club club, LeagueSeason season)
    {
        season.No++;
        season.Grade = club.Profile.Grade;
        (season.Mode, season.Status, season.Round, season.Champion, season.TitleRewardTaken) = ("PR", "CREATED", 1, 0, false);
        Managers.Pass(club, club.Now, club.Now);            // else the clubs drawn now would be stronger a moment later
        var dice = new Dice((uint)(club.Id * 31 + season.No));
        var table = club.Tables.Read<LeagueTable>("league");
        // A club that is too strong for its grade meets stronger ones, but still wins more often.
        double usual = table.Of(season.Grade).Overall, own = (double)club.HighOverall / Lineup.Places;
        double middle = usual + Math.Max(0, own - usual) * table.Follow / 100;
        var ids = new List<int>();
        var crests = new HashSet<string> { club.Profile.Badge, club.Profile.Team };         // no two clubs look the same
        var known = season.Clubs.Select(c => c.Id).ToHashSet();
        for (int spread = -table.Spread, tries = 0; ids.Count < clubs - 1; spread = spread == table.Spread ? -table.Spread : spread + 1, tries++)
        {
            var near = ComputerClubs.About(club.Server, middle + spread).ToArray();
            int id = near[dice.Next(near.Length)];
            if (known.Contains(id) && tries < enough) continue;
            var other = club.Server.Clubs.Get(id).Profile;
            if (!other.Name.Equals(club.Profile.Name, StringComparison.OrdinalIgnoreCase) && crests.Add(other.Badge)) ids.Add(id);
        }
        ids.Insert(dice.Next(clubs), club.Id);
        season.Clubs = [.. ids.Select((id, i) => new LeagueClub { Id = id, No = i + 1 })];
        Expect(club, season);
        season.Games = [.. Enumerable.Range(1, Rounds).Select(round => Pairs(season, round).First(g => g.Home == club.Id || g.Away == club.Id))];
        (season.Series, season.Results) = ([], []);
        club.Part<LeagueLines>().Clubs = [];
    }

    // Everybody meets everybody once in nine rounds, and they take turns at home.
    static IEnumerable<LeagueGame> Pairs(LeagueSeason season, int round)
    {
        int turn = (round - 1) % (clubs - 1), cycle = (round - 1) / (clubs - 1);
        for (int i = 0; i < clubs / 2; i++)
        {
            int one = i == 0 ? clubs - 1 : (turn + i) % (clubs - 1), other = (turn - i + clubs - 1) % (clubs - 1);
            if ((i == 0 ? turn % 2 : i % 2) == cycle % 2) (one, other) = (other, one);
            yield return new() { Round = round, Home = season.Clubs[one].Id, Away = season.Clubs[other].Id };
        }
    }

    /// <summary>All games of any club; the results of the regular season are kept with those who played them.</summary>
    public static IEnumerable<LeagueGame> GamesOf(LeagueSeason season, int club) =>
        Enumerable.Range(1, Rounds).Select(round => season.Results.Find(g => g.Round == round && (g.Home == club || g.Away == club)) ?? Pairs(season, round).First(g => g.Home == club || g.Away == club));

    /// <summary>Nothing is kept of computer clubs, so their rotation follows the season.</summary>
    public static void SetStarter(LeagueSeason season, Club club)
    {
        if (club.IsComputer) club.Lineup.NextStarter = season.Played(club.Id) % club.Lineup.Starters.Count;
    }

    /// <summary>The next game of the regular season or the series, until that is over.</summary>
    public static LeagueGame? Next(LeagueSeason season) => season.Mode != "PR" ? season.Series[season.Mode].Find(g => !g.IsOver && !g.Canceled) : season.Games.ElementAtOrDefault(season.Round - 1);

    /// <summary>Plays the club's next game and, in the regular season, the others of the round.</summary>
    public static (BallGame Game, List<BallGame> Others) Play(Club club, LeagueSeason season)
    {
        var lines = club.Part<LeagueLines>();
        BallGame Play(LeagueGame game, int no)
        {
            var (home, away) = (club.Server.Clubs.Get(game.Home), club.Server.Clubs.Get(game.Away));
            uint seed = Dice.Mix((uint)(club.Id * 1000 + season.No), (uint)(season.Round * 10 + no + (season.Mode == "PR" ? 0 : 500 * season.Mode[0])));
            foreach (var side in new[] { home, away }) SetStarter(season, side);
            // the task from the news holds for one game
            var news = club.Part<NewsMemory>();
            GameSide Side(Club of) => new(of, key: of == club && news.Key is { } key && club.Lineup.First.Contains(key.Player) ? key : null);
            var played = new BallGame(Side(home), Side(away), seed);
            if (home == club || away == club) news.Key = null;
            (game.HomeRuns, game.AwayRuns) = (played.Home.Runs, played.Away.Runs);
            return played;
        }
        if (season.Mode != "PR")
        {
            var played = Play(Next(season)!, 0);
            AfterSeriesGame(season);
            return (played, []);
        }
        var own = Next(season)!;
        var result = Play(own, 0);
        var games = new List<BallGame> { result };
        int no = 0;
        foreach (var game in Pairs(season, season.Round))
        {
            if (game.Home == own.Home) continue;
            games.Add(Play(game, ++no));
            season.Results.Add(game);
        }
        season.Results.Add(own);
        foreach (var game in games)
        {
            var (home, away) = (season.Find(game.Home.Club.Id), season.Find(game.Away.Club.Id));
            if (game.Winner is null) (home.Draws, away.Draws) = (home.Draws + 1, away.Draws + 1);
            else if (game.Winner == game.Home) (home.Wins, away.Losses) = (home.Wins + 1, away.Losses + 1);
            else (away.Wins, home.Losses) = (away.Wins + 1, home.Losses + 1);
            lines.Add(game.Home);
            lines.Add(game.Away);
        }
        int rank = 0;
        foreach (var row in season.Clubs.OrderByDescending(c => c.WinScore).ThenByDescending(c => c.Wins).ThenBy(c => c.Rank).ToList()) (row.PrevRank, row.Rank) = (row.Rank, ++rank);
        season.Round++;
        season.Status = season.Round > Rounds ? "TITLE_HOLDER" : "FEED";
        games.Remove(result);
        return (result, games);
    }

    // ---- the post season

    public static void BeginPostSeason(LeagueSeason season)
    {
        season.Series = series.ToDictionary(s => s.Mode, _ => new List<LeagueGame>());
        (season.Mode, season.Status, season.Round) = ("SP", "POST_SEASON", 1);
        Arrange(season, Seed(season, seeds - 1), Seed(season, seeds));
    }

    /// <summary>Whether more games of this season await a club.</summary>
    public static bool PlaysOn(LeagueSeason season, int club) =>
        season.Mode == "PR" && season.Round <= Rounds || season.Champion == 0 && season.Find(club).Rank <= seeds && (season.Mode == "PR" || !season.Series.Values.Any(s => HasLost(s, club)));

    static bool HasLost(List<LeagueGame> series, int club) => series is [var game, ..] && (game.Home == club || game.Away == club) && WinnerOf(series) is not 0 and var winner && winner != club;

    static int Seed(LeagueSeason season, int rank) => season.Clubs.Find(c => c.Rank == rank)!.Id;

    // The better one is at home in odd games.
    static void Arrange(LeagueSeason season, int better, int other) => season.Series[season.Mode] =
        [.. Enumerable.Range(1, series.First(s => s.Mode == season.Mode).Length).Select(no => new LeagueGame { Round = no, Home = no % 2 == 1 ? better : other, Away = no % 2 == 1 ? other : better })];

    /// <summary>The winner of a series, 0 while it is open. A draw goes to the better seed.</summary>
    public static int WinnerOf(List<LeagueGame> games)
    {
        if (games.Count == 0) return 0;
        var (better, other) = (games[0].Home, games[0].Away);
        int wins = 0, losses = 0;
        foreach (var game in games)
        {
            if (!game.IsOver) continue;
            int winner = game.HomeRuns > game.AwayRuns ? game.Home : game.AwayRuns > game.HomeRuns ? game.Away : better;
            if (winner == better) wins++;
            else losses++;
        }
        int needed = games.Count / 2 + 1;
        return wins == needed ? better : losses == needed ? other : 0;
    }

    static void AfterSeriesGame(LeagueSeason season)
    {
        var games = season.Series[season.Mode];
        season.Round = games.Count(g => g.IsOver) + 1;
        season.Status = "FEED";
        if (WinnerOf(games) == 0) return;
        foreach (var game in games) if (!game.IsOver) game.Canceled = true;
    }

    /// <summary>After a series: the next one, or the champion.</summary>
    public static void NextSeries(LeagueSeason season)
    {
        int winner = WinnerOf(season.Series[season.Mode]);
        if (season.Mode == "CS")
        {
            season.Champion = winner;
            season.Find(winner).Titles++;
            season.Status = "POST_SEASON_END";
            return;
        }
        int seed = season.Mode == "SP" ? 2 : 1;
        (season.Mode, season.Status, season.Round) = (season.Mode == "SP" ? "PO" : "CS", "POST_SEASON", 1);
        Arrange(season, Seed(season, seed), winner);
    }

    // The club's own wins count all the same, but not for missions.
    static void PlayUnseen(Club club, LeagueSeason season)
    {
        if (Play(club, season).Game.Winner?.Club != club) return;
        club.Did("LEAGUE_WIN");
        NewsChoices.Discount(club, "LEAGUE_WIN");
    }

    /// <summary>Plays a series of others to its end.</summary>
    public static void PlaySeries(Club club, LeagueSeason season)
    {
        while (WinnerOf(season.Series[season.Mode]) == 0) PlayUnseen(club, season);
        NextSeries(season);
    }

    public static bool IsIn(LeagueSeason season, int club) => season.Series[season.Mode] is [var first, ..] && (first.Home == club || first.Away == club);

    // ---- the first season of those who are taught

    /// <summary>A drawn season begins.</summary>
    public static void Open(Club club)
    {
        var season = Of(club);
        if (season.Status != "CREATED") return;
        (season.Status, season.Penalty) = ("READY", false);
        LeagueStory.Open(club, season);
    }

    /// <summary>Plays all that is left of a season.</summary>
    public static void Complete(Club club)
    {
        var season = Of(club);
        while (season.Mode == "PR" && season.Round <= Rounds) PlayUnseen(club, season);
        if (season.Mode == "PR") BeginPostSeason(season);
        while (season.Status != "POST_SEASON_END") PlaySeries(club, season);
        if (season.Champion == club.Id) club.Did("LEAGUE_TITLE");
        season.Status = "RESULT";
    }
}
