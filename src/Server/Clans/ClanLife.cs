namespace Server;

/// <summary>
/// What the clans do while nobody asks: the managers come at their hours, play, talk, apply and sometimes leave; at midnight battles end
/// and new ones begin. Everything follows from the server's seed and the time, however often somebody looks.
/// </summary>
static class ClanLife
{
    const long step = Managers.Step;
    const int longest = 60;

    public static void Pass(Club club, long from, long until)
    {
        var server = club.Server;
        var world = server.Shared.Get<ClanWorld>();
        if (world.Clans.Count == 0 || until / step == world.Seen / step) return;
        var lively = Clans.All(server).Where(c => c.HasPlayers || c.Applicants.Count > 0).ToList();
        // Whoever was away for years finds the last weeks, and of those before what the clans remember.
        long first = Math.Max(world.Seen, until - longest * ServerClock.OneDay);
        PlayDays(server, ServerClock.Day(world.Seen), ServerClock.Day(first));
        for (long time = first / step * step + step; time <= until; time += step)
        {
            world.Seen = time;
            if (ServerClock.Day(time) != ServerClock.Day(time - step)) Midnight(server, lively, time);
            foreach (var clan in lively) Go(server, clan, time);
        }
        world.Seen = until;
    }

    // ---- ten minutes

    static void Go(GameServer server, Clan clan, long time)
    {
        var luck = new Luck(Dice.Mix(server.Seed + (uint)clan.Id, (uint)(time / step)));
        var battle = clan.HasPlayers && Battles.IsOpen(server, time) ? Battles.On(server, clan, time) : null;
        foreach (var member in clan.Members.ToList())
            if (IsThere(server, member.Club, time)) Visit(server, clan, member, battle, luck, time);
        if (battle is not null)
            foreach (var fighter in battle.Others)
                if (IsThere(server, fighter.Club, time)) Fight(server, clan, battle, false, fighter, luck, time);
        ClanGuests.Go(server, clan, luck, time);
    }

    static bool IsThere(GameServer server, int club, long time) => ComputerClubs.Has(club) && Managers.IsThere(server, club, time);

    static void Visit(GameServer server, Clan clan, ClanMember member, Battle? battle, Luck luck, long time)
    {
        var club = server.Clubs.Get(member.Club);
        var manager = Managers.Of(club);
        member.Seen = time;
        var usual = Clans.Table(server).Activity.ComputerMemberPerDay;
        // An hour's share of the day; what is left over comes in one of them.
        int hours = manager.Plays.Length;
        member.Activity += (luck.Next(usual[0], usual[1]) + luck.Next(hours)) / hours;
        if (!clan.HasPlayers) return;
        var attacks = battle?.Own.Find(f => f.Club == club.Id) is { } fighter ? Fight(server, clan, battle, true, fighter, luck, time) : [];
        ClanTalk.Visit(server, clan, club, battle, attacks, luck, time);
    }

    // As many attacks as he likes to play in a day, shared among his hours; some days he forgets them. Both clans are as busy as the player's.
    static List<Battle.Attack> Fight(GameServer server, Clan clan, Battle battle, bool isOurs, Battle.Fighter fighter, Luck luck, long time)
    {
        int most = Clans.Table(server).Cvc.Attacks, hours = Managers.Of(server.Clubs.Get(fighter.Club)).Plays.Length;
        uint mood = Dice.Mix((uint)fighter.Club, (uint)(ServerClock.Day(time) + 1_000_000));
        int wanted = mood % 8 == 0 ? 0 : Math.Clamp(clan.Busy + (int)(mood / 8 % 3) - 1, 1, most), left = wanted - (most - fighter.AttacksLeft);
        var played = new List<Battle.Attack>();
        for (int i = 0; i < Math.Min(left, (wanted + hours - 1) / hours); i++)
            if (Battles.Attack(server, clan, battle, isOurs, fighter, luck, time) is { } attack) played.Add(attack);
        return played;
    }

