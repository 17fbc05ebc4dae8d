namespace Server;

/// <summary>Leagues among friends: finding, founding, joining and leaving them.</summary>
static class FriendLeagues
{
    const int listed = 20, longestPassword = 4;
    static readonly int[] titleLength = [2, 10];

    static FriendTable.LeagueRules Rules(Club club) => Friends.Table(club).League;

    /// <summary>The list, or the league that the club is in, with its last game, which clients show that haven't done so: it may have been left before its end.</summary>
    [Get("/friendLeagues")]
    public static object Show(Club club) => Show(club, "");

    // Who has just typed the password sees it once more; nobody else can.
    static Dictionary<string, object?> Show(Club club, string password)
    {
        var leagues = FriendLeagueLife.All(club);
        var (ties, unseen) = (club.Part<FriendLeagueTies>(), club.Part<UnseenGames>());
        var lastGame = Of(club) is { Started: > 0 } ? unseen.Find(FriendLeaguePlay.Mode) : null;
        unseen.Told(FriendLeaguePlay.Mode, lastGame);
        if (Of(club) is { } own)
            return own.Started > 0 ? new() { ["dataType"] = "MAIN", ["info"] = FriendLeagueView.Begun(own, club), ["gameResult"] = lastGame } : new() { ["dataType"] = "WAIT", ["info"] = FriendLeagueView.Wait(own, club, password) };
        var answer = new Dictionary<string, object?>
        {
            ["dataType"] = "LIST", ["leagues"] = leagues.Where(l => !FriendLeagueLife.IsOver(club.Server, l, club.Now)).OrderBy(l => l.Started > 0).ThenBy(l => l.Closes).Take(listed).Select(l => FriendLeagueView.Of(l, club)),
        };
        if (ties.WasLeftOut) answer["leaveResult"] = new { team = club.Team, creator = ties.WasCreator, returnAp = ties.Returned, sponsorAp = ties.Given };
        ties.WasLeftOut = false;
        return answer;
    }

    static FriendLeague? Of(Club club) => club.Part<FriendLeagueTies>().League is > 0 and var id ? club.Server.Shared.Find<FriendLeague>(id) : null;

    // As it is now.
    static FriendLeague? Find(Club club)
    {
        FriendLeagueLife.All(club);
        return Of(club);
    }

    /// <summary>The club can play at home today or take its prize, or its league has begun without it.</summary>
    public static bool IsWaiting(Club club)
    {
        var ties = club.Part<FriendLeagueTies>();
        if (ties.League == 0 || Find(club) is not { } league) return ties.WasLeftOut;
        return league.Started > 0 && (FriendLeagueLife.IsOver(club.Server, league, club.Now) || league.Find(club.Id)!.Home.Count < FriendLeaguePlay.Day(league, club) * Rules(club).GamesPerDay);
    }

    /// <summary>The club's own league as it is now, where it must have one.</summary>
    public static FriendLeague Own(Club club) => Find(club) ?? throw new Refusal("NOT_EXIST_FRIEND_LEAGUE");

    // ---- founding

    [Get("/friendLeagues/@new")]
    public static object Offer(Club club)
    {
        var rules = Rules(club);
        return new
        {
            types = rules.Types.GroupBy(t => t.Category).ToDictionary(g => g.Key, g => g.Reverse().Select(t => FriendLeagueView.Type(t, club))), overallOptions = rules.OverallOptions, createAp = rules.CreateAp,
            familyDecks = club.World.Clubs.Values.Where(c => c.Code == c.Today).ToDictionary(c => c.Code, c => new[] { c.Code }),
            overallTypeNames = Enumerable.Range(1, rules.OverallTypes.Length).Select(no => FriendLeagueView.Limit(no, club)), rewardImgPath = club.PictureOf(Good.Ap), version = 2,
            // Who founds a league plays in it, so it can't ask for what his own team doesn't meet.
            unfitDecks = club.World.Clubs.Values.Where(c => c.Code == c.Today && !FriendLeagueLife.HasDeck(new() { Deck = c.Code }, club)).Select(c => c.Code),
            unfitOverallTypes = Enumerable.Range(1, rules.OverallTypes.Length).Where(no => !FriendLeagueLife.Fits(new() { OverallType = no }, club, out _)),
        };
    }

