/*
 * Leads a member through a club match and pays what it brings. Begin finds another clan and stores
 * the match in the club's ClubMatchGames; Choose picks the club that plays next, Decide plays its
 * game and keeps it as unseen, and GoOn counts it once it was watched. Now reads the stored state
 * to tell which of these steps is due, so Play can be asked for at any time and resumes where the
 * match stands. When one side is beaten altogether, End scores both clans and puts the goods into
 * Due, from which the main screen pays them.
 */
namespace Server;

/// <summary>
/// The club match: some clubs of the clan against as many of another one, each playing until it is beaten. The member leads all of them.
/// </summary>
static class ClubMatch
{
    /// <summary>
    /// The key under which Decide keeps a game in UnseenGames; Now, Leave and GoOn look for it
    /// under the same one.
    /// </summary>
    public const string Mode = "CLAN";
    public const int LeastTeams = 3;
    /// <summary>
    /// searching is added to club.Now and so is in the clock's unit. tacticSeconds only goes out
    /// with the key players.
    /// </summary>
    const int searching = 2500, tacticSeconds = 20, choice = 4, remembered = 6;
    const double atHome = 1;                    // the own clubs never travel: in points of a card, what their opponents have for it

    static ClanTable.MatchRules Table(Club club) => Clans.Table(club.Server).ClanMatch;

    /// <summary>
    /// The first call on a new day sets Played back to 0. Everything else stays, so a match begun
    /// before midnight goes on afterwards. Go through here wherever Played matters.
    /// </summary>
    static ClubMatchGames Games(Club club)
    {
        var games = club.Part<ClubMatchGames>();
        if (games.Day != ServerClock.Day(club.Now)) (games.Day, games.Played) = (ServerClock.Day(club.Now), 0);
        return games;
    }

    // ---- the main screen

    /// <summary>Rewards come with it, one at a time.</summary>
    [Get("/clanWar")]
    public static object Show(Club club)
    {
        var clan = Clans.Own(club);
        var (games, stages, ties) = (Games(club), Table(club).PointRewards, club.Part<ClanTies>());
        // Sides sets IsResultShown only for a finished match, so one still being played survives a
        // visit to the main screen.
        if (games.Current is { IsResultShown: true }) games.Current = null;
        // Pays before the answer is put together, so that a stage paid just now already shows as
        // RECEIVED and exceedMaxCp tells only of goods that are still left.
        var pointReward = PayDue(club, clan);
        var taken = Taken(club, club.Now);
        bool isPast = ties.DueMatches > 0;
        var standing = Shown(club, clan);
        return new
        {
            type = "GAME_MAIN", version = 4, season = Season(club), clan = ClanView.Of(clan, club), rank = ClanView.Standing(clan, club, standing), teams = ClanView.Members(clan, club, LineupOf), pointReward,
            pointInfos = stages.Select(s => new { lv = s.Lv, point = ClanRewards.FirstMatchPoint + s.Point, status = isPast && ClanRewards.FirstMatchPoint + s.Point <= standing.Point || taken.Contains(s.Lv) ? "RECEIVED" : "PROGRESS", goods = ClanView.Goods(club, s.Goods) }),
            maxCompletePoint = ClanRewards.FirstMatchPoint + stages[^1].Point, lastChatTime = Clans.Chat(club.Server, clan).LastTime, tier = Standings.Tier(club.Server, clan), cwTopRank = clan.Matches.Best,
            deckInfo = new { deckYear = club.Lineup.DeckYear, deckTeamCode = club.Lineup.DeckTeam, deckGrade = club.Lineup.DeckGrade, overall = club.Lineup.Rested().Overall(club.Server) },          // fatigue doesn't count here
            grown = Clans.HasGrown(club, games.Registered), playCnt = games.Played, maxPlayCnt = Table(club).PerDay, existPlayingGame = games.Current is not null, rankRewardEnabled = isPast, badgeEnabled = ClanRewards.IsBadgeDue(club), prevSeason = isPast, exceedMaxCp = games.Due.Count > 0,
        };
    }

