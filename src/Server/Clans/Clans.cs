namespace Server;

/// <summary>All clans: finding one's own and others, and who comes and goes.</summary>
static class Clans
{
    public const int LeastMembers = 12;
    const int weakest = 52, mostMembers = 15, lively = 3, age = 370;         // days, more than all seasons that are remembered
    // So many of the best clans have so many stars, each at least this much stronger than the others.
    const int starry = 12, stars = 2, apart = 8;
    const double clearlyStronger = 1.03;         // as on the ladder

    public static ClanTable Table(GameServer server) => server.Tables.Read<ClanTable>("clan");
    public static ClanTexts Texts(GameServer server) => server.Tables.Read<ClanTexts>("clan-texts");

    /// <summary>Made when somebody first asks for a clan.</summary>
    public static ClanWorld World(GameServer server)
    {
        var world = server.Shared.Get<ClanWorld>();
        if (world.Clans.Count == 0) Make(server, world);
        return world;
    }

    public static IEnumerable<Clan> All(GameServer server) => World(server).Clans.ConvertAll(id => server.Shared.Find<Clan>(id)!);

    public static Clan Find(GameServer server, int id) => server.Shared.Find<Clan>(id) ?? throw new Refusal("NOT_EXIST_CLAN");

    /// <summary>None for a club without a clan, also when it was expelled meanwhile.</summary>
    public static Clan? Of(Club club)
    {
        var ties = club.Part<ClanTies>();
        if (ties.Clan == 0) return null;
        if (club.Server.Shared.Find<Clan>(ties.Clan) is { } clan && clan.Find(club.Id) is not null) return clan;
        ties.Clan = 0;
        return null;
    }

    /// <summary>Any club's, also that of a club which nobody here runs.</summary>
    public static Clan? OfAny(Club club) => club.IsComputer ? All(club.Server).FirstOrDefault(c => c.Find(club.Id) is not null) : Of(club);

    /// <summary>The club's own clan, where it must have one.</summary>
    public static Clan Own(Club club) => Of(club) ?? throw new Refusal("NOT_EXIST_CLAN_TEAM", new { isMyTeam = true });

    /// <summary>The same, for what only its master may do, or also his deputies.</summary>
    public static Clan Led(Club club, bool alsoByDeputies = false)
    {
        var clan = Own(club);
        var role = clan.Find(club.Id)!.Role;
        return role == ClanMember.Master || alsoByDeputies && role == ClanMember.Submaster ? clan : throw new Refusal("NOT_CLAN_MASTER");
    }

    public static ClanChat Chat(GameServer server, Clan clan) => server.Shared.Get<ClanChat>(clan.Id);

    // ---- coming and going

    public static ClanMember Add(GameServer server, Clan clan, Club club, long time, string role = ClanMember.Plain)
    {
        if (clan.Members.Count >= Table(server).Most.Teams) throw new Refusal("EXCEED_MAX_CLAN_TEAM_CNT");
        if (club.IsComputer)
        {
            if (All(server).FirstOrDefault(c => c.Find(club.Id) is not null) is { } before) Remove(server, before, club.Id, time);
        }
        else
        {
            Withdraw(club);
            club.Part<ClanTies>().Clan = clan.Id;
        }
        // A manager who applied needn't be there when he is taken in.
        long seen = club.IsComputer && clan.Applicants.Find(a => a.Club == club.Id) is { } applicant ? Math.Max(applicant.Sent, Managers.LastVisit(club, time)) : time;
        clan.Applicants.RemoveAll(a => a.Club == club.Id);
        var member = new ClanMember { Club = club.Id, Role = role, Joined = time, Seen = seen };
        clan.Members.Add(member);
        if (!club.IsComputer) club.Did("CLAN_JOIN");
        if (role != ClanMember.Master) Note(server, clan, club, "ACCEPT", time);            // its founder didn't join it
        return member;
    }

    static void Withdraw(Club club)
    {
        var applied = club.Part<ClanTies>().Applied;
        foreach (var id in applied) club.Server.Shared.Find<Clan>(id)?.Applicants.RemoveAll(a => a.Club == club.Id);
        applied.Clear();
    }

    /// <summary>Takes a club out. A clan whose master goes is led by a deputy, or by whoever has been there longest.</summary>
    public static void Remove(GameServer server, Clan clan, int club, long time, string notice = "LEAVE")
    {
        var member = clan.Find(club)!;
        (clan.FormerAttackWins, clan.FormerDefenceWins, clan.FormerActivity) = (clan.MostAttackWins, clan.MostDefenceWins, clan.FormerActivity + member.Activity);
        clan.Members.Remove(member);
        var gone = server.Clubs.Get(club);
        if (!gone.IsComputer)
        {
            Release(gone, clan, time);
            ClanLife.PlayRest(server, clan, time);
        }
        Note(server, clan, gone, notice, time);
        if (member.Role == ClanMember.Master && clan.Members.OrderByDescending(m => m.Role == ClanMember.Submaster).ThenBy(m => m.Joined).FirstOrDefault() is { } next) next.Role = ClanMember.Master;
    }

