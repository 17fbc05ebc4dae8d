namespace Server;

/// <summary>
/// The people who run computer clubs. Those of the table have a club of their own name, which others meet as clan mates and friends;
/// every other computer club is run by somebody of the same ways.
/// </summary>
static class Managers
{
    // Some care more for their clubs than others.
    const int spread = 4;
    /// <summary>They come in steps of ten minutes.</summary>
    public const long Step = ServerClock.OneHour / 6;

    /// <summary>The clubs of the managers whom everybody knows by name.</summary>
    public static IEnumerable<int> Clubs(GameServer server) => Enumerable.Range(ComputerClubs.Count + 1, Table(server).Managers.Length);

    public static Manager Of(Club club) => Of(club.Server, club.Id);

    static Manager Of(GameServer server, int club)
    {
        var all = Table(server).Managers;
        return all[(club > ComputerClubs.Count ? club - ComputerClubs.Count - 1 : club * 17) % all.Length];
    }

    // ---- his hours

    /// <summary>Whether he is there in these ten minutes. Each comes at another minute of his hours, every day.</summary>
    public static bool IsThere(GameServer server, int club, long time) => VisitIn(server, club, time) == time - time % Step;

    /// <summary>When he comes, after the first time and until the second.</summary>
    public static IEnumerable<long> Visits(GameServer server, int club, long from, long until)
    {
        for (long time = from - from % ServerClock.OneHour; time <= until; time += ServerClock.OneHour)
            if (VisitIn(server, club, time) is { } visit && visit > from && visit <= until) yield return visit;
    }

    public static long LastVisit(Club club, long time) => Visits(club.Server, club.Id, time - 48 * ServerClock.OneHour, time).Last();

    static long? VisitIn(GameServer server, int club, long time)
    {
        int now = ServerClock.InKorea(time).Hour;
        return Of(server, club).Plays.Contains(now) ? time - time % ServerClock.OneHour + Dice.Mix((uint)club, (uint)(ServerClock.Day(time) * 24 + now)) % 6 * Step : null;
    }

    // ---- his words

    // After so many days a joke may come back, by whomever: the same words, or those with other names and numbers.
    const int fixedAgain = 30, filledAgain = 14;

    /// <summary>Lets a manager say something, or nothing if all his words for it were said lately. Numbers and names fill the places of the text.</summary>
    public static Saying? Say(Club speaker, string occasion, Luck luck, Dictionary<string, long> said, long time, params ReadOnlySpan<(string Name, LocalText Value)> places)
    {
        bool IsFresh(Saying saying) => !said.TryGetValue(saying.Key, out var last) || time - last > (saying.Places.Keys.Any(k => k != "clan") ? filledAgain : fixedAgain) * ServerClock.OneDay;
        var temperament = Of(speaker).Temperament;
        var filled = new Dictionary<string, LocalText>();
        foreach (var (name, value) in places) filled[name] = value;
        var sayings = Table(speaker.Server).Lines[occasion][temperament]
            .Select((text, no) => new Saying { Occasion = occasion, Temperament = temperament, No = no, Places = filled.Where(p => text.English.Contains("{" + p.Key + "}")).ToDictionary() })
            .Where(IsFresh).ToList();
        if (sayings.Count == 0) return null;
        var chosen = luck.Pick(sayings);
        said[chosen.Key] = time;
        return chosen;
    }

    /// <summary>Once a week they catch up with a player's club that has become stronger than they are, or when the season is over in which he meets some of them.</summary>
    public static void Pass(Club club, long from, long until)
    {
        var level = club.Server.Shared.Get<ManagerLevel>();
        if (level.Week == ServerClock.Week(until) || Clubs(club.Server).Any(club.Part<LeagueSeason>().Holds)) return;
        level.Week = ServerClock.Week(until);
        int overall = club.HighOverall / Math.Max(1, club.Lineup.First.Count());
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

    /// <summary>The name of one of their clubs, without making the club.</summary>
    public static LocalText NameOf(GameServer server, int club) => Table(server).Managers[club - ComputerClubs.Count - 1].Name;

    static ManagerTable Table(GameServer server) => server.Tables.Read<ManagerTable>("managers");
}