    /// <summary>The season that the club sees: until its reward is taken, the one that has ended.</summary>
    public static object Season(Club club) => ClanView.Season(ShownTime(club));
    /// <summary>
    /// One step before the current season's start, which falls into the season that has ended.
    /// </summary>
    public static long ShownTime(Club club) => club.Part<ClanTies>().DueMatches > 0 ? ServerClock.SeasonStart(ServerClock.Season(club.Now)) - 1 : club.Now;
    /// <summary>Where a clan stands in that season.</summary>
    public static ClanStanding Shown(Club club, Clan clan)
    {
        // The first entry of Past stands for the season that has ended. Without a reward due, or
        // without any past season, the running one is shown.
        var now = clan.Matches;
        if (club.Part<ClanTies>().DueMatches == 0 || now.Past is not [var past, ..]) return now;
        // The stadium rank of the past season is counted anew: with two clans of the same stadium
        // placed better, this one is third.
        int ahead = Clans.All(club.Server).Count(c => c.Stadium == clan.Stadium && c.Matches.Past is [var other, ..] && other.Rank < past.Rank);
        return new() { Rank = past.Rank, StadiumRank = ahead + 1, Point = past.Point, Wins = past.Wins, Losses = past.Losses, Titles = now.Titles, Past = now.Past };
    }

    /// <summary>
    /// Gives null when nothing can be paid, otherwise what the club took.
    /// </summary>
    static object? PayDue(Club club, Clan clan)
    {
        var games = Games(club);
        // Usually one stage is added per visit. It goes on to the next only while Due holds
        // nothing payable, for instance just clan points for which there is no room.
        while (!IsPayable(club, games.Due) && Waiting(club, clan, club.Now).FirstOrDefault() is { } reached)
        {
            // Has to happen in the loop: Waiting leaves out stages that are in Taken, and without
            // this the same stage would come up forever.
            Taken(club, club.Now).Add(reached.Lv);
            games.Due.AddRange(reached.Goods);
        }
        if (!IsPayable(club, games.Due)) return null;
        var due = games.Due;
        // A new list instead of Clear, because due is still the old one and would be emptied along
        // with it.
        games.Due = [];
        return club.Took(ClanRewards.PayWhatFits(club, due));
    }

    /// <summary>
    /// Clan points need room, other goods don't. An empty list is not payable.
    /// </summary>
    static bool IsPayable(Club club, List<Good> goods) => goods.Exists(g => g.Code != Good.ClanPoint || ClanRewards.Room(club) > 0);

    /// <summary>
    /// Returns the stored list itself, so that PayDue can add to it. A time from another season
    /// than the stored one starts an empty list, so a call with an earlier time forgets the stages
    /// of the current season.
    /// </summary>
    public static List<int> Taken(Club club, long time)
    {
        var ties = club.Part<ClanTies>();
        if (ties.Season != ServerClock.Season(time)) (ties.Season, ties.MatchStages) = (ServerClock.Season(time), []);
        return ties.MatchStages;
    }

    /// <summary>The stages that the clan has reached this season and this club was not paid for.</summary>
    public static IEnumerable<ClanTable.Stage> Waiting(Club club, Clan clan, long time) =>
        Table(club).PointRewards.Where(s => ClanRewards.FirstMatchPoint + s.Point <= clan.Matches.Point && !Taken(club, time).Contains(s.Lv));

    /// <summary>
    /// Asks what PayDue would go by, without paying. A reached stage counts here even if it holds
    /// only clan points that have no room.
    /// </summary>
    public static bool IsRewardDue(Club club, Clan clan) => IsPayable(club, Games(club).Due) || Waiting(club, clan, club.Now).Any() || ClanRewards.IsBadgeDue(club);

    /// <summary>A match ends with the membership: its clubs belong to the clan.</summary>
    public static void Leave(Club club)
    {
        // Clans.Release calls CountLast before this, since it needs the match to count the last
        // game.
        club.Part<ClubMatchGames>().Current = null;
        if (club.Part<UnseenGames>().Find(Mode) is not null) club.Part<UnseenGames>().Watched(Mode);
    }

    // ---- the registered line-up

    [Post("/clanWar/roster")]
    public static object Register(Club club)
    {
        SingleGame.Check(club);
        // Stored rested. LineupOf hands it to OnDefence for the games, and Show compares today's
        // team with it to tell whether the club has grown.
        Games(club).Registered = club.Lineup.Rested();
        return Show(club);
    }

    [Get("/clanWar/roster")]
    public static object Roster(Club club) => Roster(club, club.Id);

    [Get("/clanWar/roster/{teamId}")]
    public static object Roster(Club club, int teamId)
    {
        var other = club.Server.Clubs.Get(teamId);
        // While a match is open this is the team with the starter of the coming round, for the
        // member's club as for any other.
        var lineup = Team(other, Games(club).Current);
        return new { team = other.TeamFor(club), teamRoster = other.RosterOf(lineup), overall = lineup.Overall(club.Server) };
    }

