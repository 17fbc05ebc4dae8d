/*
 * Lives through one day of play: LiveDay goes through the sessions in marks, moves the clock with
 * Skip and calls the other methods in a fixed order. League and ladder games come in every
 * session, while events, picks, friends and the clan wait for the last one. Each game method
 * returns false when no further game can be had, which is what ends the loops around it.
 * PlayLeague and PlayLadder share Refill, which opens cans or tickets from the purse. IsShort
 * lowers several of the limits.
 */
using Server;

namespace Walks;

// A day's games.
public sealed partial class MonthWalk
{
    const int TicketMatch = 2;                  // the event
    const int MostLadderGames = 6;              // in ten minutes
    const int GameSeconds = 20;                 // with all that is shown around it
    const long SponsorPause = 600_000;
    const double ShareOfLeague = .45;           // of the time; the rest goes to everything else

    void LiveDay()
    {
        foreach (var (no, hour) in marks.Sessions.Index())
        {
            long start = ServerClock.Start(ServerClock.Day(Now)) + hour * Hour;
            if (start > Now) Skip(TimeSpan.FromMilliseconds(start - Now));
            // Counted from the actual time, so a session that begins late still lasts its full
            // minutes.
            start = Now;
            bool isLast = no == marks.Sessions.Length - 1;
            if (no == 0) Greet();
            if (!isLast) Train();
            Sponsor();
            Cup(no);
            Arena();
            if (isLast)
            {
                Events();
                Pick();
                Friends();
                Clan();
            }
            // The league's share of the session in whole games: 30 minutes are 1800 seconds, .45
            // of them 810, and 810 / 20 = 40.5 gives 40. Both league loops draw on this number, so
            // games not played in the first are left for the second.
            int games = (int)(marks.Minutes * 60 * ShareOfLeague / GameSeconds);
            if (no == 0) EnlargeTank();
            // Asked for only while the larger tank lasts, and once a day; that is why EnlargeTank
            // comes first.
            if (See(c => c.Purse.Energy.ExtendTime > c.Now && ServerClock.Day(c.Part<EnergyTime>().Started) != ServerClock.Day(c.Now))) Try((ok, no) => KivNetAPI.RequestEnergyTime(null, ok, no));
            while (games > 0 && PlayLeague()) games--;
            Sponsor();
            for (int i = 0; i < (IsShort ? MostLadderGames : int.MaxValue) && PlayLadder(); i++) { }
            if (isLast)
            {
                Collect();
                Care();
            }
            // The rest of the session passes in steps of ten minutes at most, with a look at the
            // sponsor after each: 25 minutes left become 10, 10 and 5.
            while (start + marks.Minutes * 60_000 - Now is > 0 and var left)
            {
                Skip(TimeSpan.FromMilliseconds(Math.Min(left, SponsorPause)));
                Sponsor();
            }
            // with what has come back by the end
            while (games > 0 && PlayLeague()) games--;
            if (!IsShort) while (PlayLadder()) { }
            Collect();
        }
        // Moves on to one hour past the midnight that ServerClock gives.
        Skip(TimeSpan.FromMilliseconds(ServerClock.Midnight(Now) + Hour - Now));
    }

    // Everything that waits for somebody who comes back.
    void Greet()
    {
        Try((ok, _) => KivNetAPI.ReceiveAttendanceReward(null, ok));
        Try((ok, _) => KivNetAPI.ReceiveNuAttendanceReward(null, ok));
        // Three things must hold: the week still runs, its day is within the list of rewards, and
        // the token that marks a received reward is missing or has expired.
        if (See(c => global::Server.Attendance.FoundersWeek(c) is { DaysLeft: > 0 } week && week.Day < week.Rewards.Count && !(c.Purse.Tokens.GetValueOrDefault("FOUNDERS_RECEIVED")?.Expires > c.Now)))
            Try((ok, _) => KivNetAPI.GetRewardSpecialAttendances(null, 1, ok));
        Try((ok, no) => KivNetAPI.RequestGuideMissionAttend(null, ok, no));
    }

    void EnlargeTank()
    {
        // While an extension runs the answer is null, so a second item isn't used up on top of the
        // first.
        var tank = See(c => c.Purse.Energy.ExtendTime > c.Now ? null : c.Purse.Items.Keys.FirstOrDefault(i => i.StartsWith("EXTEND_MAX_ENERGY", StringComparison.Ordinal)));
        if (tank is not null) Try((ok, no) => KivNetAPI.UseItem(null, ok, no, tank));
    }

