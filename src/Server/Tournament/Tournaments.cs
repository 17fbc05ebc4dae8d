namespace Server;

/// <summary>Two tournaments a day: a club enters, prepares for each round, votes for the winner and takes its reward.</summary>
static class Tournaments
{
    const int announced = 6, remembered = 5;

    [Get("/tournament")]
    public static object Entrance(Club club) => CupDocument.Apply(club, CupPlay.Of(club));

    [Get("/tournament/@current")]
    public static object Current(Club club) => CupDocument.Current(club, Back(club));

    static Cup Back(Club club)
    {
        var cup = CupPlay.Of(club);
        cup.IsWatching = false;
        return cup;
    }

    /// <summary>The program begins anew.</summary>
    public static void Begin(Club club)
    {
        var cup = club.Part<Cup>();
        if (cup.IsWatching) (cup.IsWatched, cup.IsWatching) = (false, false);
    }

    [Post("/tournament/apply")]
    public static object Apply(Club club)
    {
        var cup = CupPlay.Of(club);
        if (!cup.Applied) Enter(club, cup);             // else sent again, because its answer was lost
        var view = JsonSerializer.SerializeToNode(CupDocument.Current(club, cup), Json.Answers)!;
        return new { applyStatus = "SUCCESS", team = club.Team, info = view["info"], completeAchvs = club.CompleteAchvs };
    }

    static void Enter(Club club, Cup cup)
    {
        var table = CupPlay.Table(club);
        if (club.Now >= table.Begins(cup.No)) throw new Refusal("NOT_TOURNAMENT_APPLY_TIME");
        SingleGame.Check(club);
        if (!CupPlay.Fits(club, cup, table.Of(cup.No))) throw new Refusal("CANNOT_TOURNAMENT_APPLY");
        club.Charge(table.Apply);
        (cup.Applied, cup.Place) = (true, CupPlay.PlaceFor(club, cup));
        CupNews.Prepare(club, cup);
    }

    // ---- the bracket

    [Get("/tournament/rounds/{roundNo}")]
    public static object Round(Club club, string roundNo)
    {
        var cup = Back(club);
        return roundNo switch
        {
            "@final" => CupDocument.Final(club, cup),
            "@sidea" => CupDocument.Side(club, cup, 0),
            "@sideb" => CupDocument.Side(club, cup, 1),
            _ => int.TryParse(roundNo, out int round) && round >= 1 && round <= cup.Rounds ? CupDocument.Own(club, cup, round) : throw new Refusal("INVALID_REQUEST"),
        };
    }

    [Post("/tournament/poll/{slotNo}")]
    public static object Vote(Club club, int slotNo)
    {
        var cup = CupPlay.Of(club);
        if (slotNo is not (1 or 2) || !CupVotes.IsOpen(club, cup)) throw new Refusal("INVALID_REQUEST");
        cup.Vote = slotNo;
        return CupDocument.Final(club, cup);
    }

    /// <summary>The club's last game; without one nothing.</summary>
    [Get("/tournament/result")]
    public static object Result(Club club)
    {
        CupPlay.Of(club).Watch();
        return Game(club, CupPlay.Mode);
    }

    [Get("/tournament/final")]
    public static object Final(Club club)
    {
        var cup = CupPlay.Of(club);
        if (cup.IsOver && cup.PlaceOf(club.Id, cup.Rounds) > 0) cup.Watch();
        return Game(club, CupPlay.Final);
    }

    static object Game(Club club, string mode)
    {
        CupPlay.Of(club);
        return club.Part<UnseenGames>().Find(mode) is { } game ? new { gameTip = club.GameTip, checkDelay = 0, gameResult = game } : new { };
    }

    /// <summary>Another club, with the starter of its next round.</summary>
    [Get("/tournament/teams/{teamId}")]
    public static object Team(Club club, int teamId)
    {
        var other = club.Server.Clubs.Get(teamId);
        if (other.IsComputer) other.Lineup.NextStarter = CupPlay.Of(club).Next - 1;
        return TeamInfo.Profile(other, club);
    }