    [Post("/friendLeagues/@new")]
    public static object Found(Club club, string typeCode, string title, int overallType, string pwd = "", string deckTeamCode = "")
    {
        if (Find(club) is { } founded && founded.Creator == club.Id) return WithTeam(club, pwd);         // sent again, because its answer was lost
        CheckFree(club);
        var rules = Rules(club);
        title = title.Trim();
        if (title.Length < titleLength[0] || title.Length > titleLength[1]) throw new Refusal("INVALID_FRIEND_LEAGUE_TITLE_LENGTH");
        if (TeamInfo.IsUnseen(title)) throw new Refusal("FORBIDDEN_WORD");
        if (pwd.Length > longestPassword) throw new Refusal("INVALID_FRIEND_LEAGUE_PASSWORD");
        var type = rules.Types.FirstOrDefault(t => t.TypeCode == typeCode) ?? throw new Refusal("INVALID_FRIEND_LEAGUE_OPTION");
        if (!rules.OverallOptions[type.Category].Contains(overallType) || deckTeamCode != "" && !club.World.Clubs.Values.Any(c => c.Today == deckTeamCode)) throw new Refusal("INVALID_FRIEND_LEAGUE_OPTION");
        var league = new FriendLeague { Title = LocalText.Same(title), Type = typeCode, Deck = deckTeamCode, OverallType = overallType, Creator = club.Id, Founded = club.Now };
        CheckTeam(league, club);
        int price = rules.CreateAp + type.SponsorAp + type.JoinAp;
        club.Charge(new Good(Good.Ap, price));
        league.Lock(pwd);
        Enter(club, FriendLeagueLife.Add(club.Server, league), price);
        return WithTeam(club, pwd);
    }

    static Dictionary<string, object?> WithTeam(Club club, string password)
    {
        var answer = Show(club, password);
        answer["team"] = club.Team;
        return answer;
    }

    static void CheckFree(Club club)
    {
        Friends.Own(club);
        if (Find(club) is not null) throw new Refusal("CANNOT_JOIN_FRIEND_LEAGUE");
    }

    public static void CheckTeam(FriendLeague league, Club club)
    {
        SingleGame.Check(club);
        if (!FriendLeagueLife.Fits(league, club, out int most)) throw most > 0 ? new Refusal("UNSUITABLE_OVERALL", new { overall = most }) : new Refusal("INVALID_FRIEND_LEAGUE_OPTION");
    }

    static void Enter(Club club, FriendLeague league, int paid)
    {
        league.Members.Add(new() { Club = club.Id, Paid = paid });
        club.Part<FriendLeagueTies>().League = league.Id;
    }

    // ---- joining and leaving

    static FriendLeague Open(Club club, int id, string password)
    {
        var league = FriendLeagueLife.All(club).Find(l => l.Id == id) ?? throw new Refusal("CANNOT_JOIN_FRIEND_LEAGUE");
        if (league.Started > 0) throw new Refusal("ALREADY_FRIEND_LEAGUE_STARTED");
        return league.Opens(password) ? league : throw new Refusal("INVALID_FRIEND_LEAGUE_PASSWORD");
    }

    /// <summary>Whom the club would meet. Until it joins, the league stays as it is for others.</summary>
    [Post("/friendLeagues/{friendLeagueId}")]
    public static object Visit(Club club, int friendLeagueId, string pwd = "")
    {
        var league = Open(club, friendLeagueId, pwd).Copy();
        if (!league.HasPlayers) FriendLeagueLife.Receive(league, club);
        return FriendLeagueView.Wait(league, club, "");
    }

    /// <summary>The last free place starts the league.</summary>
    [Post("/friendLeagues/{friendLeagueId}/join")]
    public static object Join(Club club, int friendLeagueId, string pwd = "")
    {
        if (Find(club)?.Id == friendLeagueId) return WithTeam(club, pwd);          // the same
        CheckFree(club);
        var league = Open(club, friendLeagueId, pwd);
        CheckTeam(league, club);
        int price = FriendLeagueLife.TypeOf(club.Server, league).JoinAp;
        club.Charge(new Good(Good.Ap, price));
        FriendLeagueLife.Receive(league, club);
        Enter(club, league, price);
        if (league.Members.Count == Rules(club).Teams) FriendLeagueLife.Start(club.Server, league, club.Now);
        return WithTeam(club, pwd);
    }

    /// <summary>Everything is paid back. Who founded a league can't leave the others alone.</summary>
    [Post("/friendLeagues/@current/leave")]
    public static object Leave(Club club)
    {
        var league = Own(club);
        bool creator = league.Creator == club.Id;
        if (league.Started > 0 || creator && league.Members.Count > 1) throw new Refusal("CANNOT_LEAVE_FRIEND_LEAGUE", new { creator = creator && league.Started == 0 });
        var member = league.Find(club.Id)!;
        league.Members.Remove(member);
        club.Part<FriendLeagueTies>().League = 0;
        club.Pay(new Good(Good.Ap, member.Paid));
        if (creator) FriendLeagueLife.Remove(club.Server, league);
        return new { creator, returnAp = member.Paid, team = club.Team };
    }

    /// <summary>Nobody waits for a club that nobody enters any more. What it has founded for itself ends with it; other players go on without it.</summary>
    public static void GiveUp(Club club)
    {
        if (Find(club) is not { } league) return;
        club.Part<FriendLeagueTies>().League = 0;
        if (league.Started == 0) league.Members.RemoveAll(m => m.Club == club.Id);
        if (league.Creator == club.Id && !league.Members.Exists(m => m.Club != club.Id && !ComputerClubs.Has(m.Club))) FriendLeagueLife.Remove(club.Server, league);
    }
}
