namespace Server;

/// <summary>Climbing the ladder: a season in a group, against opponents that are looked for.</summary>
static class Ladder
{
    const string mode = "LADDER";
    const int pollSeconds = 1;

    /// <summary>With the last game, which clients show that haven't done so: it may have been left before its end.</summary>
    [Get("/ladders/@current")]
    public static object Current(Club club)
    {
        var (season, unseen) = (club.Part<LadderSeason>(), club.Part<UnseenGames>());
        season.Unseen = 0;
        season.IsCutOff = false;
        var lastGame = season is { Week: > 0, Result: null } ? unseen.Find(mode) : null;
        var answer = LadderDocument.Of(club, lastGame);
        season.IsGameOff = false;
        unseen.Told(mode, lastGame);
        season.TierSeen = season.Tier;
        return answer;
    }

    /// <summary>The program begins anew: a game that was on when it ended is shown again.</summary>
    public static void Begin(Club club) => club.Part<LadderSeason>().IsCutOff = club.Part<UnseenGames>().Find(mode) is not null;

    [Post("/ladders/@current/{ladderGroupCode}/join")]
    public static object Join(Club club, string ladderGroupCode)
    {
        var (world, season, table) = (LadderPlay.Of(club), club.Part<LadderSeason>(), LadderPlay.Table(club));
        if (season.Week > 0 && season.Code == ladderGroupCode) return LadderDocument.Of(club);          // sent again, because its answer was lost
        if (season.Week > 0 || !LadderDocument.Fits(club, table.Of(ladderGroupCode))) throw new Refusal("CANNOT_LADDER_JOIN");
        SingleGame.Check(club);
        int point = LadderPlay.StartOf(club), tier = table.TierOf(point);
        (season.Week, season.Code, season.Joined, season.Best, season.Tier, season.TierBefore, season.TierSeen) = (world.Week, ladderGroupCode, club.Now, point, tier, tier, tier);
        season.Days = new() { [ServerClock.Day(club.Now)] = point };
        world.Find(ladderGroupCode).Clubs.Add(new() { Id = club.Id, Point = point, Morning = point });
        club.Part<LadderLines>().Players = [];
        club.Did("LADDER_JOIN");
        return LadderDocument.Of(club);
    }

    // ---- the team that defends

    [Get("/ladders/@current/roster")]
    public static object Defence(Club club) => club.RosterOf(LadderPlay.Defence(club));

    [Post("/ladders/@current/roster")]
    public static object SetDefence(Club club)
    {
        SingleGame.Check(club);
        Running(club);
        club.Part<LadderDefence>().Team = club.Lineup.Rested();
        return LadderDocument.Of(club);
    }

    // ---- a game

    static (LadderSeason, LadderGroup, LadderClub) Running(Club club)
    {
        var (world, season) = (LadderPlay.Of(club), club.Part<LadderSeason>());
        if (season.Week != world.Week || season.Result is not null) throw new Refusal("INVALID_LADDER_STATUS");
        var group = world.Find(season.Code);
        return (season, group, group.Find(club.Id)!);
    }

    /// <summary>A game that was broken off before it was played goes on, and costs nothing again.</summary>
    [Post("/ladders/@current/play")]
    public static object Play(Club club, bool playForce)
    {
        var (season, group, own) = Running(club);
        var table = LadderPlay.Table(club);
        SingleGame.Check(club, playForce);
        if (!LadderDocument.HasPlayers(club, table.Of(season.Code))) throw new Refusal("CANNOT_LADDER_JOIN");
        long found = club.Now + 1000 * club.Luck.Next(table.MatchingSeconds[0], table.MatchingSeconds[1]);
        if (season.Match is null)
        {
            club.Charge(new Good(Good.Ticket, table.Ticket));
            var dice = new Dice(club.Luck.Seed());
            season.Match = new() { Other = LadderPlay.Opponent(table, group, own, season.Attacks is [var last, ..] ? last.Other : 0, ref dice).Id };
        }
        (season.Match.Found, season.Match.Until) = (found, found + 1000 * (table.TacticSeconds + 20));
        if (SingleGame.Team(club) is var team && !KeyPlayers.IsOf(team, season.Match.Offer)) season.Match.Offer = KeyPlayers.Offer(club, team);
        club.Part<UnseenGames>().Watched(mode);
        season.IsCutOff = false;
        return new { team = club.Team, point = own.Point, checkDelay = pollSeconds, tier = season.Tier };
    }