    /// <summary>
    /// Reads the registration of the club it is asked about, not of the viewer. Computer clubs
    /// register none and play with their present line-up.
    /// </summary>
    static Lineup LineupOf(Club club) => club.IsComputer ? club.Lineup : club.Lineup.OnDefence(Games(club).Registered);

    // ---- a match

    [Post("/clanWar/play")]
    public static object Begin(Club club)
    {
        var (server, clan, games) = (club.Server, Clans.Own(club), Games(club));
        // Comes before the limits, so that a repeated request costs no second match and the last
        // one of the day can still be resumed.
        if (games.Current is not null) return Play(club);
        if (games.Played >= Table(club).PerDay) throw new Refusal("EXCEED_CVC_GAME_LIMIT");
        if (clan.Members.Count < LeastTeams) throw new Refusal("NOT_EXIST_CVC_MATCH_TEAM");
        SingleGame.Check(club);
        int? fought = Battles.On(server, clan, club.Now)?.Other;              // who must stay as he is until that battle is over
        // Left out are clans with too few members, those in Met, and the opponent of the running
        // battle.
        var other = Rivals.Find(server, clan, c => c.Members.Count >= LeastTeams && !games.Met.Contains(c.Id) && c.Id != fought, choice, club.Luck, club.Now, atHome);
        // Both sides bring equally many: with a limit of 5, a clan of 4 and another of 12, it is 4
        // against 4.
        int teams = Math.Min(Table(club).Teams, Math.Min(clan.Members.Count, other.Members.Count));
        // The club itself plays always, and with it those who do most for the clan.
        var own = clan.Members.OrderByDescending(m => m.Club == club.Id).ThenByDescending(m => m.Activity).Take(teams);
        // Counts at the start, so a match that is never finished uses up one of the day's matches
        // too.
        games.Played++;
        games.Met.Remember(other.Id, remembered);
        // The order of Own is fixed from here on: Choose takes its places, counted from 1. Found
        // lies ahead, and until then Now answers that the search goes on.
        games.Current = new()
        {
            Other = other.Id, Found = club.Now + searching, Own = [.. own.Select(m => new ClubMatchGames.Side { Club = m.Club })],
            Others = [.. club.Luck.Deal(other.Members, teams).Select(m => new ClubMatchGames.Side { Club = m.Club })],
        };
        return Play(club);
    }

    /// <summary>Where the match stands: the search, the key players, a game that waits to be watched, or both sides.</summary>
    [Get("/clanWar/play")]
    public static object Play(Club club) => Now(club) ?? Show(club);

    /// <summary>None without a match.</summary>
    internal static object? Now(Club club)
    {
        // Must come first: Decide has already set Chosen back to 0 and entered the result, so
        // Sides would give away a game that wasn't watched yet.
        if (club.Part<UnseenGames>().Find(Mode) is { } result) return new { type = "GAME_RESULT", team = club.Team, gameResult = result };
        if (Games(club).Current is not { } match) return null;
        if (club.Now < match.Found) return new { type = "MATCHING", notMatched = true, checkDelay = 1 };
        // Places count from 1, and 0 means that no club is chosen.
        if (match.Chosen == 0) return Sides(club, match);
        var chosen = club.Server.Clubs.Get(match.Own[match.Chosen - 1].Club);
        // The chosen club's line-up may have changed since the offer was drawn. Players who are no
        // longer in it would otherwise be offered, so a new offer is drawn and stored.
        if (!KeyPlayers.IsOf(Team(chosen, match), match.Offer)) match.Offer = KeyPlayers.Offer(chosen, Team(chosen, match));
        return new
        {
            type = "KEY_PLAYER", teamName = chosen.Profile.Name, badgeCode = chosen.Profile.Badge, team = club.Team, tacticTimeout = tacticSeconds, version = 2,
            keyPlayers = match.Offer.Select(k => new
            {
                first = ClanBattle.Card(club, LineupOf(chosen), k.Player, chosen), second = KeyPlayers.View(chosen, k, club.Profile.Language), pos = LineupOf(chosen).Startings.Find(s => s.Card == k.Player).Pos ?? "",
            }),
        };
    }

