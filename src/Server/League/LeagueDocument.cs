using System.Globalization;

namespace Server;

/// <summary>The state of a league as the client shows it: which members there are depends on the status.</summary>
static class LeagueDocument
{
    public static Dictionary<string, object?> Of(Club club, LeagueSeason season)
    {
        var language = club.Profile.Language;
        var document = new Dictionary<string, object?>
        {
            ["league"] = Head(club, season), ["autoPlayReqDelay"] = 1, ["autoPlayRoundDelay"] = 1, ["isAvailableAutoPlay"] = true,
            // A game has changed the players, whatever comes after it.
            ["roster"] = club.Roster,
        };
        void With(string name, object? value) => document[name] = value;
        switch (season.Status)
        {
            case "CREATED":
                With("team", club.Team);
                With("teams", Teams(club, season));
                With("gradeInfo", LeagueGrades.Info(season.Grade, language));
                With("records", season.Past.ConvertAll(p => new { grade = p.Grade, gradeName = LeagueGrades.Name(p.Grade, language), rank = p.Rank, winCnt = p.Wins, drawCnt = p.Draws, loseCnt = p.Losses }));
                With("penalty", season.Penalty);
                With("tier", LadderPlay.TierOf(club, club));
                With("tutorialStep", Lessons.Step(club));
                With("renewalInfo", new
                {
                    enabled = Leagues.RenewalPrice(club, season) is not null, cnt = season.Renewals + 1, price = Leagues.RenewalPrice(club, season) ?? 0,
                    ticketCnt = club.Count(club.Tables.Read<LeagueTable>("league").Renewal.Item),
                });
                break;
            case "READY":
                With("teams", Teams(club, season));
                With("feedCnt", News.Marks(club));
                With("mainInfo", NextGame(club, season));
                break;
            case "FEED":
                With("teams", Teams(club, season));
                With("feeds", News.Open(club));
                break;
            case "TITLE_HOLDER":
                var leaders = new LeagueLeaders(club, season);
                With("team", club.Team);
                With("completeAchvs", club.CompleteAchvs);
                With("award", new
                {
                    leagueRanks = leaders.Ranks, fielders = Array.Empty<object>(), pitchers = Array.Empty<object>(), mvp = leaders.Mvp,
                    titleHolderReward = leaders.OwnLeads && !season.TitleRewardTaken, version = season.No,
                });
                break;
            case "POST_SEASON" or "POST_SEASON_END":
                AddSeries(document, club, season);
                break;
            case "CHAMPION":
                With("team", club.Server.Clubs.Get(season.Champion).Team);
                With("mvp", new LeagueLeaders(club, season).MvpOf(season.Champion));
                With("completeAchvs", club.CompleteAchvs);
                break;
            case "RESULT":
                With("team", club.Team);
                With("teams", Teams(club, season, isEnd: true));
                With("nextGrade", LeagueGrades.Info(LeagueGrades.Next(season, club.Id), language));
                With("rewards", Leagues.Rewards(club, season).Select(r => new
                {
                    rewardName = Named(club, r.Name.In(language), r.Goods), ap = r.Goods.Where(g => g.Code == Good.Ap).Sum(g => g.Count),
                    imgPath = r.Goods.Where(g => g.Code != Good.Ap).Select(g => club.PictureOf(g.Code)).LastOrDefault(""),
                }));
                With("completeAchvs", club.CompleteAchvs);
                break;
        }
        return document;
    }

    // The line has a place of its own for points only.
    static string Named(Club club, string reward, Good[] goods)
    {
        Good[] others = [.. goods.Where(g => g.Code != Good.Ap)];
        var colon = club.Profile.Language is "JA" or "TW" ? "：" : ": ";
        return others.Length == 0 ? reward : reward + colon + Boards.Text(club, others);
    }

    /// <summary>With the round or the game of the series that comes next; on demand always with the rounds.</summary>
    public static object Head(Club club, LeagueSeason season, bool ofRounds = false, string? status = null)
    {
        // At its end a season has played all its rounds, whoever won the last series.
        var (next, last) = season.Status == "RESULT" || ofRounds && season.Mode != "PR" ? (LeaguePlay.Rounds, LeaguePlay.Rounds)
            : season.Mode == "PR" ? (Math.Min(season.Round, LeaguePlay.Rounds), LeaguePlay.Rounds)
            : (Math.Min(season.Round, 7), season.Series[season.Mode].Count);
        return new
        {
            leagueId = season.No, ownTeamId = club.Id, grade = season.Grade, gradeName = LeagueGrades.Name(season.Grade, club.Profile.Language), leagueMode = season.Mode,
            nextRoundNo = next, maxRoundNo = last, status = status ?? season.Status,
        };
    }

