namespace Server;

/// <summary>
/// How friend leagues go on: managers found some and join others, at the closing time computer clubs take the free places, and everybody
/// plays his games. All of it follows from the time, so it is worked out whenever somebody looks.
/// </summary>
static class FriendLeagueLife
{
    const int open = 4, kept = 7, near = 60;

    static FriendTable.LeagueRules Rules(GameServer server) => server.Tables.Read<FriendTable>("friends").League;
    public static FriendTable.LeagueType TypeOf(GameServer server, FriendLeague league) => Rules(server).Types.First(t => t.TypeCode == league.Type);
    public static int Days(GameServer server) => (Rules(server).Teams - 1) / Rules(server).GamesPerDay;
    public static bool IsOver(GameServer server, FriendLeague league, long time) => league.Started > 0 && time >= league.Started + Days(server) * ServerClock.OneDay;

    /// <summary>All leagues as they are now. New ones suit the club that asks.</summary>
    public static List<FriendLeague> All(Club club)
    {
        var server = club.Server;
        var world = server.Shared.Get<FriendLeagueWorld>();
        long now = server.Clock.Now;
        foreach (var league in Known(server))
        {
            Go(server, league, now);
            // Whoever played in it may come back for his prize much later.
            bool isWanted = league.Members.Exists(m => !ComputerClubs.Has(m.Club) && server.Clubs.Get(m.Club).Part<FriendLeagueTies>().League == league.Id);
            if (!IsOver(server, league, now) || isWanted || league.HasPlayers && now < league.Started + (Days(server) + kept) * ServerClock.OneDay) continue;
            Remove(server, league);
        }
        var luck = new Luck(Dice.Mix(server.Seed, (uint)(now / ServerClock.OneHour)));
        bool isFirst = world.LastId == 0;
        while (Known(server).Count(l => l.Started == 0 && !l.HasPlayers) < open) Found(club, world, luck, now - luck.Next(Rules(server).WaitHours * 2 / 3) * ServerClock.OneHour, now);
        if (isFirst) Found(club, world, luck, now - Rules(server).WaitHours * ServerClock.OneHour * 2, now);
        return Known(server);
    }

    static List<FriendLeague> Known(GameServer server) => server.Shared.Get<FriendLeagueWorld>().Leagues.ConvertAll(id => server.Shared.Find<FriendLeague>(id)!);

    public static FriendLeague Add(GameServer server, FriendLeague league)
    {
        var world = server.Shared.Get<FriendLeagueWorld>();
        world.Leagues.Add(league.Id = ++world.LastId);
        league.Closes = league.Founded + Rules(server).WaitHours * ServerClock.OneHour;
        return server.Shared.Add(league.Id, league);
    }

    public static void Remove(GameServer server, FriendLeague league)
    {
        server.Shared.Get<FriendLeagueWorld>().Leagues.Remove(league.Id);
        server.Shared.Remove<FriendLeague>(league.Id);
    }

    static void Found(Club club, FriendLeagueWorld world, Luck luck, long time, long now)
    {
        var server = club.Server;
        var (titles, types) = (server.Tables.Read<FriendTexts>("friend-texts").Leagues, Rules(server).Types);
        int no = world.LastId, first = no * 5 % titles.Length;
        var others = Known(server);
        var used = others.ConvertAll(l => l.Title);
        // Once all names are taken, leagues are held for a second time.
        var names = Enumerable.Range(1, others.Count + 1).SelectMany(time => titles[first..].Concat(titles[..first]).Select(t => time == 1 ? t : t.Map(name => $"{name} {time}")));
        // Who plays in no league, or at least holds none.
        int creator = luck.Deal(Managers.Clubs(server), int.MaxValue).OrderBy(m => others.Exists(l => l.Creator == m)).ThenBy(m => others.Exists(l => l.Find(m) is not null)).First();
        var league = Add(server, new()
        {
            Title = names.First(t => !used.Contains(t)), Type = types[no * 4 % types.Length].TypeCode, Creator = creator, Founded = time, Strength = club.HighOverall,
        });
        league.Members.Add(new() { Club = league.Creator });
        Go(server, league, now);
    }