    /// <summary>What both sides of today's battle have played before a player came, whom nobody could attack by then.</summary>
    public static void PlayToday(GameServer server, Clan clan, Club newcomer, long now)
    {
        if (Battles.On(server, clan, now) is not { } battle || battle.Own.Find(f => f.Club == newcomer.Id) is not { } late) return;
        battle.Own.Remove(late);
        Play(server, clan, battle, ServerClock.Start(ServerClock.Day(now)), now);
        battle.Own.Add(late);
    }

    /// <summary>What both sides still play today when the last player has left, who may come back to its result.</summary>
    public static void PlayRest(GameServer server, Clan clan, long now)
    {
        if (!clan.HasPlayers && Battles.On(server, clan, now) is { } battle) Play(server, clan, battle, now / step * step + step, Battles.EndOf(now) - step);
    }

    static void Play(GameServer server, Clan clan, Battle battle, long from, long until)
    {
        for (long time = from; time <= until; time += step)
        {
            var luck = new Luck(Dice.Mix(server.Seed + (uint)clan.Id, (uint)(time / step)));
            foreach (var (isOurs, fighter) in battle.Own.Select(f => (true, f)).Concat(battle.Others.Select(f => (false, f))))
                if (IsThere(server, fighter.Club, time)) Fight(server, clan, battle, isOurs, fighter, luck, time);
        }
    }

    /// <summary>What a computer member has done by this day of the week.</summary>
    public static int UsualActivity(GameServer server, long time, Luck luck)
    {
        var usual = Clans.Table(server).Activity.ComputerMemberPerDay;
        return Enumerable.Range(1, ServerClock.Weekday(time)).Sum(_ => luck.Next(usual[0], usual[1]));
    }

    // ---- the calendar

    static void Midnight(GameServer server, List<Clan> lively, long time)
    {
        int today = ServerClock.Weekday(time), yesterday = ServerClock.Weekday(time - step);
        var table = Clans.Table(server);
        var players = lively.Where(c => c.HasPlayers).ToList();
        if (table.Cvc.MatchDays.Contains(yesterday))
        {
            var luck = new Luck(Dice.Mix(server.Seed, (uint)(time / step)));
            // Whom the players have met ended that day as they saw it.
            var seen = new Dictionary<int, int>();
            foreach (var clan in Clans.All(server)) if (Battles.On(server, clan, time - step) is { } battle) seen[battle.Other] = Math.Sign(battle.OtherStars - battle.Stars);
            int count = 0;
            foreach (var clan in Clans.All(server).OrderBy(c => c.Strength).ThenBy(c => c.Id).ToList())
            {
                count++;
                int tier = Standings.Tier(server, clan);
                clan.League.BeforeRank = clan.League.Rank;
                if (clan.HasPlayers && !clan.Members.Exists(m => !ComputerClubs.Has(m.Club) && server.Clubs.Get(m.Club).Part<ClubMatchGames>() is { Played: > 0 } games && games.Day == ServerClock.Day(time - step)))
                {
                    var own = new Luck(Dice.Mix(server.Seed + (uint)clan.Id, (uint)ServerClock.Day(time)));
                    PlayMatch(table, clan, own.Chance(30 + count), own);                // a day without its players doesn't throw it back
                }
                if (Battles.On(server, clan, time - step) is { } battle)
                {
                    Battles.End(server, clan, battle);
                    ClanRewards.SendAttackReward(server, clan, battle);
                }
                else if (!clan.HasPlayers) PlayUnseen(table, clan, 30 + count, luck, ServerClock.Day(time - step), seen.TryGetValue(clan.Id, out int result) ? result : null);
                Standings.NoteTier(server, clan, tier, time);
            }
            Standings.Rank(server);
        }
        if (yesterday == table.Cvc.MatchDays[^1]) ClanRewards.Announce(server, players, time);
        if (today == 1) NewWeek(server, players, time);
        ClanGuests.Refill(server, time);
        foreach (var clan in Clans.All(server).Except(lively)) BeBusy(server, clan, time);
        foreach (var clan in players)
        {
            Rivals.Train(server, clan);
            Rivals.Renew(server, clan, new(Dice.Mix(server.Seed + (uint)clan.Id, (uint)ServerClock.Day(time))), time);
            Battles.Begin(server, clan, time);
        }
    }

