namespace Server;

/// <summary>The league of a club, from the draw to the title.</summary>
static class Leagues
{
    const int remembered = 20;
    const string mode = "LEAGUE";

    public static LeagueTable Table(Club club) => club.Tables.Read<LeagueTable>("league");

    [Get("/leagues/@current")]
    public static object Current(Club club)
    {
        Lessons.Did(club, Lessons.League);
        var (season, unseen) = (LeaguePlay.Of(club), club.Part<UnseenGames>());
        if (season.IsCutOff && unseen.Find(mode) is { } game)
        {
            season.IsCutOff = false;
            return Again(club, season, game);
        }
        unseen.Watched(mode);
        return Show(club, season);
    }

    /// <summary>The program begins anew: a game that was on when it ended is shown again.</summary>
    public static void Begin(Club club) => club.Part<LeagueSeason>().IsCutOff = club.Part<UnseenGames>().Find(mode) is not null;

    static object Again(Club club, LeagueSeason season, object game) =>
        new { league = LeagueDocument.Head(club, season, status: "DONE"), team = club.Team, gameTip = club.GameTip, checkDelay = 0, gameResult = game };

    static object Show(Club club, LeagueSeason season)
    {
        var document = LeagueDocument.Of(club, season);
        SeeNews(season);
        return document;
    }

    /// <summary>The news come just once before the next game, wherever they are read.</summary>
    public static void SeeNews(LeagueSeason season)
    {
        if (season.Status == "FEED" && !season.IsCutOff) GoOn(season);
    }

    static void GoOn(LeagueSeason season)
    {
        if (season.Mode == "PR" || LeaguePlay.WinnerOf(season.Series[season.Mode]) == 0) season.Status = "READY";
        else LeaguePlay.NextSeries(season);
    }

    [Post("/leagues/@current/play")]
    public static object Play(Club club, bool playForce, string autoPlayOption = "")
    {
        var season = LeaguePlay.Of(club);
        // The lessons begin their step anew when an answer was lost.
        if (season.Status == "FEED" && Lessons.IsRunning(club) && club.Part<UnseenGames>().Find(mode) is { } lost) return Again(club, season, lost);
        if (season.Status != "READY") throw new Refusal("INVALID_LEAGUE_STATUS");
        SingleGame.Check(club, playForce);
        club.Charge(new Good(Good.Energy, Table(club).Energy));

        var before = club.Part<LeagueLines>().Clubs.ToDictionary(c => c.Key, c => GameLine.Copy(c.Value));
        club.Part<LeagueLines>().Before = before.GetValueOrDefault(club.Id) ?? [];
        var story = new LeagueStory(club, season);
        int told = season.NewsBefore = club.Part<NewsFeed>().LastNo;
        season.Before = season.LineOf(club.Id);
        var (game, others) = LeaguePlay.Play(club, season);
        var (side, other) = game.Home.Club == club ? (game.Home, game.Away) : (game.Away, game.Home);
        var exps = AfterGame.Train(side, game);
        var dice = new Dice((uint)(game.Seed + season.Round * 7919));
        AfterGame.Tire(side, ref dice);
        story.Tell(side, other, side == game.Home);
        club.Did("LEAGUE_PLAY");
        Lessons.Did(club, Lessons.Game);
        if (game.Winner == side) club.Did("LEAGUE_WIN");
        var pay = Table(club).Of(season.Grade);
        int ap = season.Pay = game.ResultOf(club) switch { > 0 => pay.Win, 0 => pay.Draw, _ => pay.Loss };
        var result = new GameResult(game, club, mode)
        {
            Season = (of, player) => before.GetValueOrDefault(of.Id)?.GetValueOrDefault(player), ShowSeason = season.Mode == "PR", Exps = exps,
            Reward = club.Pay(new Good(Good.Ap, ap)), CompleteAchvs = club.CompleteAchvs, Tier = c => LadderPlay.TierOf(club, c), Others = others.Select(o => new
            {
                homeBadgeCode = o.Home.Club.Profile.Badge, homeTeamName = o.Home.Club.Profile.Name, awayBadgeCode = o.Away.Club.Profile.Badge, awayTeamName = o.Away.Club.Profile.Name,
                homeScore = o.Home.Runs, awayScore = o.Away.Runs,
            }),
        };
        club.Part<UnseenGames>().Keep(mode, result);
        // The news come first when they have something new to ask, but not between a series and its end.
        bool isAsked = Lessons.IsRunning(club) || News.Questions(club, told) > 0;
        if (season.Status == "FEED" && (!isAsked || season.Mode != "PR" && LeaguePlay.WinnerOf(season.Series[season.Mode]) != 0)) GoOn(season);
        return new { team = club.Team, gameTip = club.GameTip, checkDelay = 0, gameResult = result, teams = LeagueDocument.Teams(club, season) };
    }

