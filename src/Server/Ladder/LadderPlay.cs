namespace Server;

/// <summary>Moves the ladder: clubs look for games, attack, rise and fall, and on Sunday the season ends.</summary>
static class LadderPlay
{
    const long hour = ServerClock.OneHour;
    const int mostWeeks = 3, asGood = 6, top = 10, drawn = 4;
    // What a point of difference in the sum of all first players is worth.
    const double edge = .00497;

    public static LadderTable Table(Club club) => club.Tables.Read<LadderTable>("ladder");

    /// <summary>The ladder that this club sees; when it is first looked at, a season and some days lie behind it.</summary>
    public static LadderWorld Of(Club club)
    {
        var world = club.Part<LadderWorld>();
        if (world.Week > 0) return world;
        var table = Table(club);
        var dice = new Dice(club.Luck.Seed());
        var taken = new HashSet<int>();             // nobody climbs in two groups
        var stars = Clans.Stars(club.Server);
        foreach (var group in table.Groups)
        {
            var ids = new List<int>();
            while (ids.Count < table.Clubs)
            {
                int id, strength = group.Strength[0] + (group.Strength[1] - group.Strength[0]) * ids.Count / table.Clubs;
                var near = ComputerClubs.Still(club.Server, strength);
                if (near.Where(stars.Contains).ToArray() is { Length: > 0 } known) near = known;            // so those at the top have a clan
                while (!taken.Add(id = near[dice.Next(near.Length)]))
                {
                    var spare = ComputerClubs.Still(club.Server, strength, taken);
                    near = [.. near.Where(n => !taken.Contains(n)).DefaultIfEmpty(spare[dice.Next(spare.Length)])];
                }
                ids.Add(id);
            }
            world.Groups.Add(new() { Code = group.ladderGroupCode, Clubs = [.. ids.Select(id => new LadderClub { Id = id, Point = table.Carry(Home(table, ComputerClubs.StrengthOf(id))) })] });
        }
        world.Week = ServerClock.Week(club.Now) - 1;
        Go(club, ServerClock.WeekStart(world.Week), club.Now);
        return world;
    }

    // Where a club of this strength belongs.
    static int Home(LadderTable table, int strength)
    {
        int place = Math.Max(0, Array.FindLastIndex(table.Tiers, t => t.Overall <= strength));
        return Math.Max(table.Start, table.Tiers[place].Point);
    }

    /// <summary>The points that the club joins with: the last season's remain in part.</summary>
    public static int StartOf(Club club) => Math.Max(Table(club).Start, club.Part<LadderSeason>().Carried);

    /// <summary>The badge beside a club's name, as the viewer's ladder has it; 0 before a player's club has been there.</summary>
    public static int TierOf(Club viewer, Club club) => club.IsComputer
        ? Table(club).TierOf(viewer.Part<LadderWorld>().Groups.Select(g => g.Find(club.Id)).FirstOrDefault(c => c is not null)?.Point ?? Home(Table(club), club.Overall / Lineup.Places))
        : club.Part<LadderSeason>().Tier;

    // ---- time

    /// <summary>The total ranking notes how the week has ended before the ladder takes points away.</summary>
    public static void Pass(Club club, long from, long until) => Go(club, from, until, () => TotalRanking.Pass(club, from, until));

    static void Go(Club club, long from, long until, Action? weekEnds = null)
    {
        if (from / hour == until / hour) return;
        var world = club.Part<LadderWorld>();
        if (world.Week == 0) return;
        var season = club.Part<LadderSeason>();
        var dice = new Dice(club.Luck.Seed());
        for (long time = (from / hour + 1) * hour; time <= until; time += hour)
        {
            if (ServerClock.Week(time) != world.Week)
            {
                weekEnds?.Invoke();
                weekEnds = null;
                // Who was away for long finds the ladder as if only his last week there and the latest ones had been played.
                time = Math.Max(time, ServerClock.WeekStart(ServerClock.Week(until) - mostWeeks));
                EndSeason(club, world, season, ServerClock.Week(time));
            }
            if (ServerClock.Day(time) != ServerClock.Day(time - hour))
            {
                world.Overall = club.Overall;
                foreach (var other in world.Groups.SelectMany(g => g.Clubs)) (other.Morning, other.Today) = (other.Point, 0);
            }
            foreach (var group in world.Groups) Hour(club, group, ref dice);
            if (season.Week == world.Week && IsAttacked(club, time)) Defend(club, world.Find(season.Code), season, time, ref dice);
        }
        foreach (var group in world.Groups) Recall(club, group, ref dice);
    }