    void Sponsor()
    {
        // A record from another day counts as nothing taken, so the number begins again at 1 each
        // day without a reset.
        var (taken, last) = See(c => c.Part<SponsorDay>() is var today && today.Day == ServerClock.Day(c.Now) ? (today.Taken, today.Last) : (0, 0));
        // Two a day if IsShort, otherwise five. The first needs no wait; each later one comes at
        // least SponsorPause after the last.
        if (IsShort && taken == 2 || taken == 5 || taken > 0 && last + SponsorPause > Now) return;
        Try((ok, no) => KivNetAPI.FreeReward(null, taken + 1, ServerClock.Day(Now), ok, no));
    }

    // ---- the league

    bool PlayLeague()
    {
        while (true)
        {
            // The status is read again on each round, and each answer but READY sends the request
            // that should lead on from it. Only READY plays a game and leaves the loop; a refused
            // step throws, as the loop would otherwise repeat it forever.
            var status = See(c => LeaguePlay.Of(c).Status);
            if (status == "READY")
            {
                // Energy is made sure of before the clock moves, so a game that can't be paid for
                // takes no time.
                if (!Refill("ENERGY_", See(c => c.Tables.Read<LeagueTable>("league").Energy), Good.Energy)) return false;
                Skip(TimeSpan.FromSeconds(GameSeconds));
                return Try((ok, no) => KivNetAPI.PlayLeague(null, true, ok, no)) != null;
            }
            // The reward alone doesn't move the league on: status keeps its value, and the switch
            // below goes on to ProceedLeague.
            if (status == "TITLE_HOLDER") Try((ok, no) => KivNetAPI.ReceiveLeagueTitleHolderReward(null, ok, no));
            var answer = status switch
            {
                "FEED" => Try((ok, no) => KivNetAPI.GetCurrentLeague(null, ok, no)),
                "RESULT" => Try((ok, no) => KivNetAPI.ReceiveLeagueReward(null, ok, no, null, null)),
                _ => Try((ok, no) => KivNetAPI.ProceedLeague(null, ok, no)),
            };
            if (answer == null) throw new WalkFailedException("the league", $"is stuck at {status}");
        }
    }

    // Cans and tickets are opened when nothing else is left.
    bool Refill(string item, int need, string code)
    {
        // Opens one item a round until the count reaches the need, and fails when no item with
        // that prefix is left or one is refused. While energy time runs the loop ends at once, and
        // the answer is true whatever the count.
        while (See(c => c.Count(code) < need && !c.Part<EnergyTime>().IsRunning(c.Now)))
            if (See(c => c.Purse.Items.Keys.FirstOrDefault(i => i.StartsWith(item, StringComparison.Ordinal))) is not { } can || Try((ok, no) => KivNetAPI.UseItem(null, ok, no, can)) == null) return false;
        return true;
    }

    // ---- the ladder

    bool PlayLadder()
    {
        // A season that has ended is settled first, and its percentage noted in places, before a
        // new one is joined below.
        if (See(c => c.Part<LadderSeason>().Result) is { } season)
        {
            places.Add($"{season.Percent:0} %");
            Try((ok, no) => KivNetAPI.ReceiveLadderReward(null, ok, no, null));
        }
        if (See(c => c.Part<LadderSeason>().Week == 0))
        {
            // The first group in the table that the club fits; the name stays empty when
            // LadderPlay.Of has nothing for the club.
            var group = See(c => LadderPlay.Of(c) is not null ? LadderPlay.Table(c).Groups.First(g => LadderDocument.Fits(c, g)).ladderGroupCode : "");
            if (Try((ok, no) => KivNetAPI.JoinLadder(null, group, ok, no)) == null) return false;
        }
        // Tickets are opened only when none is left, and then just until there is one.
        if (See(c => c.Count(Good.Ticket)) == 0 && !Refill("TICKET_", 1, Good.Ticket)) return false;
        if (Try((ok, no) => KivNetAPI.PlayLadder(null, true, ok, no)) == null) return false;
        Skip(TimeSpan.FromSeconds(8));
        Try((ok, _) => KivNetAPI.GetLadderResult(null, ok));
        Try((ok, _) => KivNetAPI.SetLadderTactic(null, 1, ok));
        Try((ok, _) => KivNetAPI.GetLadderResult(null, ok));
        Try((ok, no) => KivNetAPI.GetCurrentLadder(null, ok, no));
        // Best belongs to the season, so the maximum keeps the highest value seen over all of
        // them.
        ladder = Math.Max(ladder, See(c => c.Part<LadderSeason>().Best));
        while (See(c => LadderPlay.Table(c).PointRewards.Any(r => r.Point <= c.Part<LadderSeason>().Best && !c.Part<LadderSeason>().Taken.Contains(r.Point)))) Try((ok, _) => KivNetAPI.SetLadderReward(null, ok));
        return true;
    }