    [Post("/leagues/@current/proceed")]
    public static object Proceed(Club club)
    {
        var season = LeaguePlay.Of(club);
        switch (season.Status)
        {
            case "CREATED":
                LeaguePlay.Open(club);
                if (Lessons.IsRunning(club)) season.Status = "FEED";            // the news have the last word
                Lessons.Did(club, Lessons.Season);
                break;
            case "TITLE_HOLDER": LeaguePlay.BeginPostSeason(season); break;
            case "POST_SEASON" when LeaguePlay.IsIn(season, club.Id):
                season.Status = "READY";
                LeagueStory.Announce(club, season);
                break;
            case "POST_SEASON": LeaguePlay.PlaySeries(club, season); break;
            case "POST_SEASON_END":
                season.Status = "CHAMPION";
                foreach (var friend in club.Part<FriendTies>().Friends.Where(f => season.Clubs.Exists(c => c.Id == f.Club))) friend.Title = friend.Club == season.Champion ? club.Now : 0;
                if (season.Champion == club.Id)
                {
                    club.Did("LEAGUE_TITLE");
                    club.Part<FriendTies>().Title = club.Now;
                    LeagueStory.Say(club, "champion");
                }
                break;
            case "CHAMPION": season.Status = "RESULT"; break;
            default: throw new Refusal("INVALID_LEAGUE_STATUS");
        }
        return Show(club, season);
    }

    [Post("/leagues/@current/reward/titleholder")]
    public static object TitleReward(Club club)
    {
        var season = LeaguePlay.Of(club);
        if (season.Status != "TITLE_HOLDER" || season.TitleRewardTaken || !new LeagueLeaders(club, season).OwnLeads) throw new Refusal("INVALID_LEAGUE_STATUS");
        season.TitleRewardTaken = true;
        int titleReward = Table(club).Titles[0].Count;
        club.Pay(Table(club).Titles);
        var thanks = new LocalText("Your club is among the title holders.", "우리 선수가 리그 타이틀을 차지했습니다.", "自チームの選手がタイトルを獲得しました。", "我隊球員奪得聯盟個人獎項。", "Tu club está entre los ganadores de títulos.");
        return new { reward = new { content = thanks.In(club.Profile.Language), ap = titleReward }, team = club.Team };
    }

    /// <summary>What the season brings: for the place, the final and the title.</summary>
    public static List<(LocalText Name, Good[] Goods)> Rewards(Club club, LeagueSeason season)
    {
        int rank = season.PlaceOf(club.Id);
        var pay = Table(club).Of(season.Grade);
        var rewards = new List<(LocalText, Good[])> { (new LocalText("No. {0}", "{0}위", "{0}位", "第{0}名", "N.º {0}").Fill(rank), [new(Good.Ap, pay.Place[rank - 1])]) };
        if (season.Champion == club.Id) rewards.Add((new("Champion", "우승", "優勝", "冠軍", "Campeón"), pay.Champion));
        else if (season.IsFinalist(club.Id)) rewards.Add((new("Finalist", "준우승", "準優勝", "亞軍", "Finalista"), pay.Finalist));
        return rewards;
    }

    [Post("/leagues/@current/reward")]
    public static object SeasonReward(Club club)
    {
        var season = LeaguePlay.Of(club);
        if (season.Status != "RESULT") throw new Refusal("INVALID_LEAGUE_STATUS");
        var reward = PostBox.Deliver(club, [.. Rewards(club, season).SelectMany(r => r.Goods)]);
        var (own, rank) = (season.Find(club.Id), season.PlaceOf(club.Id));
        season.Past.Add(new() { Grade = season.Grade, Rank = rank, Wins = own.Wins, Draws = own.Draws, Losses = own.Losses });
        if (season.Past.Count > remembered) season.Past.RemoveRange(0, season.Past.Count - remembered);
        int grade = club.Profile.Grade;
        club.Profile.Grade = LeagueGrades.Next(season, club.Id);
        // A champion has had the last word already.
        if (season.Champion != club.Id) LeagueStory.Say(club, season.IsFinalist(club.Id) ? "finalist" : "seasonEnd", ("rank", LocalText.Same(rank)));
        if (club.Profile.Grade != grade) LeagueStory.Say(club, club.Profile.Grade > grade ? "gradeUp" : "gradeDown", ("grade", LeagueGrades.Name(club.Profile.Grade)));
        if (club.Profile.Grade > grade) club.Did("LEAGUE_GRADE");
        club.Profile.HighGrade = Math.Max(club.Profile.HighGrade, club.Profile.Grade);
        club.Part<TopRuns>().Follow(HasWonTop(club, season), club.Profile.Grade == LeagueGrades.Highest);
        (season.Renewals, season.GivenUp) = (0, 0);
        LeaguePlay.Draw(club, season);
        Lessons.Did(club, Lessons.Reward);
        return club.Took(reward, tellsDeeds: true);
    }

