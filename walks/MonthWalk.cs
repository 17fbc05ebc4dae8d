using Server;

namespace Walks;

/// <summary>
/// Lives a month as three kinds of player: each feature's screens by touch on the first day, then every day with the client's requests.
/// At the end it tells what the club should have become beside what it is. The number of steps is that of the days.
/// </summary>
public sealed partial class MonthWalk : Walk
{
    const int Month = 30;
    const long Hour = 3_600_000;

    readonly Dictionary<string, int> refusals = [];
    MonthMarks marks = MonthMarks.All[0];
    readonly List<int> dull = [];
    readonly List<string> places = [];          // on the ladder
    (int Overall, int Steps, List<int> First) felt;
    int club, day, ladder, trained, upgrades;

    long Now => Server.Clock.Now;
    bool IsShort => marks.Sessions.Length == 1;

    protected override void Go()
    {
        int days = Options.Steps > 0 ? Options.Steps : Month;
        foreach (var player in MonthMarks.All.Where((_, i) => Options.Player == 0 || Options.Player == i + 1))
        {
            if (club != 0) ChangePlayer();
            marks = player;
            refusals.Clear();
            dull.Clear();
            places.Clear();
            Array.Clear(battles);
            Array.Clear(matches);
            (ladder, trained, upgrades) = (0, 0, 0);
            Live(days);
        }
    }

    // With the request, but for the numbers in it.
    protected override void Refused(string code)
    {
        var what = $"{code} {string.Concat(Log[^1].Split("/api").Last().Where(c => !char.IsDigit(c)))}";
        refusals[what] = refusals.GetValueOrDefault(what) + 1;
    }

    T See<T>(Func<Club, T> look) => Server.Look(club, look);

    void Live(int days)
    {
        Step($"{marks.Player}: a Monday morning", () => Skip(TimeSpan.FromMilliseconds(ServerClock.WeekEnd(Now) + marks.Sessions[0] * Hour - Now)));
        Enter();
        club = Club;
        Visit();
        for (day = 1; day <= days; day++)
        {
            Step($"day {day}", LiveDay);
            Feel();
            if (day == days || marks.At.Any(m => m.Day == day)) Tell(day);
        }
        TellMonth(days);
        Step("the ledger adds up", () =>
        {
            var wrong = See(c =>
            {
                var ledger = c.Part<Ledger>();
                return ledger.Got.Keys.Union(ledger.Given.Keys).Union(c.Purse.Items.Keys).Where(code => ledger.Left(code) != c.Count(code)).Select(code => $"{code} {ledger.Left(code)}, not {c.Count(code)}").ToList();
            });
            if (wrong.Count > 0) throw new WalkFailedException("the ledger", string.Join("; ", wrong));
        });
        GoHome("home after all that time");
    }

    // ---- the first day

    void Visit()
    {
        LinkAccount();
        foreach (var way in new[]
        {
            "btnLeague", "btnTeamInfo btnRoster", "btnTeamInfo btnTraning", "btnScout btnTrade", "btnScout btnSpecialReport", "btnScout btnCardPack", "btnShop", "btnMission", "btnLadder", "btnBanner goTournament",
            "btnClan", "btnFriend", "btnDailyPick",
        })
        {
            foreach (var button in way.Split(' '))
            {
                Until(button + " can be seen", () => Shown(button) != null);
                Tap(button);
            }
            GoHome("back at the main screen");
        }
    }

    // ---- what came of it

    void Tell(int after)
    {
        int Earned(Club club, string code) => Ledger.Sum(club.Part<Ledger>().Got, code);
        var now = See(c => new MonthMarks.Mark(after, c.Overall, c.Profile.Grade, Did(c, "LEAGUE_WIN"), Earned(c, Good.Ap), Earned(c, Good.Cash)));
        string Line(string what, MonthMarks.Mark mark) => $"   day {after,2} {what,-8} overall {mark.Overall,5}  grade {mark.Grade,4:0.#}  wins {mark.Wins,4}  AP {mark.Ap,9:#,##0}  cash {mark.Cash,5}";
        if (marks.At.FirstOrDefault(m => m.Day == after) is { Day: > 0 } promised) Options.Tell(Line("promised", promised));
        Options.Tell(Line("came", now));
    }

    static int Did(Club club, string action) => club.Part<Deeds>().Counts.GetValueOrDefault(action);