    // ---- once a day

    void Events()
    {
        // The list is copied out before any game is played. A MaxPlayCnt of 0 still allows one
        // game. The ticket event is left out as soon as HasTickets is true, which is checked again
        // before each game.
        foreach (var (id, most) in See(c => c.Tables.Read<EventTable>("events").Events.Where(e => e.At(c.Now) is not null).Select(e => (e.Key, Math.Max(1, e.MaxPlayCnt))).ToList()))
            for (int i = 0; i < (IsShort ? 1 : most) && !(HasTickets && id == TicketMatch) && PlayEvent(id); i++) { }
    }

    // More than the ladder will need today, so that energy may go to the league.
    bool HasTickets => IsShort && See(c => c.Purse.Items.Where(i => i.Key.StartsWith("TICKET_", StringComparison.Ordinal)).Sum(i => i.Value * (i.Key[^1] - '0')) + c.Count(Good.Ticket) > MostLadderGames);

    bool PlayEvent(int id)
    {
        // The answer is ignored: whether there is a match to play is decided by the lobby below.
        Try((ok, no) => KivNetAPI.CreateSpecialChallengeNewMatch(null, false, id, ok, no));
        Skip(TimeSpan.FromSeconds(2));
        var matches = Try((ok, no) => KivNetAPI.GetSpecialChallengeLobby(null, id, ok, no))?["matches"]!.AsArray();
        // Takes the first match that is open and not cleared. A refused lobby gives null and ends
        // here as well.
        if (matches?.FirstOrDefault(m => (bool)m!["open"]! && !(bool)m["matchClear"]!) is not { } match) return false;
        if (Try((ok, no) => KivNetAPI.PlaySpecialChallenge(null, id, (int)match["matchNo"]!, ok, no)) == null) return false;
        Skip(TimeSpan.FromSeconds(GameSeconds));
        Try((ok, _) => KivNetAPI.PlayResultSpecialChallenge(null, id, ok));
        Try((ok, no) => KivNetAPI.GetRewardSpecialChallenge(null, id, ok, no));
        return true;
    }

    void Cup(int session)
    {
        var cup = See(CupPlay.Of);
        if (cup is { Applied: true, IsOver: true, RewardTaken: false }) Try((ok, no) => KivNetAPI.ReceiveTournamentReward(null, ok, no));
        // With three sessions a day he may enter in any of them, otherwise only in the last, and
        // only with more than 3000 points in the purse.
        if (!cup.Applied && (marks.Sessions.Length == 3 || session == marks.Sessions.Length - 1) && See(c => c.Purse.Ap > 3000))
        {
            // Gather is handed the test of whether the team fits this cup. LineUp follows the
            // request, whether it was accepted or not.
            Gather(() => See(c => CupPlay.Fits(c, cup, CupPlay.Table(c).Of(cup.No))));
            Try((ok, no) => KivNetAPI.ApplyTournament(null, ok, no));
            LineUp();
        }
    }

    void Arena()
    {
        if (See(c => c.HighOverall < c.Tables.Read<ArenaTable>("arena").Opens)) return;
        var answer = Try((ok, no) => KivNetAPI.GetArenaLobby(null, ok, no))!;
        var arena = new ArenaMainLayerData(answer["arenaMainList"]![0]!);
        var id = $"{arena.arenaMatchData.arenaId}";
        // The roster is sent and the arena joined only once per run; later sessions go straight to
        // the games.
        if (!See(c => c.Part<ArenaRun>().Joined))
        {
            // The roster must be in GameContext before ArenaRoster is built from it two steps
            // below, so it is set inside the callback, before ok is called.
            Try((ok, _) => KivNetAPI.GetRoster(null, roster =>
            {
                GameContext.Instance.SetRoster(new(roster), true);
                ok(roster);
            }));
            var team = new ArenaRoster(null, GameContext.Instance.GetRoster());
            new AutoArenaRosterManager().Check(team, arena.deckChangeConditions);
            // With a place still empty after the check against the conditions, the arena is left
            // for this session and nothing is sent.
            if (team.HasEmptyPlace) return;
            string Text(string key) => (string)team.GetModifiedData()[key]!;
            if (Try((ok, no) => KivNetAPI.ArenaModifyRoster(null, id, Text("strStarting"), Text("strBackup"), Text("strSpId"), Text("strRpId"), Text("strCpId"), ok, no)) == null
                || Try((ok, no) => KivNetAPI.ArenaJoin(null, id, ok, no)) == null) return;
        }
        // GetArenaMain comes before every look at Match, and the loop ends when there is no match
        // or a request is refused.
        while (Try((ok, no) => KivNetAPI.GetArenaMain(null, id, ok, no)) != null && See(c => c.Part<ArenaRun>().Match is not null))
        {
            var price = IsShort && See(c => c.Count(Good.Ticket)) > 0 ? "T" : "E";
            if (Try((ok, no) => KivNetAPI.ArenaPlay(null, id, "", price, ok, no)) == null) return;
            Skip(TimeSpan.FromSeconds(GameSeconds));
            Try((ok, _) => KivNetAPI.GetArenaResult(null, id, ok));
            // At most one reward is taken after each game, as long as fewer are taken than won.
            if (See(c => c.Part<ArenaRun>() is var run && run.Taken < run.Wins)) Try((ok, no) => KivNetAPI.ArenaReward(null, id, ok, no));
        }
    }