    public static void Go(GameServer server, FriendLeague league, long now)
    {
        int teams = Rules(server).Teams;
        if (league.Started == 0)
        {
            // One after the other they come; those of a locked league last.
            double part = (double)(Math.Min(now, league.Closes) - league.Founded) / (league.Closes - league.Founded);
            if (league.Password is null) Fill(server, league, 1 + (int)((teams - 2) * part));
            if (now >= league.Closes) Start(server, league, league.Closes);
        }
        if (league.Started > 0) Play(server, league, now);
    }

    public static void Start(GameServer server, FriendLeague league, long time)
    {
        var unfit = league.Members.FindAll(m => !ComputerClubs.Has(m.Club) && !Fits(league, server.Clubs.Get(m.Club), out _));
        league.Members.RemoveAll(unfit.Contains);
        foreach (var member in unfit) LeaveOut(server, league, member);
        Fill(server, league, Rules(server).Teams);
        league.Started = time;
    }

    /// <summary>Who came while only weaker players were there makes room for better ones as soon as a stronger player comes, so that he sees whom he will meet.</summary>
    public static void Receive(FriendLeague league, Club club)
    {
        var server = club.Server;
        double strength = StrengthFor(server, league, club.HighOverall);
        if (strength <= StrengthOf(server, league)) return;
        int teams = league.Members.Count;
        league.Members.RemoveAll(m => ComputerClubs.Has(m.Club) && m.Club != league.Creator && server.Clubs.Get(m.Club).Overall < strength - near);
        league.Strength = club.HighOverall;
        Fill(server, league, teams, strength);
    }

    // His team has changed since he joined. A sponsor's prizes stay paid for while other players can win them.
    static void LeaveOut(GameServer server, FriendLeague league, FriendLeague.Member member)
    {
        var club = server.Clubs.Get(member.Club);
        var ties = club.Part<FriendLeagueTies>();
        bool isCreator = league.Creator == club.Id;
        int given = isCreator && league.HasPlayers ? TypeOf(server, league).SponsorAp : 0;
        club.Pay(new Good(Good.Ap, member.Paid - given));
        (ties.League, ties.WasLeftOut, ties.WasCreator, ties.Returned, ties.Given) = (0, true, isCreator, member.Paid - given, given);
    }

    /// <summary>Whether a club's team meets the league's conditions; if its overall is too high, tells how high it may be.</summary>
    public static bool Fits(FriendLeague league, Club club, out int most)
    {
        most = MostIn(club.Server, league);
        if (club.Overall > most) return false;
        most = 0;
        return HasDeck(league, club);
    }

    /// <summary>Whether it wears the crest that the league asks for, as computer clubs do, or has chosen that deck.</summary>
    public static bool HasDeck(FriendLeague league, Club club) =>
        league.Deck == "" || club.World.Clubs.GetValueOrDefault(club.Profile.Badge)?.Today == league.Deck || club.Lineup.DeckGrade != "" && club.Lineup.DeckTeam.Split('+').Contains(league.Deck);

    /// <summary>What a club plays with: nobody with more than the league allows.</summary>
    public static int OverallIn(FriendLeague league, Club club) => Math.Min(MostIn(club.Server, league), club.Overall);

    /// <summary>What that takes from each of its players.</summary>
    public static int HeldBack(FriendLeague league, Club club) => (OverallIn(league, club) - club.Overall) / Lineup.Places;

    static int MostIn(GameServer server, FriendLeague league) => Rules(server).OverallTypes[league.OverallType - 1].Most is > 0 and var most ? most : int.MaxValue;

    // ---- computer clubs