    // Promised is what comes of thirty days.
    void TellMonth(int days)
    {
        var (ledger, cards, level) = See(c => (c.Part<Ledger>(), c.Lineup.Collected.Keys.Select(id => c.World.Find(id)!.Letter).ToList(), c.Lineup.First.Average(id => c.Lineup.Find(id)!.Lv)));
        int Did(string action) => See(c => MonthWalk.Did(c, action));
        var came = new Dictionary<string, double>
        {
            ["league games"] = Did("LEAGUE_PLAY"), ["titles"] = Did("LEAGUE_TITLE"), ["ladder games"] = Did("LADDER_PLAY"), ["ladder points"] = ladder, ["challenges won"] = Did("SC_GM_WIN"), ["clan points"] = Ledger.Sum(ledger.Got, Good.ClanPoint),
            ["special players"] = cards.Count(c => c == 'S'), ["monsters"] = Did("MONSTER_GET"), ["ultimates"] = Did("ULTIMATE_GET"), ["packs"] = Did("CARDPACK_BUY"), ["reports"] = Did("SCOUT_REPORT_USE"), ["trades"] = Did("TRADE"), ["trained"] = Did("TRAINING"),
            ["upgrades"] = upgrades, ["level"] = level,
        };
        var parts = new Dictionary<string, string>();
        foreach (var (side, way) in new[] { (ledger.Got, "from"), (ledger.Given, "for") })
            foreach (var code in new[] { Good.Ap, Good.Cash })
                foreach (var topic in side.GetValueOrDefault(code, []).GroupBy(f => MonthMarks.TopicOf(f.Key, way == "for")))
                {
                    came[$"{code} {way} {topic.Key}"] = topic.Sum(f => f.Value);
                    parts[$"{code} {way} {topic.Key}"] = string.Join(", ", topic.OrderByDescending(f => f.Value).Select(f => $"{f.Key} {f.Value:#,##0}"));
                }
        var month = MonthMarks.Month.ToDictionary(m => m.What, m => days == Month ? m.Promised[Array.IndexOf(MonthMarks.All, marks)] : 0);
        Options.Tell($"   {"",-24}{"promised",10}{"came",10}");
        foreach (var what in month.Keys.Union(came.Keys))
        {
            double promised = month.GetValueOrDefault(what), real = came.GetValueOrDefault(what);
            Options.Tell($"   {what,-24}{promised,10:#,##0.#}{real,10:#,##0.#} {(days == Month && Math.Abs(real - promised) > promised / 5 ? $"{(promised > 0 ? real / promised : 9) - 1,5:+0%;-0%}" : "     ")}  {parts.GetValueOrDefault(what)}");
        }
        Options.Tell("   left: " + See(c => $"{c.Purse.Ap:#,##0} AP, {c.Count(Good.Cash)} cash, {c.Lineup.Cards.Count} of {c.Lineup.Limit} cards, {c.Part<Post>().Gifts.Count} gifts"));
        static string List(Dictionary<string, int> features) => string.Join(", ", features.Select(f => $"{f.Key} {f.Value}"));
        foreach (var (code, got) in ledger.Got.OrderBy(g => g.Key))
            if (code is not (Good.Ap or Good.Cash)) Options.Tell($"   {code,-24}got {got.Values.Sum(),5}  used {Ledger.Sum(ledger.Given, code),5}  from {List(got)}  for {List(ledger.Given.GetValueOrDefault(code, []))}");
        Options.Tell("   first team: " + See(c => string.Join(" ", c.Lineup.First.GroupBy(id => c.World.Find(id)!.Letter).Select(g => $"{g.Key} {g.Count()}"))));
        Options.Tell("   still ahead: " + See(Ahead));
        Options.Tell($"   on the ladder among the best {string.Join(", ", places)}");
        Options.Tell($"   won against equal clubs: {See(WinsAgainstEquals):0.0} %");
        Options.Tell($"   the clan's battles {string.Join("-", battles)}, its club matches {string.Join("-", matches)}");
        Options.Tell($"   evenings without a felt step: {string.Join(", ", dull)}");
        Options.Tell("   refused: " + string.Join(", ", refusals.OrderByDescending(r => r.Value).Select(r => $"{r.Key} {r.Value}")));
    }

    // What the next month has to offer.
    static string Ahead(Club club)
    {
        int achievements = global::Server.Achievements.Rows(club).Sum(r => r.Levels.Length - club.Part<Deeds>().Received.GetValueOrDefault(r.AchvId));
        int pieces = club.Tables.Offers.Values.Where(o => o.shop == "EQUIPMENT").GroupBy(o => club.Tables.Item[o.itemAttrCode].Slot)
            .Sum(g => g.OrderByDescending(o => o.grade).TakeWhile(o => club.Count(o.itemAttrCode) == 0).Count());
        var team = club.Lineup.First.Select(id => club.Lineup.Find(id)!).ToList();
        return $"{LeagueGrades.Highest - club.Profile.Grade} grades, {achievements} achievements, {pieces} pieces of equipment, "
            + $"in the first team {team.Sum(o => 3 - o.UpgradeCnt)} upgrades and {team.Sum(o => o.Potentials[0].Open.Sum() - o.Potentials[0].Trained.Sum())} steps of potential";
    }

    // At home and away, with each starter.
    static double WinsAgainstEquals(Club club)
    {
        var others = Enumerable.Range(0, 20).Select(_ => ComputerClubs.Near(club, 0)).ToArray();
        int next = club.Lineup.NextStarter, won = 0, decided = 0;
        for (int i = 0; i < 1000; i++)
        {
            var other = others[i / 10 % others.Length];
            club.Lineup.NextStarter = other.Lineup.NextStarter = i / 2;
            if ((i % 2 == 0 ? new BallGame(club, other, (uint)i * 31) : new BallGame(other, club, (uint)i * 31)).Winner is not { } winner) continue;
            decided++;
            if (winner.Club == club) won++;
        }
        club.Lineup.NextStarter = next;
        return 100.0 * won / decided;
    }

    // Whatever is celebrated, a stronger club or a new face in the first team.
    void Feel()
    {
        var now = See(c => (c.Overall, Steps: c.Profile.HighGrade + upgrades + new[] { "LEAGUE_TITLE", "MONSTER_GET", "ULTIMATE_GET", "TRAIT_EQUIP", "LADDER_TIER" }.Sum(a => Did(c, a)), First: c.Lineup.First.ToList()));
        if (day > 1 && now.Overall < felt.Overall + 3 && now.Steps == felt.Steps && !now.First.Except(felt.First).Any()) dull.Add(day);
        felt = now;
    }
}
