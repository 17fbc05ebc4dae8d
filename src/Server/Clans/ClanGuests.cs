namespace Server;

/// <summary>Managers who would like to join a clan, those who move on, and what a clan led by one decides.</summary>
static class ClanGuests
{
    public const int Waits = 3;
    const int enough = 8, settled = 5;

    public static void Go(GameServer server, Clan clan, Luck luck, long time)
    {
        foreach (var gone in clan.Applicants.FindAll(a => a.Expires <= time)) Refuse(server, clan, gone);
        if (ComputerClubs.Has(clan.MasterId)) Decide(server, clan, luck, time);
        if (!clan.HasPlayers) return;
        int most = Clans.Table(server).Most.Teams, all = clan.Members.Count + clan.Applicants.Count;
        // A new clan is talked about, a full one hardly.
        if (clan.Recruits && all < most && luck.Chance(all < 4 ? 40 : 6.0 * (most - all) / most)) Apply(server, clan, luck, time);
        if (clan.Members.Count > enough && luck.Chance(.06)) Leave(server, clan, luck, time);
    }

    public static void Refuse(GameServer server, Clan clan, ClanApplicant applicant)
    {
        clan.Applicants.Remove(applicant);
        if (!ComputerClubs.Has(applicant.Club)) server.Clubs.Get(applicant.Club).Part<ClanTies>().Applied.Remove(clan.Id);
    }

    /// <summary>Takes somebody in. A manager says why he came, and somebody who is there greets him. A player finds today's battle.</summary>
    public static void Admit(GameServer server, Clan clan, Club club, Luck luck, long time)
    {
        bool isThere = club.IsComputer && clan.Members.Count < Clans.Table(server).Most.Teams && ClanTalk.Say(server, clan, club, "application", luck, time);
        bool isFirst = !club.IsComputer && !clan.HasPlayers;
        if (isFirst) PastBattles.Recall(server, clan, time);
        var member = Clans.Add(server, clan, club, time);
        if (isThere) member.Seen = time;
        // In a match day's last hour an old clan has played its battle, too.
        long played = isFirst ? Math.Min(time, Battles.EndOf(time) - Managers.Step) : time;
        if (!club.IsComputer && Battles.Begin(server, clan, played) && isFirst) ClanLife.PlayToday(server, clan, club, played);
        if (clan.Members.Where(m => ComputerClubs.Has(m.Club) && m.Club != club.Id).ToList() is { Count: > 0 } hosts)
            ClanTalk.Say(server, clan, server.Clubs.Get(luck.Pick(hosts).Club), "newcomer", luck, time, ("club", club.Name));
    }

    // Managers look at new clans first, then clubs of about the same strength.
    static void Apply(GameServer server, Clan clan, Luck luck, long time)
    {
        var taken = Clans.All(server).Where(c => c.HasPlayers).SelectMany(c => c.Members.Select(m => m.Club).Concat(c.Applicants.Select(a => a.Club))).Concat(Opponents(server, clan, time)).Concat(clan.Unwanted).ToHashSet();
        var masters = Clans.All(server).Select(c => c.MasterId).ToHashSet();
        var free = Managers.Clubs(server).Where(id => !taken.Contains(id) && !masters.Contains(id)).ToList();
        if (free.Count == 0) free = [.. ComputerClubs.Around(clan.Strength).Where(id => !taken.Contains(id) && !masters.Contains(id))];
        if (free.Count == 0) return;
        var club = server.Clubs.Get(luck.Pick(free));
        if (clan.Immediate) Admit(server, clan, club, luck, time);
        else
        {
            if (Clans.OfAny(club) is { } before) Clans.Remove(server, before, club.Id, time);     // nobody applies who has a clan
            clan.Applicants.Add(new() { Club = club.Id, Sent = time, Expires = time + Waits * ServerClock.OneDay });
        }
    }