    // Seasons that weren't played, also those before the club came, were won by the best of today, with some games less.
    static void Recall(Club club, LadderGroup group, ref Dice dice)
    {
        const int fewer = 5, points = 8, best = 3;
        var champions = group.Champions;
        for (int i = 1; i <= champions.Count && i < top; i++)
        {
            int week = champions[i - 1].Week - 1;
            if (i < champions.Count && champions[i].Week == week) continue;
            var winner = Copy(champions[dice.Next(i)].Club);
            int wins = Math.Min(winner.Wins, 1 + dice.Next(fewer));
            (winner.Wins, winner.Losses, winner.Point) = (winner.Wins - wins, winner.Losses + dice.Next(wins + 1), winner.Point - wins * points);
            winner.Id = group.Ranked.Where(c => c.Id != club.Id).ElementAt(dice.Next(best)).Id;
            champions.Insert(i, new() { Week = week, Club = winner });
            if (champions.Count > top) champions.RemoveAt(top);
        }
    }

    static void Hour(Club club, LadderGroup group, ref Dice dice)
    {
        var table = Table(club);
        foreach (var attacker in group.Clubs)
        {
            if (attacker.Id == club.Id || !dice.Chance(table.GamesPerDay / 24.0)) continue;
            var other = Opponent(table, group, attacker, club.Id, ref dice);
            double chance = 1 / (1 + Math.Exp(-edge * Lineup.Places * (ComputerClubs.StrengthOf(attacker.Id) - ComputerClubs.StrengthOf(other.Id))));
            Book(table, attacker, other, dice.Next(100) < drawn ? 0 : dice.Chance(chance) ? 1 : -1);
        }
    }

    /// <summary>Both clubs' points after a game, as seen from the one who looked for it. Answers what each has won or lost.</summary>
    public static (int Attacker, int Defender) Book(LadderTable table, LadderClub attacker, LadderClub defender, int result, int least = 0)
    {
        int own = Math.Max(least, attacker.Point + table.PointsOf(attacker.Point, result)) - attacker.Point, others = Math.Max(0, defender.Point + table.DefencePointsOf(-result)) - defender.Point;
        attacker.Point += own;
        defender.Point += others;
        attacker.Count(result);
        return (own, others);
    }

    /// <summary>One of the clubs that are as strong as the tier asks for, and near in points.</summary>
    public static LadderClub Opponent(LadderTable table, LadderGroup group, LadderClub club, int except, ref Dice dice)
    {
        const int pointsOfStrength = 20;
        double strength = table.Tiers[table.PlaceOf(club.Point)].Overall;
        Span<(double Far, LadderClub? Club)> best = new (double, LadderClub?)[asGood];
        best.Fill((double.MaxValue, null));
        foreach (var other in group.Clubs)
        {
            if (other == club || other.Id == except) continue;
            double far = Math.Abs(ComputerClubs.StrengthOf(other.Id) - strength) * pointsOfStrength + Math.Abs(other.Point - club.Point);
            if (far >= best[^1].Far) continue;
            int place = asGood - 1;
            for (; place > 0 && best[place - 1].Far > far; place--) best[place] = best[place - 1];
            best[place] = (far, other);
        }
        return best[dice.Next(asGood)].Club!;
    }

    // ---- the club itself

    // So many hours of each day, spread over it.
    static bool IsAttacked(Club club, long time)
    {
        var games = Table(club).Defence.GamesPerDay;
        var dice = new Dice(Dice.Mix((uint)club.Id, (uint)ServerClock.Day(time)));
        int count = games[0] + dice.Next(games[1] - games[0] + 1), first = dice.Next(24), now = ServerClock.InKorea(time).Hour;
        return Enumerable.Range(0, count).Any(i => (first + i * 24 / count) % 24 == now);
    }