    // That of the strongest player, so that nobody finds weak opponents by a weaker club of his own.
    static double StrengthOf(GameServer server, FriendLeague league)
    {
        var players = league.Members.Where(m => !ComputerClubs.Has(m.Club)).ToList();
        return StrengthFor(server, league, players.Count > 0 ? players.Max(p => server.Clubs.Get(p.Club).HighOverall) : league.Strength);
    }

    static double StrengthFor(GameServer server, FriendLeague league, int overall) => Math.Min(MostIn(server, league), overall + Rules(server).ComputerStrength);

    // Friends of the players come first, then clubs that are about as strong; none that waits in another league, as long as there are enough.
    static void Fill(GameServer server, FriendLeague league, int teams) => Fill(server, league, teams, StrengthOf(server, league));

    static void Fill(GameServer server, FriendLeague league, int teams, double strength)
    {
        if (league.Members.Count >= teams) return;
        var players = league.Members.Where(m => !ComputerClubs.Has(m.Club)).Select(m => server.Clubs.Get(m.Club)).ToList();
        var friends = players.SelectMany(p => p.Part<FriendTies>().Friends).Select(f => f.Club).Where(id => ComputerClubs.Has(id) && Math.Abs(server.Clubs.Get(id).Overall - strength) <= near);
        var luck = new Luck(Dice.Mix(server.Seed, (uint)league.Id));
        var waiting = Known(server).Where(l => l.Id != league.Id && l.Started == 0).SelectMany(l => l.Members).Select(m => m.Club).ToHashSet();
        var all = friends.Concat(Near(server, (int)(strength / Lineup.Places), luck)).Concat(Managers.Clubs(server));
        foreach (var id in all.Where(id => !waiting.Contains(id)).Concat(all))
        {
            if (league.Members.Count >= teams) return;
            if (league.Find(id) is null && Fits(league, server.Clubs.Get(id), out _)) league.Members.Add(new() { Club = id });
        }
        // Few clubs have both the deck and so low an overall. Those that come next in strength take the other places.
        var stronger = all.Distinct().Where(id => league.Find(id) is null).Select(server.Clubs.Get).Where(c => HasDeck(league, c)).OrderBy(c => c.Overall);
        league.Members.AddRange(stronger.Take(teams - league.Members.Count).Select(c => new FriendLeague.Member { Club = c.Id }).ToList());
    }

    // Stronger and weaker ones in turn, ever farther away.
    static IEnumerable<int> Near(GameServer server, int overall, Luck luck)
    {
        for (int far = 0; far < 60; far += 2)
            foreach (int level in far == 0 ? [overall] : new[] { overall - far, overall + far })
                foreach (int id in luck.Deal(far == 0 ? ComputerClubs.About(server, level) : ComputerClubs.Around(level), int.MaxValue)) yield return id;
    }

    // ---- games

    static void Play(GameServer server, FriendLeague league, long now)
    {
        var rules = Rules(server);
        int days = (int)Math.Min(Days(server), (now - league.Started) / ServerClock.OneDay);
        long today = league.Started + days * ServerClock.OneDay;
        int Strength(FriendLeague.Member member) => OverallIn(league, server.Clubs.Get(member.Club));
        foreach (var member in league.Members)
        {
            int due = days * rules.GamesPerDay;
            if (ComputerClubs.Has(member.Club) && days < Days(server))
            {
                // Who comes seldom plays more at once.
                int visits = Managers.Visits(server, member.Club, today, now).Count(), often = Managers.Of(server.Clubs.Get(member.Club)).Plays.Length;
                due += Math.Min(rules.GamesPerDay, visits * ((rules.GamesPerDay + often - 1) / often));
            }
            while (member.Home.Count < due)
            {
                // A player who didn't come is stood in for.
                var guest = league.Guest(member, member.Home.Count);
                var luck = new Luck(Dice.Mix(server.Seed + (uint)league.Id, (uint)(member.Club * 16 + member.Home.Count)));
                var (runs, against) = QuickGame.Play(Strength(member), Strength(guest), luck);
                member.Home.Add(new() { Runs = runs, Against = against });
            }
        }
    }
}