    /// <summary>Ends what a player's club had to do with its clan.</summary>
    public static void Release(Club club, Clan clan, long time)
    {
        club.Part<ClanTies>().Clan = 0;
        ClubMatch.CountLast(club, clan);
        ClanRewards.SendAll(club, clan, time);
        ClubMatch.Leave(club);
        ClanBattle.Leave(club);
    }

    /// <summary>Its clan goes on without a club that nobody enters any more, or ends with it.</summary>
    public static void GiveUp(Club club)
    {
        Withdraw(club);
        if (Of(club) is not { } clan) return;
        if (clan.Members.Count > 1) Remove(club.Server, clan, club.Id, club.Now);
        else End(club, clan);
    }

    /// <summary>Closes the clan of its last member.</summary>
    public static void End(Club club, Clan clan)
    {
        Release(club, clan, club.Now);
        Close(club.Server, clan);
        Standings.Rank(club.Server);
    }

    public static void Close(GameServer server, Clan clan)
    {
        foreach (var applicant in clan.Applicants)
            if (server.Clubs.Get(applicant.Club) is { IsComputer: false } club) club.Part<ClanTies>().Applied.Remove(clan.Id);
        World(server).Clans.Remove(clan.Id);
        server.Shared.Remove<Clan>(clan.Id);
        server.Shared.Remove<ClanChat>(clan.Id);
        server.Shared.Remove<BattleWeek>(clan.Id);
    }

    /// <summary>Whether today's team, rested, is clearly stronger than the one that was handed in.</summary>
    public static bool HasGrown(Club club, Lineup? team) => club.Lineup.HandedIn(team) is { } handedIn && club.Lineup.Rested().Overall(club.Server) >= handedIn.Overall(club.Server) * clearlyStronger;

    /// <summary>A line of the chat about a member.</summary>
    public static void Note(GameServer server, Clan clan, Club club, string notice, long time)
    {
        if (clan.HasPlayers) Chat(server, clan).Add(new() { Club = club.Id, Time = time, Notice = notice });
    }

    // ---- the first ones

    // Each a little stronger than the one before. The managers whom one gets to know have gathered where a new player looks first.
    static void Make(GameServer server, ClanWorld world)
    {
        long now = server.Clock.Now;
        var homes = server.Tables.Read<HomeTable>("clans").Clans;
        var luck = new Luck(server.Seed);
        var managers = luck.Deal(Managers.Clubs(server), int.MaxValue);
        int level = server.Shared.Get<ManagerLevel>().Overall - weakest, first = Math.Clamp(level - lively / 2, 0, homes.Length - lively);
        world.Seen = now;
        for (int i = 0; i < homes.Length; i++)
        {
            var home = homes[i * 7 % homes.Length];
            var clan = new Clan
            {
                Id = ++world.LastId, Name = home.Name, Greeting = home.Greeting, Busy = home.Busy, Strength = weakest + i, Stadium = 1 + i % Texts(server).Stadiums.Length,
                Immediate = i % 2 == first % 2, Founded = now - (age + luck.Next(300)) * ServerClock.OneDay, Matches = new() { Point = ClanRewards.FirstMatchPoint },
            };
            var clubs = i >= first && i < first + lively
                ? managers.Skip((i - first) * LeastMembers).Take(LeastMembers)
                // Two clans share the clubs of a strength, whose numbers follow their towns.
                : new Luck(Dice.Mix(server.Seed, (uint)clan.Strength / 2)).Deal(ComputerClubs.Around(clan.Strength), int.MaxValue).Skip(clan.Strength % 2 * mostMembers).Take(LeastMembers + luck.Next(mostMembers - LeastMembers + 1));
            foreach (var club in clubs.Concat(StarsOf(server, homes.Length - i)))
                clan.Members.Add(new() { Club = club, Joined = clan.Founded + luck.Next(90) * ServerClock.OneDay, Seen = now - luck.Next(20) * ServerClock.OneHour, Activity = ClanLife.UsualActivity(server, now, luck) });
            clan.Members[0].Role = ClanMember.Master;
            clan.Members[1].Role = ClanMember.Submaster;
            world.Clans.Add(clan.Id);
            server.Shared.Add(clan.Id, clan);
        }
        ClanLife.PlayPast(server);
    }

    // The country's best clubs belong to the best clans. This one is so many places from the top.
    static IEnumerable<int> StarsOf(GameServer server, int place)
    {
        if (place > starry) return [];
        int overall = ComputerClubs.Strongest - (place + 1) / 2 * 2;
        return new Luck(Dice.Mix(server.Seed, (uint)overall)).Deal(ComputerClubs.Around(overall), int.MaxValue).Skip(place % 2 * stars).Take(stars);
    }

    /// <summary>All clubs that are far stronger than their clan.</summary>
    public static HashSet<int> Stars(GameServer server) => [.. All(server).SelectMany(c => c.Members.Where(m => ComputerClubs.Has(m.Club) && ComputerClubs.StrengthOf(m.Club) > c.Strength + apart)).Select(m => m.Club)];
}
