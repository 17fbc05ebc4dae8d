using Server;
using Attendance = Server.Attendance;

namespace Walks;

/// <summary>
/// What a club gets for doing and for coming: missions of every kind are found, followed by their links, finished by playing and paid
/// once; a month of days fills the calendar, with midnight in the middle of a claim.
/// </summary>
public sealed class DaysWalk : Walk
{
    const int Days = 30, Midnight = 6;

    T See<T>(Func<Club, T> what) => Server.With(Club, what);
    int Has(string code) => See(c => c.Count(code));

    protected override void Go()
    {
        Enter();
        Do("read the tables", () => MetaInfoManager.GetOrCreateInstance().LoadMeta());
        OpenPack();
        Trade();
        TakeFirstSteps();
        Come();
        TakeAchievement();
        LookAtBadges();
        LookAtTheWall();
    }

    // ---- missions of the day and of the week

    void OpenPack()
    {
        Missions();
        Tap("the way to card packs", () => Ticket(t => t.Daily, "CARDPACK_BUY").Find("btnGo"));
        Until("the packs", () => Stage.Root.All<ScoutCardPackSlot>(false).Any());
        Tap("a pack", () => Stage.Root.All<ScoutCardPackSlot>(false).First().Node);
        Until("what is inside", () => Shown("leftBuy") != null);
        Tap("leftBuy");
        Tap("btnYes");
        Until("it is opened", () => See(c => c.Done("CARDPACK_BUY")) == 1);
        GoHome("home with a new player");
        Missions();
        Take("the day's mission", "ADV_BAT_TOKEN", 3, () => Ticket(t => t.Daily, "CARDPACK_BUY"));
    }

    void Trade()
    {
        See(c => c.World.Cards(CardKind.Normal).Where(card => c.Lineup.Find(card.Id) is null).Take(2).Count(card => c.Receive(card).New is not null));
        Do("two more players come", ReadRoster);
        Tap("tabWeekly");
        Do("drag the tickets", () =>
        {
            float x = Stage.Width - 100;
            Stage.Touch.Down(x, 300);
            while ((x -= 50) > 0)
            {
                Stage.Touch.Move(x, 300);
                Pass(.02f);
            }
            Stage.Touch.Up();
        });
        Tap("the way to trades", () => Ticket(t => t.Weekly, "TRADE").Find("btnGo"));
        Until("the trade is open", () => Stage.Root.All<TradePlayerSlot>(false).Any());
        for (int i = 0; i < 2; i++) Tap("lbKind", () => Stage.Root.All<TradePlayerSlot>(false).First(s => s.Node.ActiveInTree).Node.Find("lbKind"));
        Tap("btnTrade");
        Until("traded", () => See(c => c.Done("TRADE")) == 1);
        GoHome("home from the trade");
        Missions();
        Tap("tabWeekly");
        Take("the week's mission", "ADV_TROPHY_TOKEN", 1, () => Ticket(t => t.Weekly, "TRADE"));
        GoHome("home with the rewards");
    }

    void Missions()
    {
        Tap("btnMission");
        Until("the missions", () => IsShown(LAYER_TYPE.MISSION_TOTAL));
    }

    void TapTab(string key) => Tap("the tab " + key, () => Choice(key));

    // By its title, as the player finds it.
    Node Ticket(Func<MissionTable, MissionTable.MissionRow[]> list, string action)
    {
        var titles = See(c => Array.Find(list(MissionTable.Of(c)), m => m.Action == action) is { } row ? row.Levels.Select(l => row.Title.Fill(l.Goal).In(c.Profile.Language)).Append(row.Title.In(c.Profile.Language)).ToList() : []);
        return Stage.Root.All<MissionTicket>(false).First(t => t.Node.Find("lbTitle") is { } title && titles.Contains(title.Get<Label>()!.Text)).Node;
    }

    // A second press comes before the answer to the first.
    void Take(string what, string good, int count, Func<Node> ticket)
    {
        int before = Has(good);
        Do("take " + what, () =>
        {
            var button = ticket().Find("btnTake")!;
            for (int press = 0; press < 2; press++) Touch(button);
        });
        CloseOffers();
        Check($"{what} is paid once", Has(good) == before + count);
        Check("its ticket is torn", ticket().Find("btnTake") is not { ActiveInTree: true });
    }

    // ---- the first weeks: steps, growing, and the guide by days