    /// <summary>The submitted team as long as nobody of it has left the club, else that of today.</summary>
    public static Lineup Defence(Club club)
    {
        var defence = club.Part<LadderDefence>();
        var team = club.Lineup.OnDefence(defence.Team);
        team.NextStarter = defence.Next;
        return team;
    }

    static void Defend(Club club, LadderGroup group, LadderSeason season, long time, ref Dice dice)
    {
        var (defence, team) = (club.Part<LadderDefence>(), Defence(club));
        if (team is not { Startings.Count: 9, Starters.Count: > 0 }) return;
        var table = Table(club);
        var own = group.Find(club.Id)!;
        var attacker = Opponent(table, group, own, season.Defences is [var last, ..] ? last.Other : 0, ref dice);
        var game = new BallGame(new GameSide(club.Server.Clubs.Get(attacker.Id)), new GameSide(club, team), dice.Next());
        defence.Next = (game.Away.StarterNo + 1) % team.Starters.Count;
        int result = game.ResultOf(game.Home.Club), before = own.Point;
        Book(table, attacker, own, result);
        if (result > 0 && IsProtected(club, season, time)) own.Point = before;
        own.Point = Math.Max(own.Point, Floor(table, season));
        season.Defences.Remember(new(time, attacker.Id, game.Away.Runs, game.Home.Runs, own.Point - before), LadderSeason.Logged);
        season.Unseen++;
        Note(club, season, own, time);
    }

    /// <summary>Beginners of a season lose nothing to attacks.</summary>
    public static bool IsProtected(Club club, LadderSeason season, long time) => season.Result is null && time < season.Joined + Table(club).Defence.ProtectedHours * hour;

    /// <summary>Points that can't be lost any more.</summary>
    public static int Floor(LadderTable table, LadderSeason season) => season.Best >= table.ProtectPoint ? table.ProtectPoint : 0;

    /// <summary>Keeps what follows from the club's points: its best, its tier and the day's entry of the curve.</summary>
    public static void Note(Club club, LadderSeason season, LadderClub own, long time)
    {
        var table = Table(club);
        season.Best = Math.Max(season.Best, own.Point);
        season.Days[ServerClock.Day(time)] = own.Point;
        int tier = table.TierOf(own.Point), height = table.PlaceOf(own.Point) + 1, highest = club.Done("LADDER_TIER");
        // Up and down again between two looks is no change.
        if (tier != season.Tier) (season.TierBefore, season.Tier) = (season.TierSeen > 0 ? season.TierSeen : season.Tier, tier);
        if (height > highest) club.Did("LADDER_TIER", height - highest);
    }

    static void EndSeason(Club club, LadderWorld world, LadderSeason season, int next)
    {
        var table = Table(club);
        foreach (var group in world.Groups)
        {
            var ranked = group.Ranked.ToList();
            group.Champions.Remember(new() { Week = world.Week, Club = Copy(ranked[0]) }, top);
            if (group.Find(club.Id) is { } own)
            {
                int rank = ranked.IndexOf(own) + 1;
                season.Result = new() { Rank = rank, Percent = 100.0 * rank / ranked.Count, Own = Copy(own), Top = [.. ranked.Take(top).Select(Copy)] };
                season.Carried = table.Carry(own.Point);
                // A game that was never played costs nothing.
                if (season.Match is not null) club.Pay(new Good(Good.Ticket, table.Ticket));
                (season.IsGameOff, season.Match) = (season.Match is not null, null);
                group.Clubs.Remove(own);
            }
            foreach (var other in group.Clubs) (other.Point, other.Wins, other.Draws, other.Losses) = (table.Carry(other.Point), 0, 0, 0);
        }
        world.Week = next;
    }

    static LadderClub Copy(LadderClub club) => new() { Id = club.Id, Point = club.Point, Wins = club.Wins, Draws = club.Draws, Losses = club.Losses };
}