    /// <summary>Searches for a while, then waits for the tactic; who never sends one plays without.</summary>
    [Get("/ladders/@current/result")]
    public static object Result(Club club)
    {
        if (club.Part<UnseenGames>().Find(mode) is { } seen) return new { state = "FINISHED", team = club.Team, gameResult = seen };
        if (club.Part<LadderSeason>().Match is not { } match) return NoMatch(club);
        if (club.Now < match.Found) return new { state = "MATCHING" };
        if (club.Now < match.Until) return Found(club, match);
        Finish(club, match, null);
        return Result(club);
    }

    static object NoMatch(Club club)
    {
        club.Part<LadderSeason>().IsGameOff = false;
        return new { state = "NOT_MATCHED", team = club.Team, info = LadderDocument.Of(club) };
    }

    static object Found(Club club, LadderMatch match)
    {
        var (season, group, own) = Running(club);
        var other = club.Server.Clubs.Get(match.Other);
        SingleGame.SetStarter(club, other);
        var team = SingleGame.Team(club);
        int otherPoint = group.Find(match.Other)!.Point, tier = LadderPlay.Table(club).TierOf(otherPoint);
        return new
        {
            state = "TACTIC", gameType = mode, homeTeam = club.Simple(season.Tier), awayTeam = other.Simple(tier), homePoint = own.Point, awayPoint = otherPoint,
            homeRoster = club.RosterOf(team), awayRoster = other.Roster, spNo = team.NextStarter, keyPlayers = KeyPlayers.View(club, match.Offer), tacticTimeout = LadderPlay.Table(club).TacticSeconds,
        };
    }

    [Post("/ladders/@current/tactics/{no}")]
    public static object Choose(Club club, int no)
    {
        // Sent again, because its answer was lost: the game is there.
        if (club.Part<LadderSeason>().Match is { } match) Finish(club, match, KeyPlayers.Choose(match.Offer, no));
        else if (club.Part<UnseenGames>().Find(mode) is null) return NoMatch(club);
        return new { state = "PLAYING", gameTip = club.GameTip, checkDelay = pollSeconds };
    }

    static void Finish(Club club, LadderMatch match, KeyPlayer? key)
    {
        var (season, group, own) = Running(club);
        var table = LadderPlay.Table(club);
        var other = group.Find(match.Other)!;
        var game = SingleGame.Play(club, club.Server.Clubs.Get(match.Other), key);
        int result = game.ResultOf(club), rank = group.RankOf(own);
        var (gained, others) = LadderPlay.Book(table, own, other, result, LadderPlay.Floor(table, season));
        season.Match = null;
        season.Attacks.Remember(new(club.Now, match.Other, game.Home.Runs, game.Away.Runs, gained), LadderSeason.Logged);
        LadderPlay.Note(club, season, own, club.Now);
        club.Did("LADDER_PLAY");
        if (result > 0) club.Did("LADDER_WIN");
        var lines = club.Part<LadderLines>().Players;
        club.Part<LadderLines>().Before = GameLine.Copy(lines);
        var reward = club.Pay(table.Game.Pay.Of(game, club));
        season.Pay = reward.ap;
        club.Part<UnseenGames>().Keep(mode, new(game, club, mode)
        {
            Season = (of, player) => of == club ? lines.GetValueOrDefault(player) : LeagueLines.SoFar(club, of, player),
            Reward = reward, CompleteAchvs = club.CompleteAchvs, Tier = c => c == club ? season.Tier : table.TierOf(other.Point),
            More = new Dictionary<string, object?> { ["homePoint"] = own.Point - gained, ["homePointDelta"] = gained, ["awayPoint"] = other.Point - others, ["awayPointDelta"] = others, ["rankBefore"] = rank, ["rank"] = group.RankOf(own) },
        });
        GameLine.Add(lines, game.Home);
    }

