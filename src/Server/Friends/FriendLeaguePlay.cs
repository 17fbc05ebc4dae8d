namespace Server;

/// <summary>A club's games in its friend league, and the prize at the end.</summary>
static class FriendLeaguePlay
{
    const string mode = "FRIEND_LEAGUE";
    const int tacticSeconds = 20, honoured = 5;

    /// <summary>The league's day, from 1.</summary>
    public static int Day(FriendLeague league, Club club) => (int)Math.Min(FriendLeagueLife.Days(club.Server), (club.Now - league.Started) / FriendLeagueLife.Day + 1);

    /// <summary>The next home game: today's, if one is left.</summary>
    static (FriendLeague League, FriendLeague.Member Own, Club Other) Next(Club club)
    {
        var league = FriendLeagues.Own(club);
        var own = league.Find(club.Id)!;
        if (league.Started == 0 || FriendLeagueLife.IsOver(club.Server, league, club.Now)) throw new Refusal("INVALID_FRIEND_LEAGUE_STATUS");
        if (own.Home.Count >= Day(league, club) * Friends.Table(club).League.GamesPerDay) throw new Refusal("EXCEED_FRIEND_LEAGUE_GAME_LIMIT");
        return (league, own, club.Server.Clubs.Get(league.Guest(own, own.Home.Count).Club));
    }

    [Post("/friendLeagues/@current/play")]
    public static object Play(Club club)
    {
        var (league, _, other) = Next(club);
        FriendLeagues.CheckTeam(league, club);
        var ties = club.Part<FriendLeagueTies>();
        // Who has left the team meanwhile can't be a key player.
        if (ties.Offer.Count == 0 || ties.Offer.Exists(k => !club.Lineup.First.Contains(k.Player))) ties.Offer = KeyPlayers.Offer(club);
        return new
        {
            state = "TACTIC", team = club.Team, homeTeam = FriendLeagueView.Simple(club), awayTeam = FriendLeagueView.Simple(other), homeRoster = club.Roster, awayRoster = other.Roster, spNo = club.Lineup.NextStarter,
            tacticTimeout = tacticSeconds, keyPlayers = KeyPlayers.View(club, ties.Offer),
        };
    }

    [Post("/friendLeagues/@current/tactics/{no}")]
    public static object Decide(Club club, int no)
    {
        var (_, own, other) = Next(club);
        var ties = club.Part<FriendLeagueTies>();
        if (ties.Offer.Count == 0) throw new Refusal("INVALID_FRIEND_LEAGUE_STATUS");
        SingleGame.Check(club);
        var game = SingleGame.Play(club, other, KeyPlayers.Choose(ties.Offer, no));
        ties.Offer = [];
        own.Home.Add(new() { Runs = game.Home.Runs, Against = game.Away.Runs });
        return new { gameResult = new GameResult(game, club, mode), gameTip = "", checkDelay = 0, team = club.Team };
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
    public static object Roster(Club club) => new { roster = club.Roster };

    /// <summary>Pays once; whoever asks again gets the same answer.</summary>
    [Post("/friendLeagues/@current/finish")]
    public static object Finish(Club club)
    {
        FriendLeagueLife.All(club.Server);
        var ties = club.Part<FriendLeagueTies>();
        bool isNew = ties.League > 0;
        var league = club.Server.Shared.Find<FriendLeague>(isNew ? ties.League : ties.Last);
        if (league is null || !FriendLeagueLife.IsOver(club.Server, league, club.Now)) throw new Refusal("INVALID_FRIEND_LEAGUE_STATUS");
        var prizes = FriendLeagueLife.TypeOf(club.Server, league).Prizes;
        int myPrize = prizes.ElementAtOrDefault(league.Table().Find(s => s.Club == club.Id)!.Rank - 1);
        if (isNew)
        {
            (ties.League, ties.Last, ties.Offer) = (0, league.Id, []);
            if (myPrize > 0) club.Pay(new Good(Good.Ap, myPrize));
        }
        return new { league = FriendLeagueView.Of(league, club), topRankers = FriendLeagueView.Teams(league, club).Take(honoured), prizes, myPrize, completeAchvs = club.CompleteAchvs, team = club.Team };
    }
}
