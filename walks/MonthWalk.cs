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
    int club, day;

    long Now => Server.Clock.Now;
    bool IsShort => marks.Sessions.Length == 1;

    protected override void Go()
    {
        int days = Options.Steps > 0 ? Options.Steps : Month;
        foreach (var player in MonthMarks.All.Where((_, i) => Options.Player == 0 || Options.Player == i + 1))
        {
            if (club != 0) LoseSettings();
            marks = player;
            refusals.Clear();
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
        club = GameContext.Instance.GetTeam().teamId;
        Visit();
        for (day = 1; day <= days; day++)
        {
            Step($"day {day}", LiveDay);
            if (day == days || marks.At.Any(m => m.Day == day)) Tell(day);
        }
        TellLedger(days);
        Check("the ledger adds up", See(c => Sum(c, Good.Ap) == c.Purse.Ap && Sum(c, Good.Cash) == c.Count(Good.Cash)));
        GoHome("home after all that time");
    }

    static int Sum(Club club, string code) => club.Part<Ledger>().Got[code].Values.Sum() - club.Part<Ledger>().Given[code].Values.Sum();

    // ---- the first day

    void Visit()
    {
        Tap("btnFriend");
        Until("a guest is offered an account", () => Popup.Instance.Contains("commonYesNoPopup"));
        Do("agree", () => Popup.Instance.GetTopMost()!.GetBelow<CommonYesNoPopup>()!.onClickedYes());
        Until("the player has an account", () => GameContext.Instance.getAuthType() == AuthType.AUTH_TYPE_USER);
        GoHome("the main screen is back");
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
        var now = See(c => new MonthMarks.Mark(after, c.Overall, c.Profile.Grade, c.Part<Deeds>().Counts.GetValueOrDefault("LEAGUE_WIN"), c.Part<Ledger>().Got[Good.Ap].Values.Sum(), c.Part<Ledger>().Got[Good.Cash].Values.Sum()));
        string Line(string what, MonthMarks.Mark mark) => $"   day {after,2} {what,-8} overall {mark.Overall,5}  grade {mark.Grade,4:0.#}  wins {mark.Wins,4}  AP {mark.Ap,9:#,##0}  cash {mark.Cash,5}";
        if (marks.At.FirstOrDefault(m => m.Day == after) is { Day: > 0 } promised) Options.Tell(Line("promised", promised));
        Options.Tell(Line("came", now) + See(c => $"  of {c.Part<Deeds>().Counts.GetValueOrDefault("LEAGUE_PLAY")} games"));
    }

    void TellLedger(int days)
    {
        var ledger = See(c => c.Part<Ledger>());
        foreach (var (what, promised, side) in new[] { ("from", marks.From, ledger.Got), ("for", marks.For, ledger.Given) })
            foreach (var code in new[] { Good.Ap, Good.Cash })
            {
                var came = side[code].GroupBy(s => MonthMarks.TopicOf(s.Key, what == "for")).ToDictionary(g => g.Key, g => g.Sum(s => s.Value) / (double)days);
                Options.Tell($"   {code} a day {what}: " + string.Join(", ", promised[code].Keys.Union(came.Keys).OrderByDescending(t => came.GetValueOrDefault(t)).Select(t => $"{t} {came.GetValueOrDefault(t):#,##0} ({promised[code].GetValueOrDefault(t):#,##0})"))
                    + $" = {came.Values.Sum():#,##0} ({promised[code].Values.Sum():#,##0})");
            }
        Options.Tell("   left: " + See(c => $"{c.Purse.Ap:#,##0} AP, {c.Count(Good.Cash)} cash, {c.Lineup.Cards.Count} of {c.Lineup.Limit} cards, {c.Part<Post>().Gifts.Count} gifts, " + string.Join(", ", c.Purse.Items.Select(i => $"{i.Key} {i.Value}"))));
        Options.Tell("   first team: " + See(c => string.Join(" ", c.Lineup.First.GroupBy(id => c.World.Find(id)!.Letter).Select(g => $"{g.Key} {g.Count()}"))));
        Options.Tell("   refused: " + string.Join(", ", refusals.OrderByDescending(r => r.Value).Select(r => $"{r.Key} {r.Value}")));
    }
}