    // ---- before the next game

    [Get("/tournament/roster")]
    public static object Roster(Club club)
    {
        var cup = CupPlay.Of(club);
        return club.RosterOf(CupPlay.Team(club, cup), isOver: !cup.IsIn(club.Id) && !CupDocument.HasSecret(club, cup));
    }

    /// <summary>Holds for this and all later tournaments.</summary>
    [Post("/tournament/strategy")]
    public static object SetStrategy(Club club, string strategy)
    {
        var cup = CupPlay.Of(club);
        Strategies.Apply(club.Lineup.Standing(), strategy);             // refuses what can't be
        foreach (var record in strategy.Split('|', StringSplitOptions.RemoveEmptyEntries)) cup.Strategy[int.Parse(record[..record.IndexOf('=')])] = record[(record.IndexOf('=') + 1)..];
        foreach (int gone in cup.Strategy.Keys.Where(id => club.Lineup.Find(id) is null).ToList()) cup.Strategy.Remove(gone);
        return new { feeds = CupNews.View(club, cup) };
    }

    [Get("/tournament/feeds")]
    public static object Feeds(Club club) => new { feeds = CupNews.View(club, CupPlay.Of(club)) };

    [Post("/tournament/feeds/{roundNo}/{feedNo}/{replyNo}")]
    public static object Reply(Club club, int roundNo, int feedNo, int replyNo)
    {
        var cup = CupPlay.Of(club);
        if (!cup.Applied || roundNo != cup.Next) throw new Refusal("ALREADY_REPLY", new { team = club.Team, feeds = CupNews.View(club, cup) });
        CupNews.Reply(club, cup, feedNo, replyNo);
        return new { team = club.Team, roster = club.Roster, feeds = CupNews.View(club, cup) };
    }

    // ---- rewards

    [Post("/tournament/reward")]
    public static object Reward(Club club)
    {
        var cup = Over(club);
        if (!cup.Applied || cup.RewardTaken) throw new Refusal("CANNOT_RECV_REWARD");
        cup.RewardTaken = true;
        return Pay(club, CupPlay.Table(club).Reward(cup.LastRoundOf(club.Id), cup.Rounds));
    }

    [Post("/tournament/pollReward")]
    public static object VoteReward(Club club)
    {
        var cup = Over(club);
        if (!CupPlay.HasVotedWell(cup) || cup.VoteRewardTaken) throw new Refusal("CANNOT_RECV_REWARD");
        cup.VoteRewardTaken = true;
        return Pay(club, CupPlay.Table(club).PollReward);
    }

    static Cup Over(Club club) => CupPlay.Of(club) is { IsOver: true } cup ? cup : throw new Refusal("CANNOT_RECV_REWARD");

    static object Pay(Club club, Good[] goods) => club.Took(club.Pay(goods), tellsDeeds: true);

    // ---- the calendar

    [Get("/tournament/schedule")]
    public static object Schedule(Club club)
    {
        var (cup, table) = (CupPlay.Of(club), CupPlay.Table(club));
        return Enumerable.Range(cup.IsOver ? cup.No + 1 : cup.No, announced).Select(no => new
        {
            no = CupDocument.NumberOf(table, no), condName = CupDocument.Condition(club, no, no == cup.No ? cup.Limit : 0), condDescr = $"{1 << table.maxRoundNo}",
            rewardGrade = CupDocument.Champion(club), startDate = table.Begins(no),
        });
    }

    [Get("/tournament/winners")]
    public static object Winners(Club club)
    {
        var table = CupPlay.Table(club);
        object Team(int id) => club.Server.Clubs.Get(id).Simple();
        return CupPlay.Past(club, remembered).Select(p => new { tmNo = CupDocument.NumberOf(table, p.No), condName = CupDocument.Condition(club, p.No, p.Limit), firstTeam = Team(p.First), secondTeam = Team(p.Second) });
    }
}