    // Nobody changes sides while his clan meets this one.
    static IEnumerable<int> Opponents(GameServer server, Clan clan, long time) => (Battles.On(server, clan, time)?.Others.Select(f => f.Club) ?? []).Concat(clan.Members.Where(m => !ComputerClubs.Has(m.Club))
        .SelectMany(m => server.Clubs.Get(m.Club).Part<ClubMatchGames>().Current is { Finished: false } match ? match.Others.Select(o => o.Club) : []));

    static void Leave(GameServer server, Clan clan, Luck luck, long time)
    {
        var ready = clan.Members.Where(m => ComputerClubs.Has(m.Club) && m.Role != ClanMember.Master && time - m.Joined > settled * ServerClock.OneDay).ToList();
        if (ready.Count == 0) return;
        var member = luck.Pick(ready);
        ClanTalk.Say(server, clan, server.Clubs.Get(member.Club), "leaving", luck, time);
        Clans.Remove(server, clan, member.Club, time);
    }

    // A master who is a manager answers within some hours, and mostly says yes.
    static void Decide(GameServer server, Clan clan, Luck luck, long time)
    {
        foreach (var applicant in clan.Applicants.ToList())
        {
            if (time - applicant.Sent < 2 * Managers.Step || !luck.Chance(15)) continue;
            var club = server.Clubs.Get(applicant.Club);
            bool yes = clan.Members.Count < Clans.Table(server).Most.Teams && (club.IsComputer || luck.Chance(90));
            if (yes) Admit(server, clan, club, luck, time);
            else Refuse(server, clan, applicant);
            if (club.IsComputer) continue;
            var texts = Clans.Texts(server).Texts;
            PostBox.Send(club, new Mail { Title = clan.Name, Text = texts[yes ? "accepted" : "denied"].Fill("clan", clan.Name), Link = yes ? "CLAN_LOBBY" : "", Size = "SMALL" });
        }
    }

    /// <summary>Clans without players find new members for those who moved on, so that they can always be met.</summary>
    public static void Refill(GameServer server, long time)
    {
        var taken = Clans.All(server).SelectMany(c => c.Members.Select(m => m.Club).Concat(c.Applicants.Select(a => a.Club))).ToHashSet();
        foreach (var clan in Clans.All(server).Where(c => !c.HasPlayers && c.Members.Count < Clans.LeastMembers))
            foreach (var club in new[] { 0, 2, -2, 4, -4 }.SelectMany(d => ComputerClubs.Around(clan.Strength + d)).Where(taken.Add).Take(Clans.LeastMembers - clan.Members.Count).ToList())
                clan.Members.Add(new() { Club = club, Joined = time, Role = clan.Members.Count == 0 ? ClanMember.Master : ClanMember.Plain });
    }

    /// <summary>On Mondays a master who is a manager makes the busiest member a deputy.</summary>
    public static void Promote(GameServer server, Clan clan, long time)
    {
        if (clan.MasterId == 0 || !ComputerClubs.Has(clan.MasterId) || clan.Members.Count(m => m.Role == ClanMember.Submaster) >= Clans.Table(server).Most.Submasters) return;
        if (clan.Members.Where(m => m.Role == ClanMember.Plain && time - m.Joined > Waits * ServerClock.OneDay).MaxBy(m => m.Activity) is not { } best) return;
        Appoint(server, clan, best, new(Dice.Mix(server.Seed, (uint)(time / Managers.Step))), time);
    }

    /// <summary>Makes somebody a deputy, and somebody else congratulates.</summary>
    public static void Appoint(GameServer server, Clan clan, ClanMember member, Luck luck, long time)
    {
        var club = server.Clubs.Get(member.Club);
        member.Role = ClanMember.Submaster;
        Clans.Note(server, clan, club, "APPOINT", time);
        if (clan.Members.Where(m => ComputerClubs.Has(m.Club) && m != member).ToList() is { Count: > 0 } others)
            ClanTalk.Say(server, clan, server.Clubs.Get(luck.Pick(others).Club), "promotion", luck, time, ("club", club.Name));
    }
}
