using System.Globalization;

namespace Server;

/// <summary>What a real club and its players have done in the weeks before an evening.</summary>
sealed class TopRecord
{
    public const int Days = 28;
    const int recentDays = 7;

    readonly Club club;
    readonly int day;
    readonly List<(int Day, TopSide Own, TopSide Other)> games = [];

    public TopRecord(Club club, TopSide side, int day)
    {
        (this.club, this.day) = (club, day);
        for (int before = day - Days; before < day; before++)
            foreach (var game in club.Server.TopLeague.On(before))
                if (game.Of(side.Code) is { } own) games.Add((before, own, game.Against(own)));
    }

    public double WinShare => (double)games.Count(g => g.Own.Runs > g.Other.Runs) / games.Count;

    /// <summary>The answer member "teamRecord".</summary>
    public object Team
    {
        get
        {
            var all = new GameLine();
            foreach (var line in games.SelectMany(g => g.Own.Lines.Values)) all.Add(line);
            return new { avg = Math.Round(all.Average, 3), era = Math.Round(all.EarnedRuns, 2), win = Won(0), draw = games.Count(g => g.Own.Runs == g.Other.Runs), lose = Lost(0) };
        }
    }

    /// <summary>The answer member "postSeason", which counts from its first day.</summary>
    public object Since(int first) => new { win = Won(first), lose = Lost(first) };

    int Won(int first) => games.Count(g => g.Day >= first && g.Own.Runs > g.Other.Runs);
    int Lost(int first) => games.Count(g => g.Day >= first && g.Own.Runs < g.Other.Runs);

    GameLine Of(Card card, int since)
    {
        var sum = new GameLine();
        foreach (var game in games) if (game.Day >= day - since && game.Own.Lines.TryGetValue(card.Id, out var line)) sum.Add(line);
        return sum;
    }

    public bool HasPlayed(Card card) => games.Exists(g => g.Own.Lines.ContainsKey(card.Id));

    public object Pitcher(Card card) => Person(card, line => new
    {
        game = line.pitG, w = line.pitW, l = line.pitL, h = line.pitH, sv = line.pitS, hit = line.pitHit, hr = line.pitHr, ip = $"{line.pitIp / 3}.{line.pitIp % 3}", era = Text(line.EarnedRuns),
        whip = Text(line.Whip), kPerG = Text(Per9(line.pitK, line)), bbPerG = Text(Per9(line.pitBb, line)),
    });

    /// <summary>A player who can be picked, with what each of his deeds is worth.</summary>
    public object Fielder(Card card)
    {
        var evening = new Evening(club, day);
        return Person(card, line => new
        {
            game = line.batG, ab = line.batAb, r = line.batR, hit = line.batHit, hr = line.batHr, rbi = line.batRbi, bb = line.batBb, sb = line.batSb, avg = Rate(line.Average), obp = Rate(line.OnBase), slg = Rate(line.Slugging),
        }, games.Count > 0 && games[^1].Own.Lines.ContainsKey(card.Id), new { hit = evening.Worth(card, "HIT"), hr = evening.Worth(card, "HR"), bb = evening.Worth(card, "BB"), sb = evening.Worth(card, "SB") });
    }

    object Person(Card card, Func<GameLine, object> view, bool? appeared = null, object? worth = null) => new
    {
        personId = card.Season.Person.Id, name = club.World.NameOf(card.Season.Person, club.Profile.Language), teamCode = card.Season.Club.Code, imgPath = card.Picture,
        yesterdayAppeared = appeared, recordValue = worth, record = view(Of(card, recentDays)), totalRecord = view(Of(card, Days)),
    };

    /// <summary>The worse a player is at it, the more it is worth.</summary>
    public static int Worth(PickTable table, Card card, string record)
    {
        const double best = 80, worst = 40;
        const int step = 5;
        int rating = card.Ratings[record switch { "HIT" => 0, "HR" => 1, "BB" => 2, _ => 3 }];
        var worth = table.RecordValue[record];
        return (int)Math.Round((worth[0] + (worth[1] - worth[0]) * Math.Clamp((best - rating) / (best - worst), 0, 1)) / step) * step;
    }

    static double Per9(int count, GameLine line) => line.pitIp == 0 ? 0 : 27.0 * count / line.pitIp;
    static string Text(double value) => value.ToString("0.00", CultureInfo.InvariantCulture);
    static string Rate(double value) => value.ToString(value >= 1 ? "0.000" : ".000", CultureInfo.InvariantCulture);
}
