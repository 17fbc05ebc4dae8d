namespace Server;

/// <summary>A club's games in its friend league, and the prize at the end.</summary>
static class FriendLeaguePlay
{
    public const string Mode = "FRIEND_LEAGUE";
    const int tacticSeconds = 20, honoured = 5;

    /// <summary>The league's day, from 1.</summary>
    public static int Day(FriendLeague league, Club club) => (int)Math.Min(FriendLeagueLife.Days(club.Server), (club.Now - league.Started) / ServerClock.OneDay + 1);

    /// <summary>Begins the next home game, if today has one left.</summary>
    [Post("/friendLeagues/@current/play")]
    public static object Play(Club club)
    {
        var (league, ties) = (FriendLeagues.Own(club), club.Part<FriendLeagueTies>());
        var own = league.Find(club.Id)!;
        if (league.Started == 0 || FriendLeagueLife.IsOver(club.Server, league, club.Now)) throw new Refusal("INVALID_FRIEND_LEAGUE_STATUS");
        if (own.Home.Count >= Day(league, club) * Friends.Table(club).League.GamesPerDay) throw new Refusal("EXCEED_FRIEND_LEAGUE_GAME_LIMIT");
        SingleGame.Check(club);
        // Who has become too strong since it began is held back.
        if (!FriendLeagueLife.HasDeck(league, club)) throw new Refusal("INVALID_FRIEND_LEAGUE_OPTION");
        var team = SingleGame.Team(club);
        if (ties.Game != own.Home.Count || !KeyPlayers.IsOf(team, ties.Offer)) (ties.Game, ties.Offer) = (own.Home.Count, KeyPlayers.Offer(club, team));
        var other = club.Server.Clubs.Get(league.Guest(own, ties.Game).Club);
        SingleGame.SetStarter(club, other);
        return new
        {
            state = "TACTIC", team = club.Team, homeTeam = club.Simple(), awayTeam = other.Simple(), homeRoster = club.RosterOf(team), awayRoster = other.Roster, spNo = team.NextStarter,
            tacticTimeout = tacticSeconds, keyPlayers = KeyPlayers.View(club, ties.Offer),
        };
    }

    /// <summary>A game that has begun counts, also if the day has ended meanwhile. Whoever didn't get the answer gets it again.</summary>
    [Post("/friendLeagues/@current/tactics/{no}")]
    public static object Decide(Club club, int no)
    {
        var (league, ties, unseen) = (FriendLeagues.Own(club), club.Part<FriendLeagueTies>(), club.Part<UnseenGames>());
        if (ties.Offer.Count > 0)
        {
            SingleGame.Check(club);
            var own = league.Find(club.Id)!;
            var other = club.Server.Clubs.Get(league.Guest(own, ties.Game).Club);
            SingleGame.SetStarter(club, other);
            var game = SingleGame.Play(club, new GameSide(other, form: FriendLeagueLife.HeldBack(league, other)), KeyPlayers.Choose(ties.Offer, no), FriendLeagueLife.HeldBack(league, club));
            ties.Offer = [];
            var score = new FriendLeague.Score { Runs = game.Home.Runs, Against = game.Away.Runs };
            if (ties.Game < own.Home.Count) own.Home[ties.Game] = score;
            else own.Home.Add(score);
            unseen.Keep(Mode, new(game, club, Mode));
        }
        return new { gameResult = unseen.Find(Mode) ?? throw new Refusal("INVALID_FRIEND_LEAGUE_STATUS"), gameTip = club.GameTip, checkDelay = 0, team = club.Team };
    }

    [Get("/friendLeagues/@current/schedule")]
    public static object Schedule(Club club)
    {
        var league = FriendLeagues.Own(club);
        var own = league.Find(club.Id)!;
        object Game(FriendLeague.Member home, int no)
        {
            var score = home.Home.ElementAtOrDefault(no);
            return new { homeTeamId = home.Club, awayTeamId = league.Guest(home, no).Club, homeScore = score?.Runs ?? 0, awayScore = score?.Against ?? 0, status = score is null ? "READY" : "FINISHED" };
        }
        int games = league.Started == 0 ? 0 : league.Members.Count - 1;
        return new
        {
            teams = FriendLeagueView.Teams(league, club), atkGames = Enumerable.Range(0, games).Select(no => Game(own, no)),
            // The other members in the order in which they receive this one.
            defGames = Enumerable.Range(0, games).Select(no => Game(league.Members[(league.Members.IndexOf(own) + games - no) % league.Members.Count], no)),
        };
    }

    [Get("/friendLeagues/roster")]
    public static object Roster(Club club) => new { roster = club.RosterOf(SingleGame.Team(club)) };

    /// <summary>Pays once; whoever asks again gets the same answer.</summary>
    [Post("/friendLeagues/@current/finish")]
    public static object Finish(Club club)
    {
        FriendLeagueLife.All(club);
        var ties = club.Part<FriendLeagueTies>();
        bool isNew = ties.League > 0;
        var league = club.Server.Shared.Find<FriendLeague>(isNew ? ties.League : ties.Last);
        if (league is null || !FriendLeagueLife.IsOver(club.Server, league, club.Now)) throw new Refusal("INVALID_FRIEND_LEAGUE_STATUS");
        var prizes = FriendLeagueLife.TypeOf(club.Server, league).Prizes;
        int myRank = league.Table().Find(s => s.Club == club.Id)!.Rank, myPrize = prizes.ElementAtOrDefault(myRank - 1);
        if (isNew)
        {
            (ties.League, ties.Last, ties.Offer) = (0, league.Id, []);
            if (myPrize > 0) club.Pay(new Good(Good.Ap, myPrize));
        }
        return new { league = FriendLeagueView.Of(league, club), topRankers = FriendLeagueView.Teams(league, club).Take(honoured), prizes, myPrize, myRank, completeAchvs = club.CompleteAchvs, team = club.Team };
    }
}