    static object Sides(Club club, ClubMatchGames.Match match)
    {
        var (server, clan) = (club.Server, Clans.Own(club));
        var other = Clans.Find(server, match.Other);
        // Asking for the sides of a finished match changes its state: the next visit to the main
        // screen drops it.
        match.IsResultShown = match.Finished;
        object Simple(int id) => server.Clubs.Get(id).Simple(Standings.Tier(server, clan));
        object Side(ClubMatchGames.Side side)
        {
            var one = server.Clubs.Get(side.Club);
            var lineup = LineupOf(one);
            // Runs and Against are stored the same way round on both sides, the member's club
            // first. An opponent who won 5 to 3 has Runs 3 and Against 5. Met is 0 until a club
            // has played.
            return new
            {
                team = Simple(side.Club), sp = ClanBattle.Card(club, lineup, Starter(lineup, match), one), overall = lineup.Overall(server), winStatus = side.IsBeaten ? "LOSE" : "",
                otherTeam = side.Met == 0 ? null : Simple(side.Met), homeScore = side.Runs, awayScore = side.Against,
            };
        }
        // After six games of an open match roundNo is 7 and spNo is 2, as 6 % 5 + 1. Once
        // finished, roundNo stays at the last round played.
        return new
        {
            type = "PLAY", version = 2, finished = match.Finished, roundNo = match.Games.Count + (match.Finished ? 0 : 1), spNo = match.Games.Count % 5 + 1, myClan = ClanView.Of(clan, club), otherClan = ClanView.Of(other, club),
            myClanRank = clan.Matches.Rank, otherClanRank = other.Matches.Rank, myClanPoint = clan.Matches.Point, otherClanPoint = other.Matches.Point, myClanPointDelta = match.Delta, otherClanPointDelta = match.OtherDelta, pointDelta = match.Delta,
            games = match.Games.Select(g => new { homeTeamId = g.Own, awayTeamId = g.Other, homeScore = g.Runs, awayScore = g.Against }), myTeams = match.Own.Select(Side), otherTeams = match.Others.Select(Side),
        };
    }

    // Everybody's next man takes the mound in each round.
    static int Starter(Lineup lineup, ClubMatchGames.Match match) => lineup.Starters[match.Games.Count % lineup.Starters.Count];

    // A new match begins with the first starter, whoever is next in the league.
    static Lineup Team(Club club, ClubMatchGames.Match? match)
    {
        var lineup = LineupOf(club).Standing();
        // With five starters and seven games played, the one at index 2 is next. Without an open
        // match it is the first.
        lineup.NextStarter = match is { Finished: false } ? match.Games.Count % lineup.Starters.Count : 0;
        return lineup;
    }

    [Post("/clanWar/teams/{place}"), Post("/clan/game/teams/{place}")]
    public static object Choose(Club club, int place)
    {
        if (Games(club).Current is not { Finished: false } match || club.Now < match.Found) throw new Refusal("INVALID_CVC_STATUS");
        // A beaten club is out for the rest of the match.
        if (place < 1 || place > match.Own.Count || match.Own[place - 1].IsBeaten) throw new Refusal("NOT_EXIST_CVC_MATCH_TEAM");
        // Choosing the same place again keeps the offer, so repeating the request can't bring
        // other key players. Until Decide, another place may still be chosen.
        if (match.Chosen != place)              // another one where the answer was lost
        {
            var chosen = club.Server.Clubs.Get(match.Own[place - 1].Club);
            (match.Chosen, match.Offer) = (place, KeyPlayers.Offer(chosen, Team(chosen, match)));
        }
        return Play(club);
    }

