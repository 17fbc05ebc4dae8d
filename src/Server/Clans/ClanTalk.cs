namespace Server;

/// <summary>What the managers of a clan say to each other: about what has just happened, and otherwise about what they like.</summary>
static class ClanTalk
{
    public static void Visit(GameServer server, Clan clan, Club club, Battle? battle, List<Battle.Attack> attacks, Luck luck, long time)
    {
        if (Newcomer(server, clan, club, time) is { } newcomer && luck.Chance(40))
        {
            Say(server, clan, club, "newcomer", luck, time, ("club", newcomer.Name));
            return;
        }
        if (attacks.Count > 0 && luck.Chance(25))
        {
            var attack = luck.Pick(attacks);
            Say(server, clan, club, attack.IsWon ? "attackWon" : "attackLost", luck, time, ("opponent", server.Clubs.Get(attack.Defender).Name));
            return;
        }
        if (Forgotten(server, clan, club, time) is > 1 and var count && luck.Chance(30))
        {
            Say(server, clan, club, "attackForgotten", luck, time, ("count", LocalText.Same(count)));
            return;
        }
        if (luck.Chance(12))
        {
            // His league game of last night, against somebody as strong as he is.
            var (runs, against) = QuickGame.Play(club.Overall, club.Overall, luck);
            Say(server, clan, club, runs > against ? "won" : "lost", luck, time, ("runs", LocalText.Same(runs)), ("against", LocalText.Same(against)));
        }
        else if (luck.Chance(10)) Say(server, clan, club, luck.Pick(Managers.Of(club).Talks), luck, time);
    }

    /// <summary>A manager speaks, and so is there, unless all his words for it have been heard lately.</summary>
    public static bool Say(GameServer server, Clan clan, Club club, string occasion, Luck luck, long time, params ReadOnlySpan<(string Name, LocalText Value)> places)
    {
        if (!clan.HasPlayers) return false;
        var chat = Clans.Chat(server, clan);
        if (Managers.Say(club, occasion, luck, chat.Said, time, [.. places, ("clan", clan.Name)]) is not { } said) return false;
        chat.Add(new() { Club = club.Id, Time = time, Said = said });
        if (clan.Find(club.Id) is { } member) member.Seen = Math.Max(member.Seen, time);
        return true;
    }

    // The last who came within a day, welcomed by those who were there before.
    static Club? Newcomer(GameServer server, Clan clan, Club club, long time) =>
        clan.Members.FindLast(m => time - m.Joined < ServerClock.OneDay && m.Joined > clan.Founded && m.Joined > clan.Find(club.Id)?.Joined) is { } member ? server.Clubs.Get(member.Club) : null;

    static int Forgotten(GameServer server, Clan clan, Club club, long time)
    {
        var yesterday = server.Shared.Find<BattleWeek>(clan.Id)?.Battles.Find(b => b.No == ServerClock.Weekday(time) - 1);
        return yesterday?.Own.Find(f => f.Club == club.Id)?.AttacksLeft ?? 0;
    }
}