    /// <summary>The standings; in the post season the best seed stands first. At a season's end the clubs move from there to their final places.</summary>
    public static object Teams(Club club, LeagueSeason season, int own = 0, bool isEnd = false) => season.Clubs.OrderBy(c => isEnd ? season.PlaceOf(c.Id) : c.Rank).Select(c =>
    {
        var other = club.Server.Clubs.Get(c.Id);
        return new
        {
            teamId = c.Id, no = c.No, winCnt = c.Wins, loseCnt = c.Losses, drawCnt = c.Draws, rank = isEnd ? season.PlaceOf(c.Id) : c.Rank, prevRank = isEnd ? c.Rank : c.PrevRank, teamName = other.Profile.Name, badgeCode = other.Profile.Badge,
            overall = other.Overall, ownTeam = c.Id == (own == 0 ? club.Id : own), winScore = c.WinScore, contChampCnt = c.Titles, tier = LadderPlay.TierOf(club, other),
        };
    });

    public static void AddSeries(Dictionary<string, object?> document, Club club, LeagueSeason season)
    {
        document["teams"] = Teams(club, season);
        document["games"] = season.Series.ToDictionary(s => s.Key, s => s.Value.ConvertAll(g => g.View));
    }

    /// <summary>Whom the club meets next; nobody while a game that was cut off waits to be seen, while titles are awarded, nor before it has begun, while the clubs can be drawn anew.</summary>
    public static Club? Opponent(Club club, LeagueSeason season)
    {
        if (season.IsCutOff || season.Status is not ("READY" or "FEED" or "POST_SEASON") || Next(season) is not { } next) return null;
        return next.Home != club.Id && next.Away != club.Id ? null : club.Server.Clubs.Get(next.Home == club.Id ? next.Away : next.Home);
    }

    static LeagueGame? Next(LeagueSeason season) => season.Mode == "PR" ? season.Games.ElementAtOrDefault(season.Round - 1) : season.Series[season.Mode].Find(g => !g.IsOver);

    static object NextGame(Club club, LeagueSeason season)
    {
        var games = season.Mode == "PR" ? season.Games : season.Series[season.Mode];
        var next = Next(season)!;
        var lines = club.Part<LeagueLines>();
        int Starter(Club side) => KeyPlayers.Starter(side.Lineup);
        object Card(Club side) => new CardView(club.World.Find(Starter(side))!, side.Lineup.Find(Starter(side)), club.Server, club.Profile.Language) { PlaysFor = side, PlaysIn = side.Lineup };
        object Record(Club side)
        {
            var line = lines.Of(side.Id, Starter(side)) ?? new();
            return new { pitEra = line.EarnedRuns.ToString("0.00", CultureInfo.InvariantCulture), pitK = line.pitK, pitW = line.pitW };
        }
        var (home, away) = (club.Server.Clubs.Get(next.Home), club.Server.Clubs.Get(next.Away));
        foreach (var side in new[] { home, away }) LeaguePlay.SetStarter(season, side);
        return new
        {
            homeTeam = home.Simple(LadderPlay.TierOf(club, home)), awayTeam = away.Simple(LadderPlay.TierOf(club, away)), homePitcherWrapper = Card(home), awayPitcherWrapper = Card(away), homeRank = season.Find(home.Id).Rank, awayRank = season.Find(away.Id).Rank,
            homePitcherRecord = Record(home), awayPitcherRecord = Record(away), games = games.ConvertAll(g => g.View),
        };
    }

    // The club beside its next opponent, with the place of each figure in the league.
    public static object Comparison(Club club, LeagueSeason season, bool focus = false)
    {
        var next = LeaguePlay.Next(season) ?? season.Games[^1];
        var totals = season.Clubs.ToDictionary(c => c.Id, c => club.Part<LeagueLines>().Total(c.Id));
        int Rank(int id, Func<GameLine, double> figure, bool least = false) => 1 + totals.Count(t => least ? figure(t.Value) < figure(totals[id]) : figure(t.Value) > figure(totals[id]));
        object Side(int id)
        {
            var (team, row, line) = (club.Server.Clubs.Get(id), season.Find(id), totals[id]);
            return new
            {
                teamName = team.Profile.Name, badgeCode = team.Profile.Badge, rank = row.Rank, winCnt = row.Wins, drawCnt = row.Draws, loseCnt = row.Losses, tier = LadderPlay.TierOf(club, team),
                batAvg = line.Average.ToString("0.000", CultureInfo.InvariantCulture), batObp = line.OnBase.ToString("0.000", CultureInfo.InvariantCulture),
                batHr = line.batHr, batSb = line.batSb, batBb = line.batBb, pitEra = line.EarnedRuns.ToString("0.00", CultureInfo.InvariantCulture),
                batAvgRank = Rank(id, l => l.Average), batObpRank = Rank(id, l => l.OnBase), batHrRank = Rank(id, l => l.batHr), batSbRank = Rank(id, l => l.batSb),
                batBbRank = Rank(id, l => l.batBb), pitEraRank = Rank(id, l => l.EarnedRuns, least: true),
            };
        }
        return new { type = "COMPARE", home = Side(next.Home), away = Side(next.Away), enable = true, focus };
    }
}