    void TakeFirstSteps()
    {
        Do("the club has become strong", Grow);
        Tap("missionNewbieBtn");
        Until("the first steps", () => Shown("newMissionTabButton") != null);
        Take("a first step", Good.Ap, 2000, () => Ticket(t => t.Newbie, "CARDPACK_BUY"));
        Tap("requestMissionTabButton");
        int ap = Has(Good.Ap);
        Tap("a reward for growing", () => Stage.Root.All<GrowthMissionSlot>(false).Select(s => s.Node.Find("btnTake")).First(b => b is not null && b.ActiveInTree));
        CloseOffers();
        Check("growing has paid, all of it at once", Has(Good.Ap) > ap && NuMissionManager.Instance.CountGrowthRewards() == 0);
        Tap("guideMissionTabButton");
        Tap("a mission of the guide", () => Stage.Root.All<MissionTicket>(false).Select(t => t.Node.Find("btnTake")).First(b => b is not null && b.ActiveInTree));
        CloseOffers();
        Check("the guide has paid", See(c => c.Part<GuideProgress>().Received).Count == 1);
        GoHome("home from the first steps");
    }

    // ---- a month of days

    void Come()
    {
        for (int day = 2, came = 1; day <= Days; day++)
        {
            int length = See(c => Attendance.Rewards(c, Attendance.Daily).Count);
            Do($"day {day}", () =>
            {
                long midnight = See(c => ServerClock.Midnight(c.Now) - c.Now);
                if (day != Midnight)
                {
                    Leave(TimeSpan.FromMilliseconds(midnight) + TimeSpan.FromHours(12));
                    if (day % 2 == 0) BeginDay(); else Stage.Pause(false);        // the window was hidden meanwhile
                    return;
                }
                // He comes a moment before the day ends, and the gift is asked for when the next one has begun.
                Leave(TimeSpan.FromMilliseconds(midnight) + TimeSpan.FromDays(1) - TimeSpan.FromSeconds(5));
                BeginDay();
                while (!GameContext.Instance.isAttendanceAvailable()) Pass(.01f);
                Skip(TimeSpan.FromSeconds(6));
            });
            Until("the calendar comes down", () => Popup.Instance.Contains("dailyBonusPopup") || Declined());
            GoHome("the day's gifts are taken");
            Check($"the calendar says {++came}", See(c => Attendance.Day(c, Attendance.Daily)) == (came - 1) % length + 1);
        }
        Check("newcomers had their seven days", See(c => Attendance.Day(c, Attendance.Newcomer)) == 7);
        Missions();
        TapTab("reward");
        Until("the calendar", () => IsShown(LAYER_TYPE.MISSION_ATTENDANCE));
    }

    // The main screen may have begun the day by itself.
    static void BeginDay()
    {
        if (!Indicator.Instance.isVisible()) MainLayer.goToMain();
    }

    // Another gift lies above it.
    bool Declined()
    {
        if (Popup.Instance.IsPopupActivating()) Decline();
        return false;
    }

    // ---- achievements and badges

    void TakeAchievement()
    {
        TapTab("achievement");
        Until("the achievements", () => IsShown(LAYER_TYPE.MISSION_ACHIEVEMENT));
        TapTab("etc");
        int Stages() => See(c => c.Part<Deeds>().Received.Values.Sum());
        for (int stage = 1; stage <= 3; stage++)
        {
            Tap("btnTake", () => UILobby.Instance.GetCurrentLayer()!.Node.Tree(false).Last(n => n.IsCalled("btnTake")));          // the next mission floats above, with one of its own
            CloseOffers();
            Check($"stage {stage} was paid", Stages() == stage);
        }
        GoHome("home from the achievements");
    }

    void LookAtBadges()
    {
        Tap("btnTotalRanking");
        Until("the records", () => Shown("btnBadgeAlbum") != null);
        Tap("btnBadgeAlbum");
        Until("the badges", () => Stage.Root.All<BadgeAlbumSlot>(false).Any());
        Tap("a badge", () => Stage.Root.All<BadgeAlbumSlot>(false).First(s => s.Node.Find("logoMissing") is { ActiveInTree: true }).Node);
        Check("it is still to be won", Shown("lbDate") == null);
        TapTab("team");
        Tap("a club's badge", () => Stage.Root.All<BadgeAlbumSlot>(false).Skip(8).First().Node);
        Check("that one as well", Shown("lbDate") == null);
        Back();
    }

    // The club's wall, where an achievement hangs after its last level.
    void LookAtTheWall()
    {
        See(c => c.Part<Deeds>().Counts["ATTENDANCE"] = 365);
        foreach (int level in new[] { 4, 5 }) Ask(success => KivNetAPI.GetMissionAchievementReward(null, success, 7, level));
        Tap("btnAchievement");
        Until("the wall", () => IsShown(LAYER_TYPE.ACHIEVEMENT));
        int Plaques() => Stage.Root.All<AchievementSlot>(false).Count();
        int open = Plaques();
        TapTab("complete");
        Check("one hangs there for good", Plaques() == 1 && open > 1 && Shown("lbDate") != null);
        Back();
        Until("the records again", () => Shown("btnAchievement") != null);
        GoHome("home from the wall");
    }
}