    static bool HasWonTop(Club club, LeagueSeason season) => season.Grade == LeagueGrades.Highest && season.Champion == club.Id;

    /// <summary>For the club's page: a title counts there as soon as it is won, also while its reward waits.</summary>
    public static TopRuns RunsOf(Club club)
    {
        var (season, runs) = (club.Part<LeagueSeason>(), club.Part<TopRuns>());
        if (season.Status is not ("CHAMPION" or "RESULT") || !HasWonTop(club, season)) return runs;
        int titles = runs.Titles + 1;
        return new() { Stays = runs.Stays, MostStays = runs.MostStays, Titles = titles, MostTitles = Math.Max(runs.MostTitles, titles) };
    }

    static int GiveUpPrice(Club club, LeagueSeason season) => season.GivenUp > 0 ? Table(club).GiveUpAp : 0;

    /// <summary>Ends the season without a reward; the next one stays in the same grade.</summary>
    [Post("/leagues/@current/giveup")]
    public static object GiveUp(Club club)
    {
        var season = LeaguePlay.Of(club);
        if (season.Status != "READY" || season.Mode != "PR") throw new Refusal("INVALID_LEAGUE_STATUS");
        if (GiveUpPrice(club, season) is > 0 and var price) club.Charge(new Good(Good.Ap, price));
        (season.Penalty, season.Renewals, season.GivenUp) = (true, 0, season.GivenUp + 1);
        club.Part<TopRuns>().Titles = 0;
        LeaguePlay.Draw(club, season);
        return LeagueDocument.Of(club, season);
    }

    /// <summary>What the next new draw costs; none when there is no further one.</summary>
    public static int? RenewalPrice(Club club, LeagueSeason season) => season.Renewals < Table(club).Renewal.Most ? Table(club).Renewal.Cash[season.Renewals] : null;

    [Post("/leagues/@renew")]
    public static object Renew(Club club, bool useTicket)
    {
        var season = LeaguePlay.Of(club);
        if (season.Status != "CREATED" || RenewalPrice(club, season) is not { } price) throw new Refusal("INVALID_LEAGUE_STATUS");
        club.Charge(useTicket ? new Good(Table(club).Renewal.Item) : new Good(Good.Cash, price));
        season.Renewals++;
        LeaguePlay.Draw(club, season);
        return LeagueDocument.Of(club, season);
    }

    // ---- looking around

    [Get("/leagues/@current/schedule")]
    public static object Schedule(Club club)
    {
        var season = LeaguePlay.Of(club);
        if (season.IsCutOff) return Current(club);              // it would tell how the last game ended
        var document = new Dictionary<string, object?> { ["league"] = LeagueDocument.Head(club, season), ["giveupEnabled"] = season.Mode == "PR" && season.Status == "READY" };
        if (season.Mode != "PR")
        {
            LeagueDocument.AddSeries(document, club, season);
            return document;
        }
        document["teams"] = LeagueDocument.Teams(club, season);
        document["games"] = season.Games.ConvertAll(g => g.View);
        if (GiveUpPrice(club, season) is > 0 and var price) document["giveupItem"] = new { paymentType = Good.Ap, ap = price };
        return document;
    }

    /// <summary>The path names the club by its id here, and by its number in the league for its page.</summary>
    [Get("/leagues/@current/teams/{teamId}/schedule")]
    public static object ScheduleOf(Club club, int teamId)
    {
        var season = LeaguePlay.Of(club);
        if (season.Clubs.All(c => c.Id != teamId)) throw new Refusal("NOT_EXIST_TEAM");
        return new { league = LeagueDocument.Head(club, season), teams = LeagueDocument.Teams(club, season, teamId), games = LeaguePlay.GamesOf(season, teamId).Select(g => g.View), giveupEnabled = false };
    }

    [Get("/leagues/@current/teams/{no}")]
    public static object Team(Club club, int no)
    {
        var season = LeaguePlay.Of(club);
        var row = season.Clubs.Find(c => c.No == no) ?? throw new Refusal("NOT_EXIST_TEAM");
        var other = club.Server.Clubs.Get(row.Id);
        LeaguePlay.SetStarter(season, other);
        return TeamInfo.Profile(other, club, isOver: !LeaguePlay.PlaysOn(season, other.Id));
    }

    [Get("/leagues/@current/ranks")]
    public static object Ranks(Club club)
    {
        var season = LeaguePlay.Of(club);
        return new Dictionary<string, object?> { ["league"] = LeagueDocument.Head(club, season, ofRounds: true), ["records"] = new LeagueLeaders(club, season).Records, ["version"] = season.No };
    }
}