    // Who knows what he does: the favourite of one game, and the best batters of his club.
    void Pick()
    {
        Try((ok, _) => KivNetAPI.GetDailyPickLobby(null, ok));
        var main = Try((ok, no) => KivNetAPI.GetDailyPickWMain(null, ok, no))!;
        // An earlier result has to be seen first; then the main page is asked for again, since the
        // games below are read from it.
        if ((bool)main["existResult"]!)
        {
            Try((ok, no) => KivNetAPI.GetDailyPickMPResult(null, ok, no));
            main = Try((ok, no) => KivNetAPI.GetDailyPickWMain(null, ok, no))!;
        }
        if (See(c => c.Part<PickBook>().Clubs is null))
        {
            // The clearest favourite is the bet farthest from 50: of 35 and 62 the first wins,
            // with 15 against 12. As 35 isn't above 50, the home team is picked.
            var game = main["schedules"]!.AsArray().Where(s => (string)s!["status"]! == "READY").MaxBy(s => Math.Abs((double)s!["awayBet"]! - 50))!;
            var (gameNo, team) = ((int)game["no"]!, (string)game[(double)game["awayBet"]! > 50 ? "away" : "home"]!["teamCode"]!);
            Try((ok, no) => KivNetAPI.DailyPickMPPredict(null, gameNo, team, ok, no));
            if ((string)Try((ok, no) => KivNetAPI.GetDailyPickPMain(null, ok, no))!["type"]! == "RESULT") Try((ok, no) => KivNetAPI.GetDailyPickPResult(null, ok, no));
            // The four with the most hits are all bet on HIT, sent as pairs of id and word joined
            // by commas.
            var batters = Try((ok, _) => KivNetAPI.GetLiveRpPlayerList(null, gameNo, team, ok))!["players"]!.AsArray().OrderByDescending(p => (int)p!["totalRecord"]!["hit"]!).Take(4);
            Try((ok, no) => KivNetAPI.BetDailyPickPPlayerList(null, gameNo, team, string.Join(",", batters.Select(p => $"{p!["personId"]}|HIT")), ok, no));
        }
        while (See(c => c.Part<PickBook>().Points >= PickTable.Of(c).Shop[0].Lp) && Try((ok, no) => KivNetAPI.BuyDPItem(null, 1, ok, no)) != null) { }
    }

    void Friends()
    {
        // Requests go out on the first day only; those received are accepted every day.
        if (day == 1)
            foreach (var other in Try((ok, _) => KivNetAPI.GetRecommendFriends(null, ok))!["teams"]!.AsArray()) Try((ok, no) => KivNetAPI.SendFriendRequest(null, (int)other!["teamId"]!, ok, no));
        // The ids are copied before the first request, so that accepting can't change the list
        // while it is walked through.
        foreach (int other in See(c => c.Part<FriendTies>().Received.Select(r => r.Club).ToList())) Try((ok, no) => KivNetAPI.AcceptFriendRequest(null, other, ok, no));
        // Those he has played least come first, so the games go round among all friends.
        foreach (int friend in See(c => c.Part<FriendTies>().Friends.OrderBy(f => f.Played).Take(IsShort ? 2 : 5).Select(f => f.Club).ToList())) Try((ok, no) => KivNetAPI.PlayWithFriend(null, friend, ok, no));
        // A step is ready when its points are reached and it isn't among those taken. The loop
        // below asks again after each reward, so several steps can be collected at once.
        bool IsRewardReady(Club c) => c.Part<FriendTies>() is var ties && global::Server.Friends.Table(c).ChampPoint.Rewards.Any(r => r.Point <= ties.Points && !ties.Steps.Contains(r.Point));
        while (See(IsRewardReady)) Try((ok, _) => KivNetAPI.GetRecvChampPointReward(null, ok));
    }
}
