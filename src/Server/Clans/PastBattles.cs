namespace Server;

/// <summary>What the week has brought a clan while nobody played in it: its record tells how the battles ended, and the games follow from that.</summary>
static class PastBattles
{
    const int tries = 300;

    public static void Recall(GameServer server, Clan clan, long time)
    {
        var (week, league, cvc, today) = (Battles.Week(server, clan, time), clan.League, Clans.Table(server).Cvc, ServerClock.Weekday(time));
        var luck = new Luck(Dice.Mix(server.Seed + (uint)clan.Id, (uint)ServerClock.Day(time)));
        var days = cvc.MatchDays.Where(day => day < today && !week.Battles.Exists(b => b.No == day) && clan.Founded < ServerClock.Start(ServerClock.Day(time) - today + day)).ToList();
        IEnumerable<int> Unseen(int result, int count) => Enumerable.Repeat(result, Math.Max(0, count - week.Battles.Count(b => b.Over && Math.Sign(b.Stars - b.OtherStars) == result)));
        var results = luck.Deal([.. Unseen(1, league.Wins), .. Unseen(0, league.Draws), .. Unseen(-1, league.Losses)], days.Count);
        var others = Clans.All(server).Where(c => c != clan && !c.HasPlayers && !week.Battles.Exists(b => b.Other == c.Id)).OrderBy(c => Math.Abs(c.Strength - clan.Strength)).Take(days.Count).ToList();
        foreach (var (day, result, other) in days.Zip(results, luck.Deal(others, days.Count)))
            if (Enumerable.Range(0, tries).Select(_ => Play(clan, other, day, cvc.Attacks, luck)).FirstOrDefault(b => Math.Sign(b.Stars - b.OtherStars) == result) is { } battle) week.Battles.Add(battle);
    }

    static Battle Play(Clan clan, Clan other, int day, int attacks, Luck luck)
    {
        List<Battle.Fighter> Side(Clan one) => one.Members.ConvertAll(m => new Battle.Fighter { Club = m.Club, AttacksLeft = attacks, Targets = [new(), new(), new()] });
        var battle = new Battle { No = day, Other = other.Id, OtherName = other.Name, OtherStadium = other.Stadium, Over = true, Own = Side(clan), Others = Side(other) };
        foreach (var (isOurs, attacker) in battle.Own.Select(f => (true, f)).Concat(battle.Others.Select(f => (false, f))))
            for (int left = luck.Next(Math.Min(attacks, clan.Busy + 1) + 1); left > 0; left--)
            {
                if ((isOurs ? battle.Others : battle.Own).FindAll(f => f.Next is not null) is not { Count: > 0 } open) break;
                var (defender, (runs, against)) = (luck.Pick(open), QuickGame.Play(0, 0, luck));
                defender.Next!.Beaten = runs > against;
                attacker.AttacksLeft--;
                battle.Attacks.Add(new() { IsOurs = isOurs, Attacker = attacker.Club, Defender = defender.Club, Runs = runs, Against = against });
            }
        return battle;
    }
}