    // A match day that nobody sees, with the odds of winning in percent.
    static void PlayUnseen(ClanTable table, Clan clan, int odds, Luck luck, int day, int? seen = null)
    {
        int result = luck.Chance(4) ? 0 : luck.Chance(odds) ? 1 : -1;
        Battles.Score(table.Cvc.Point, clan.League, seen ?? result);
        bool won = luck.Chance(odds);
        var games = new Luck(Dice.Mix((uint)clan.Id, (uint)day));
        foreach (var member in clan.Members) (member.AttackWins, member.DefenceWins) = (member.AttackWins + games.Next(clan.Busy + 1), member.DefenceWins + games.Next(2));
        PlayMatch(table, clan, won, games);
    }

    // The mates play without the clubs of players, if there are enough of them.
    static void PlayMatch(ClanTable table, Clan clan, bool won, Luck luck)
    {
        var mates = clan.Members.FindAll(m => ComputerClubs.Has(m.Club));
        if (mates.Count < ClubMatch.LeastTeams) return;
        Battles.Score(table.ClanMatch.Point, clan.Matches, won ? 1 : -1);
        ClubMatch.Count(luck.Deal(mates, table.ClanMatch.Teams), won);
    }

    /// <summary>The seasons that the first clans remember, and the match days of this one.</summary>
    public static void PlayPast(GameServer server)
    {
        long now = server.Clock.Now;
        int today = ServerClock.Day(now), last = today - (ServerClock.Weekday(now) == 1 ? 2 : 1);              // nobody plays on Sundays
        PlayDays(server, ServerClock.Day(ServerClock.SeasonStart(ServerClock.Season(now) - ClanRewards.SeasonsKept)), last);
        Standings.Rank(server);
        foreach (var clan in Clans.All(server)) clan.League.BeforeRank = clan.League.Rank;
        PlayDays(server, last, today);
        Standings.Rank(server);
    }

    // The stronger ones have won more often.
    static void PlayDays(GameServer server, int from, int until)
    {
        if (from >= until) return;
        var table = Clans.Table(server);
        var clans = Clans.All(server).OrderBy(c => c.Strength).ThenBy(c => c.Id).ToList();
        for (int day = from; day < until; day++)
        {
            long time = ServerClock.Start(day);
            var luck = new Luck(Dice.Mix(server.Seed, (uint)day));
            if (table.Cvc.MatchDays.Contains(ServerClock.Weekday(time))) foreach (var (i, clan) in clans.Index()) PlayUnseen(table, clan, 31 + i, luck, day);
            if (ServerClock.Season(ServerClock.Midnight(time)) == ServerClock.Season(time)) continue;
            Standings.Rank(server);
            ClanRewards.NewSeason(server, time);
        }
    }

    // Where nobody looks at every visit, a whole day of them counts from its beginning.
    static void BeBusy(GameServer server, Clan clan, long time)
    {
        var luck = new Luck(Dice.Mix(server.Seed + (uint)clan.Id, (uint)(time / step)));
        var usual = Clans.Table(server).Activity.ComputerMemberPerDay;
        foreach (var member in clan.Members) member.Activity += luck.Next(usual[0], usual[1]);
    }

    static void NewWeek(GameServer server, List<Clan> players, long time)
    {
        foreach (var clan in players)
        {
            ClanRewards.SendRest(server, clan, time - step);
            ClanGuests.Promote(server, clan, time);
        }
        foreach (var clan in Clans.All(server))
        {
            clan.FormerActivity = 0;
            Rivals.Weigh(server, clan);
            foreach (var member in clan.Members) member.Activity = 0;
        }
        if (ServerClock.Season(time) != ServerClock.Season(time - step)) ClanRewards.NewSeason(server, time - step);
    }
}