    // ---- rewards

    [Post("/ladders/@current/{ladderGroupCode}/pointRewards")]
    public static object PointRewards(Club club, string ladderGroupCode)
    {
        LadderPlay.Table(club).Of(ladderGroupCode);
        return new { rewards = LadderDocument.Steps(club, []) };
    }

    static IEnumerable<LadderTable.PointRow> Due(Club club, LadderSeason season) =>
        LadderPlay.Table(club).PointRewards.Where(r => season.Week > 0 && r.Point <= season.Best && !season.Taken.Contains(r.Point));

    /// <summary>Pays the lowest step that was reached, or all of them, and tells which those are.</summary>
    [Post("/ladders/@current/pointReward")]
    public static object TakePointReward(Club club, bool all = false)
    {
        var season = club.Part<LadderSeason>();
        var due = Due(club, season).Take(all ? int.MaxValue : 1).ToList();
        if (due.Count == 0) throw new Refusal("CANNOT_RECV_REWARD");
        season.Taken.AddRange(due.Select(r => r.Point));
        var reward = club.Pay([.. due.Select(r => r.Goods)]);
        return new { reward, points = due.Select(r => r.Point), team = club.Team, roster = club.Roster };
    }

    /// <summary>Pays the place, and the point rewards that were reached but never taken. Then the next season can be joined.</summary>
    [Post("/ladders/@prev/reward")]
    public static object TakeSeasonReward(Club club, string option = "")
    {
        var season = club.Part<LadderSeason>();
        if (season.Result is not { } result) throw new Refusal(season.Carried > 0 && season.Week == 0 ? "ALREADY_RECV_REWARD" : "CANNOT_RECV_REWARD");
        var table = LadderPlay.Table(club);
        var reward = club.Pay([.. table.Rewards(table.Of(season.Code), result.Percent), .. Due(club, season).Select(r => r.Goods)], option);
        (season.Week, season.Result, season.Taken, season.Attacks, season.Defences, season.Unseen) = (0, null, [], [], [], 0);
        return club.Took(reward, tellsDeeds: true);
    }

    /// <summary>The club's own rank, as long as it hasn't seen its last game the one before it.</summary>
    internal static int RankOf(Club club, LadderGroup group) =>
        club.Part<UnseenGames>().Results.TryGetValue(mode, out var game) ? game.GetProperty("rankBefore").GetInt32() : group.RankOf(group.Find(club.Id)!);

    /// <summary>The same of its points.</summary>
    internal static int PointOf(Club club, LadderClub own) =>
        club.Part<UnseenGames>().Results.TryGetValue(mode, out var game) ? game.GetProperty("homePoint").GetInt32() : own.Point;

    /// <summary>The main screen's line: none before a season is joined.</summary>
    public static object? Line(Club club)
    {
        var season = club.Part<LadderSeason>();
        if (season.Week == 0) return null;
        var group = LadderPlay.Of(club).Find(season.Code);
        var own = season.Result?.Own ?? group.Find(club.Id)!;
        bool hasReward = season.Result is not null || Due(club, season).Any(), hasGame = season.Result is null && club.Part<UnseenGames>().Find(mode) is not null || season.Match is not null;
        return new
        {
            // Nothing tells of a game that is still to be shown.
            rank = season.Result?.Rank ?? RankOf(club, group), point = season.Result is null ? PointOf(club, own) : own.Point,
            protect = LadderPlay.IsProtected(club, season, club.Now),
            existReward = hasReward, gameWaits = hasGame, existNoti = season.Unseen > 0 && !hasReward && !hasGame,           // the news of an attack are worth less
        };
    }
}
