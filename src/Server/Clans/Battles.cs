namespace Server;

/// <summary>How clans meet each other, and what an attack changes.</summary>
static class Battles
{
    public const int Targets = 3;

    public static BattleWeek Week(GameServer server, Clan clan, long time)
    {
        var week = server.Shared.Get<BattleWeek>(clan.Id);
        if (week.Week != ServerClock.Week(time)) (week.Week, week.Before, week.Battles) = (ServerClock.Week(time), week.Battles.ConvertAll(b => b.Other), []);
        return week;
    }

    /// <summary>The battle of a day, or none: on the day off, and for a clan that was founded today.</summary>
    public static Battle? On(GameServer server, Clan clan, long time) => Week(server, clan, time).Battles.Find(b => b.No == ServerClock.Weekday(time));

    /// <summary>When a day's battle ends: the last hour shows its result.</summary>
    public static long EndOf(long time) => ServerClock.Midnight(time) - ServerClock.OneHour;

    /// <summary>Whether clubs may attack now.</summary>
    public static bool IsOpen(GameServer server, long time) => Clans.Table(server).Cvc.MatchDays.Contains(ServerClock.Weekday(time)) && time < EndOf(time);

    /// <summary>Looks for a clan of the strength that suits this one's tier, and lets all members of both take their places. False where no battle begins.</summary>
    public static bool Begin(GameServer server, Clan clan, long time)
    {
        var week = Week(server, clan, time);
        int day = ServerClock.Weekday(time);
        if (!IsOpen(server, time) || week.Battles.Exists(b => b.No == day)) return false;
        foreach (var member in clan.Members.Where(m => !ComputerClubs.Has(m.Club)))
        {
            var ties = server.Clubs.Get(member.Club).Part<ClanTies>();
            ties.Current = ties.Next ?? ties.Current;
        }
        var other = Rivals.Find(server, clan, c => !week.Before.Contains(c.Id) && !week.Battles.Exists(b => b.Other == c.Id), 1, new(Dice.Mix(server.Seed, (uint)ServerClock.Day(time))), time);
        week.Battles.Add(new()
        {
            No = day, Other = other.Id, OtherName = other.Name, OtherStadium = other.Stadium, Own = Fighters(server, clan, clan.Members.Count), Others = Fighters(server, other, Math.Max(clan.Members.Count, Targets)),
        });
        return true;
    }

    static List<Battle.Fighter> Fighters(GameServer server, Clan clan, int most) => [.. clan.Members.OrderBy(m => m.Role == ClanMember.Master ? 0 : 1).Take(most).Select(m => Enter(server, clan, m))];

    public static Battle.Fighter Enter(GameServer server, Clan clan, ClanMember member) => new()
    {
        Club = member.Club, AttacksLeft = Clans.Table(server).Cvc.Attacks, IsMaster = member.Role == ClanMember.Master,
        Targets = [.. Defenders(server, Defence(server.Clubs.Get(member.Club))).Take(Targets).Select(card => new Battle.Target { Card = card })],
    };

    /// <summary>The line-up that a club defends with: the one it handed in, or else today's.</summary>
    public static Lineup Defence(Club club) => club.IsComputer ? club.Lineup : club.Lineup.OnDefence(club.Part<ClanTies>().Current);

    /// <summary>The best starter first, whatever his place in the rotation.</summary>
    public static IEnumerable<int> Defenders(GameServer server, Lineup team) => team.Starters.OrderByDescending(card => team.Overall(server, card));

    /// <summary>Who has left the line-up that defends gives way to another starter, unless he is beaten already. What he has held off was his.</summary>
    public static void Relieve(Club club, Battle.Fighter fighter)
    {
        var starters = Defenders(club.Server, Defence(club)).ToList();
        var free = new Queue<int>(starters.Except(fighter.Targets.Select(t => t.Card)));
        foreach (var target in fighter.Targets)
            if (!target.Beaten && !starters.Contains(target.Card) && free.TryDequeue(out int card)) (target.Card, target.Held, target.Attacker, target.Runs, target.Against) = (card, 0, 0, 0, 0);
    }

    /// <summary>Whoever becomes a greater card defends his star as before, and has still attacked today.</summary>
    public static void Replace(Club club, int old, int card)
    {
        if (Clans.Of(club) is not { } clan || On(club.Server, clan, club.Now)?.Own.Find(f => f.Club == club.Id) is not { } own) return;
        foreach (var target in own.Targets.Where(t => t.Card == old)) target.Card = card;
        if (own.Thrown.Remove(old)) own.Thrown.Add(card);
    }

    /// <summary>Notes a game: the attacker has used one of his starters, and a beaten pitcher is out of the battle.</summary>
    public static Battle.Attack Count(GameServer server, Clan clan, Battle battle, bool isOurs, Battle.Fighter attacker, int pitcher, Battle.Fighter defender, int runs, int against, long time)
    {
        var target = defender.Next!;
        (target.Attacker, target.Runs, target.Against, target.Beaten) = (attacker.Club, against, runs, runs > against);
        if (!target.Beaten) target.Held++;
        attacker.AttacksLeft--;
        attacker.Thrown.Add(pitcher);
        var attack = new Battle.Attack { Time = time, IsOurs = isOurs, Attacker = attacker.Club, Starter = pitcher, Defender = defender.Club, Target = target.Card, Runs = runs, Against = against };
        battle.Attacks.Add(attack);
        if (clan.Find(isOurs ? attacker.Club : defender.Club) is { } member)
        {
            if (isOurs && attack.IsWon) member.AttackWins++;
            if (!isOurs && !attack.IsWon) member.DefenceWins++;
        }
        return attack;
    }

    public static List<int> Rotation(GameServer server, int club) => server.Clubs.Get(club).Lineup.Starters;

    /// <summary>A computer club attacks somebody who still has a star, if there is one.</summary>
    public static Battle.Attack? Attack(GameServer server, Clan clan, Battle battle, bool isOurs, Battle.Fighter attacker, Luck luck, long time)
    {
        var open = (isOurs ? battle.Others : battle.Own).Where(f => f.Next is not null).ToList();
        if (open.Count == 0 || attacker.AttacksLeft == 0) return null;
        var defender = luck.Pick(open);
        Relieve(server.Clubs.Get(defender.Club), defender);
        var free = Rotation(server, attacker.Club).Except(attacker.Thrown).ToList();
        if (free.Count == 0) return null;
        var (runs, against) = QuickGame.Play(server.Clubs.Get(attacker.Club).Overall, Defence(server.Clubs.Get(defender.Club)).Overall(server), luck);
        return Count(server, clan, battle, isOurs, attacker, luck.Pick(free), defender, runs, against, time);
    }

    /// <summary>At midnight the stars are counted.</summary>
    public static void End(GameServer server, Clan clan, Battle battle)
    {
        if (battle.Over) return;
        battle.Over = true;
        Score(Clans.Table(server).Cvc.Point, clan.League, Math.Sign(battle.Stars - battle.OtherStars));
    }

    public static void Score(ClanTable.Points points, ClanStanding standing, int result)
    {
        standing.Point = Math.Max(0, standing.Point + (result > 0 ? points.Win : result < 0 ? points.Loss : points.Draw));
        if (result > 0) standing.Wins++;
        else if (result < 0) standing.Losses++;
        else standing.Draws++;
    }
}
