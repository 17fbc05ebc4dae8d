using System.Globalization;

namespace Server;

/// <summary>Who leads the league in what, and who was the most valuable.</summary>
sealed class LeagueLeaders(Club viewer, LeagueSeason season)
{
    const int places = 5;
    static readonly (string Key, bool Pitching, Func<GameLine, double> Value, string Format, bool Least)[] categories =
    [
        ("AVG", false, l => l.Average, "0.000", false), ("HR", false, l => l.batHr, "0", false), ("RBI", false, l => l.batRbi, "0", false), ("SB", false, l => l.batSb, "0", false),
        ("ERA", true, l => l.EarnedRuns, "0.00", true), ("W", true, l => l.pitW, "0", false), ("K", true, l => l.pitK, "0", false), ("S", true, l => l.pitS, "0", false),
        ("HIT", false, l => l.batHit, "0", false), ("R", false, l => l.batR, "0", false), ("SLG", false, l => l.Slugging, "0.000", false), ("OBP", false, l => l.OnBase, "0.000", false),
        ("H", true, l => l.pitH, "0", false), ("IP", true, l => l.pitIp, "", false),
    ];

    readonly List<(int Club, int Player, GameLine Line)> lines =
        [.. viewer.Part<LeagueLines>().Clubs.SelectMany(c => c.Value.Select(p => (Club: c.Key, Player: p.Key, Line: p.Value))).OrderBy(l => l.Club).ThenBy(l => l.Player)];

    int Played => Math.Max(1, season.Mode == "PR" ? season.Round - 1 : LeaguePlay.Rounds);

    public object Records => categories.ToDictionary(c => c.Key, c => Leaders(c.Key));
    public object Ranks => new { records = Records, version = season.No * 100 + Played };

    /// <summary>Whether one of the club's own leads in something.</summary>
    public bool OwnLeads => categories.Any(c => Best(c.Key).FirstOrDefault().Club == viewer.Id);

    public object? Mvp => MostValuable(lines);

    /// <summary>The best of one club.</summary>
    public object? MvpOf(int club) => MostValuable([.. lines.Where(l => l.Club == club)]);

    object? MostValuable(List<(int Club, int Player, GameLine Line)> of) => of.Count == 0 ? null : Valuable(of.MaxBy(l => Worth(l.Line)));

    // Over a season it also counts how often he hits: home runs alone don't make up for a low average.
    static double Worth(GameLine line) => BallGame.Worth(line) + 4 * (line.batHit - .25 * line.batAb);

    object Valuable((int Club, int Player, GameLine Line) best) => new
    {
        player = Card(best.Club, best.Player), teamName = viewer.Server.Clubs.Get(best.Club).Profile.Name, badgeCode = viewer.Server.Clubs.Get(best.Club).Profile.Badge,
        records = (viewer.World.Find(best.Player)!.IsPitcher ? new[] { "W", "ERA", "K", "IP" } : ["AVG", "HR", "RBI", "HIT"])
            .Select(key => new { recordType = key, recordStr = Text(categories.First(c => c.Key == key), best.Line) }),
    };

    IEnumerable<(int Club, int Player, GameLine Line)> Best(string key)
    {
        var category = categories.First(c => c.Key == key);
        // Averages count for those who have played enough.
        bool Counts(GameLine line) => key switch { "AVG" or "SLG" or "OBP" => line.Trips >= 2.7 * Played, "ERA" => line.pitIp >= 3 * Played, _ => category.Pitching ? line.pitG > 0 : line.batG > 0 };
        // Nobody leads with nothing.
        var some = lines.Where(l => Counts(l.Line) && (category.Least || category.Value(l.Line) > 0));
        // Who shares a place with the club's own stands behind them.
        return (category.Least ? some.OrderBy(l => category.Value(l.Line)) : some.OrderByDescending(l => category.Value(l.Line))).ThenByDescending(l => l.Club == viewer.Id);
    }

    object[] Leaders(string key)
    {
        var category = categories.First(c => c.Key == key);
        var best = Best(key).Take(places).ToList();
        return [.. best.Select(l => new
        {
            rank = 1 + best.FindIndex(b => category.Value(b.Line) == category.Value(l.Line)), teamName = viewer.Server.Clubs.Get(l.Club).Profile.Name, badgeCode = viewer.Server.Clubs.Get(l.Club).Profile.Badge,
            recordStr = Text(category, l.Line), player = Card(l.Club, l.Player), myPlayer = l.Club == viewer.Id,
        })];
    }

    object Card(int club, int player)
    {
        var side = viewer.Server.Clubs.Get(club);
        return new CardView(viewer.World.Find(player)!, side.Lineup.Find(player), viewer.Server, viewer.Profile.Language) { PlaysFor = side, PlaysIn = side.Lineup };
    }

    static string Text((string Key, bool Pitching, Func<GameLine, double> Value, string Format, bool Least) category, GameLine line) =>
        category.Key == "IP" ? $"{line.pitIp / 3}.{line.pitIp % 3}" : category.Value(line).ToString(category.Format, CultureInfo.InvariantCulture);
}
