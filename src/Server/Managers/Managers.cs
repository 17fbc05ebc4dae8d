namespace Server;

/// <summary>
/// The people who run computer clubs. Those of the table have a club of their own name, which others meet as clan mates and friends;
/// every other computer club is run by somebody of the same ways.
/// </summary>
static class Managers
{
    // Some care more for their clubs than others.
    const int spread = 4;

    /// <summary>The clubs of the managers whom everybody knows by name.</summary>
    public static IEnumerable<int> Clubs(GameServer server) => Enumerable.Range(ComputerClubs.Count + 1, Table(server).Managers.Length);

    public static Manager Of(Club club)
    {
        var all = Table(club.Server).Managers;
        return all[(club.Id > ComputerClubs.Count ? club.Id - ComputerClubs.Count - 1 : club.Id * 17) % all.Length];
    }

    /// <summary>Lets a manager say something, or nothing if none of his wordings is wanted. Numbers and names fill the places of the text.</summary>
    public static Saying? Say(Club speaker, string occasion, Luck luck, Func<Saying, bool>? wanted = null, params ReadOnlySpan<(string Name, LocalText Value)> places)
    {
        var temperament = Of(speaker).Temperament;
        var filled = new Dictionary<string, LocalText>();
        foreach (var (name, value) in places) filled[name] = value;
        var sayings = Table(speaker.Server).Lines[occasion][temperament]
            .Select((text, no) => new Saying { Occasion = occasion, Temperament = temperament, No = no, Places = filled.Where(p => text.English.Contains("{" + p.Key + "}")).ToDictionary() })
            .Where(s => wanted is null || wanted(s)).ToList();
        return sayings.Count == 0 ? null : luck.Pick(sayings);
    }

    /// <summary>Once a week they catch up with a player's club that has become stronger than they are.</summary>
    public static void Pass(Club club, long from, long until)
    {
        var level = club.Server.Shared.Get<ManagerLevel>();
        if (level.Week == ServerClock.Week(until)) return;
        level.Week = ServerClock.Week(until);
        int overall = club.Overall / Math.Max(1, club.Lineup.First.Count());
        if (overall <= level.Overall) return;
        level.Overall = overall;
        club.Server.Clubs.Renew(Clubs(club.Server));
    }

    /// <summary>Makes the club of a manager, and tells its name.</summary>
    internal static LocalText Fill(Club club)
    {
        int no = club.Id - ComputerClubs.Count - 1;
        var all = Table(club.Server).Managers;
        if (no >= all.Length) throw new Refusal("NOT_EXIST_TEAM");
        var crests = club.World.Clubs.Values.Where(c => c.Code == c.Today).ToArray();
        ComputerClubs.Fill(club, crests[no * 7 % crests.Length], club.Server.Shared.Get<ManagerLevel>().Overall + (int)(Dice.Mix((uint)no) % (2 * spread + 1)) - spread);
        club.Profile.Greeting = "";
        return all[no].Name;
    }

    static ManagerTable Table(GameServer server) => server.Tables.Read<ManagerTable>("managers");
}
