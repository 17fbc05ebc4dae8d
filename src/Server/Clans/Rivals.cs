namespace Server;

/// <summary>Whom a clan meets, in battles and club matches alike, and how both sides keep up with a player who grows.</summary>
static class Rivals
{
    // In points of a card: what is too little to matter, and how far an opponent may be from the strength that was asked for.
    const int little = 3, near = 4;
    // The weakest clubs, up to this number, are for newcomers.
    const int newcomers = 300;

    static double Cards(GameServer server, int club) => server.Clubs.Get(club).Overall / (double)Lineup.Places;
    static HashSet<int> Taken(GameServer server) => [.. Clans.All(server).SelectMany(c => c.Members).Select(m => m.Club)];

    // The best that its strongest player ever had, so that weaker clubs of his own bring him no weaker rivals; none without players.
    static double Players(GameServer server, Clan clan) =>
        clan.Members.Where(m => !ComputerClubs.Has(m.Club)).Select(m => server.Clubs.Get(m.Club).HighOverall / (double)Lineup.Places).DefaultIfEmpty().Max();

    // All clubs of players count as that one.
    static double Average(GameServer server, Clan clan)
    {
        double best = Players(server, clan);
        return clan.Members.Average(m => ComputerClubs.Has(m.Club) ? Cards(server, m.Club) : best);
    }

    /// <summary>A clan is as strong as its members have become, also where nobody looks.</summary>
    public static void Weigh(GameServer server, Clan clan)
    {
        if (clan.Members.Count > 0) clan.Strength = (int)Average(server, clan);
    }

    /// <summary>Mates who have fallen behind make up half of it in a day. Whoever is stronger than all computer clubs is followed halfway, as by his rivals.</summary>
    public static void Train(GameServer server, Clan clan)
    {
        double players = Players(server, clan), wanted = Math.Min(players, (players + ComputerClubs.Strongest) / 2);
        foreach (var id in clan.Members.Select(m => m.Club).Where(ComputerClubs.Has))
        {
            double now = Cards(server, id), missing = wanted - now;
            if (missing < little) continue;
            Raise(server, id, now + Math.Max(little, missing / 2));
        }
        Weigh(server, clan);
    }

    /// <summary>The best clans stay as strong as a player's clan behind them: each day, clubs of that strength take the places of their weakest. Their masters stay, whose crests are theirs.</summary>
    public static void Renew(GameServer server, Clan clan, Luck luck, long time)
    {
        const int best = 10, choice = 8, aDay = 3;
        double wanted = Math.Min(Average(server, clan), ComputerClubs.Strongest);
        var taken = Taken(server);
        foreach (var other in Clans.All(server).Where(c => !c.HasPlayers && c.League.Rank <= best && c.League.Rank < clan.League.Rank && c.Strength < wanted).OrderBy(c => c.League.Rank))
        {
            foreach (int weakest in other.Members.Where(m => m.Role != ClanMember.Master).Select(m => m.Club).OrderBy(c => Cards(server, c)).Take(aDay).ToList())
            {
                int next = luck.Pick(ComputerClubs.From((int)(wanted * Lineup.Places)).Where(c => !taken.Contains(c)).Take(choice).ToList());
                if (Cards(server, next) < Cards(server, weakest) + little) break;
                Clans.Remove(server, other, weakest, time);
                Clans.Add(server, other, server.Clubs.Get(next), time);
                taken.Add(next);
            }
            Weigh(server, other);
        }
    }

    // Who plays in a player's league trains when its season is over.
    static void Raise(GameServer server, int club, double cards)
    {
        if (server.Clubs.WithLogin().Exists(c => c.Part<LeagueSeason>().Holds(club))) return;
        server.Shared.Get<MateLevels>().Cards[club] = (int)Math.Round(cards);
        server.Clubs.Renew([club]);
    }

    /// <summary>
    /// One of the clans that come nearest to the clan's own strength; a higher tier meets stronger ones. While its members still lag behind
    /// their players, that is halfway between them: neither does the clan lose all its battles then, nor do the players win all their games.
    /// </summary>
    public static Clan Find(GameServer server, Clan clan, Func<Clan, bool> isFree, int choice, Luck luck, long time, double more = 0)
    {
        double own = Average(server, clan);
        double wanted = Math.Max(own, (Math.Min(own, ComputerClubs.Strongest) + Players(server, clan)) / 2) + Standings.TierOf(server, clan).Strength / (double)Lineup.Places + more;
        var other = luck.Pick(Clans.All(server).Where(c => c.Id != clan.Id && !c.HasPlayers && isFree(c)).OrderBy(c => Math.Abs(c.Strength - wanted)).Take(choice).ToList());
        KeepUp(server, other, wanted, clan.Members.Count, luck, time);
        return other;
    }

    // No clan is left behind by everybody: clubs of the right strength have joined it, and taken the places of others. They don't come in the order of their towns.
    static void KeepUp(GameServer server, Clan clan, double wanted, int least, Luck luck, long time)
    {
        double Far(int club) => Math.Abs(Cards(server, club) - wanted);
        var behind = clan.Members.Where(m => Far(m.Club) > near).OrderByDescending(m => Far(m.Club)).ToList();
        int missing = Math.Max(0, least - clan.Members.Count);
        if (behind.Count + missing == 0) return;
        var taken = Taken(server);
        // Where no free club comes nearer, the members stay, and train. The weakest clubs come last.
        var fitting = new[] { 0, 2, -2, 4, -4 }.SelectMany(d => ComputerClubs.About(server, wanted + d)).Concat(ComputerClubs.From((int)(wanted * Lineup.Places)).OrderBy(id => id <= newcomers));
        var free = luck.Deal(fitting.Where(taken.Add).Take(behind.Count + missing), int.MaxValue);
        foreach (var (member, club) in behind.Zip(free).Where(p => Far(p.Second) < Far(p.First.Club))) clan.Members[clan.Members.IndexOf(member)] = new() { Club = club, Role = member.Role, Joined = time, Activity = member.Activity };
        foreach (var club in free.Skip(behind.Count)) clan.Members.Add(new() { Club = club, Joined = time });
        foreach (var club in clan.Members.Select(m => m.Club).Where(c => Cards(server, c) < wanted - near).ToList()) Raise(server, club, wanted - near / 2);
        Weigh(server, clan);
    }
}