    [Post("/clanWar/tactics/{no}"), Post("/clan/game/tactics/{no}")]
    public static object Decide(Club club, int no)
    {
        var server = club.Server;
        if (club.Part<UnseenGames>().Find(Mode) is not null) return Play(club);                // sent again, because its answer was lost
        // Chosen is set only by Choose, which refuses finished matches and those still being
        // searched, so neither is checked again here.
        if (Games(club).Current is not { Chosen: > 0 } match) throw new Refusal("INVALID_CVC_STATUS");
        // Next is null only when all opponents are beaten. The match is then finished and nobody
        // can be chosen, so here there is one.
        var (own, other) = (match.Own[match.Chosen - 1], match.Next!);
        var (home, away) = (server.Clubs.Get(own.Club), server.Clubs.Get(other.Club));
        // Both teams are set up before the game is added below, because their starters follow from
        // the number of games so far.
        var (homeTeam, awayTeam) = (Team(home, match), Team(away, match));
        var game = BallGame.Decided(() => new(home, homeTeam, KeyPlayers.Choose(match.Offer, no)), () => new(away, awayTeam), club.Luck);
        // Exactly one of the two clubs is beaten in each game, so five against five takes at most
        // nine games.
        bool won = game.Winner == game.Home;
        (own.IsBeaten, other.IsBeaten) = (!won, won);
        (own.Met, own.Runs, own.Against, other.Met, other.Runs, other.Against) = (away.Id, game.Home.Runs, game.Away.Runs, home.Id, game.Home.Runs, game.Away.Runs);
        match.Games.Add(new() { Own = home.Id, Other = away.Id, Runs = game.Home.Runs, Against = game.Away.Runs });
        (match.Chosen, match.Offer, match.IsLastOpen) = (0, [], true);
        // Judged after the loser was marked. The match also ends here when the member's own side
        // has nobody left.
        match.Finished = match.Own.TrueForAll(s => s.IsBeaten) || match.Next is null;
        club.Part<UnseenGames>().Keep(Mode, new(game, club, Mode) { Owner = home });
        return new
        {
            type = "PLAYING", homeTeam = home.Simple(), awayTeam = away.Simple(), homeRoster = home.RosterOf(homeTeam), awayRoster = away.RosterOf(awayTeam), spNo = homeTeam.NextStarter + 1, checkDelay = 1, gameTip = club.GameTip,
        };
    }

    /// <summary>A match that nobody saw: all but one of those who came to play it share its result.</summary>
    public static void Count(List<ClanMember> players, bool won)
    {
        foreach (var (i, member) in players.Index())
        {
            // The first in the list gets the opposite result: of five players in a won match, four
            // get a win and the first a loss.
            if (won == i > 0) member.Wins++;
            else member.Losses++;
        }
    }

    /// <summary>A game counts when it was watched: the main screen would tell how one ends that was left in the middle.</summary>
    public static void CountLast(Club club, Clan clan)
    {
        // IsLastOpen lets each game count once, whether GoOn or the end of the membership comes
        // first. It is set only after a game was added, so Games isn't empty below.
        if (Games(club).Current is not { IsLastOpen: true } match) return;
        match.IsLastOpen = false;
        var game = match.Games[^1];
        // A club that has left the clan since gets no win or loss, but the match still goes on to
        // its end.
        if (clan.Find(game.Own) is { } member)
        {
            if (game.Runs > game.Against) member.Wins++;
            else member.Losses++;
        }
        if (match.Finished) End(club, clan, match);
    }

    static void End(Club club, Clan clan, ClubMatchGames.Match match)
    {
        var (other, table) = (Clans.Find(club.Server, match.Other), Table(club));
        // No opponent left means that the member's side won; otherwise its own clubs are all
        // beaten.
        bool won = match.Next is null;
        // Score changes the standings in place. The points from before are kept to show what each
        // clan really gained or lost: from 1000 to 1015 is 15.
        int before = clan.Matches.Point, otherBefore = other.Matches.Point;
        Battles.Score(table.Point, clan.Matches, won ? 1 : -1);
        Battles.Score(table.Point, other.Matches, won ? -1 : 1);
        (match.Delta, match.OtherDelta) = (clan.Matches.Point - before, other.Matches.Point - otherBefore);
        // Ranks depend on the points of both clans, so this follows both scores.
        Standings.Rank(club.Server);
        club.Did("CLAN_MATCH");
        // Only put aside here; PayDue hands the goods out on the main screen.
        Games(club).Due.AddRange(won ? table.Win : table.Loss);
    }

    /// <summary>After a game to both sides, after the match home.</summary>
    [Post("/clanWar/proceed")]
    public static object Proceed(Club club)
    {
        GoOn(club);
        return Play(club);
    }

    /// <summary>
    /// Takes one step per call. With an unseen game it counts that game, and Play then shows both
    /// sides; with a finished match and nothing unseen it drops the match, and Play falls back to
    /// the main screen. In any other state nothing changes.
    /// </summary>
    internal static void GoOn(Club club)
    {
        var unseen = club.Part<UnseenGames>();
        if (unseen.Find(Mode) is not null)
        {
            // Counted before it is marked as watched, so if the club has no clan and is refused,
            // the game stays unseen.
            CountLast(club, Clans.Own(club));
            unseen.Watched(Mode);
        }
        else if (Games(club) is { Current.Finished: true } games) games.Current = null;
    }
}
