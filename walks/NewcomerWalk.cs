using Server;
using Achievements = Server.Achievements;
using Attendance = Server.Attendance;

namespace Walks;

/// <summary>A newcomer's gifts and missions, also in the forms that servers of earlier versions send, and the lucky machine on its day.</summary>
public sealed class NewcomerWalk : Walk
{
    const int Wednesday = 3;

    T See<T>(Func<Club, T> what) => Server.With(Club, what);

    protected override void Go()
    {
        Enter();
        Do("the server is an older one", () => See(c => MissionTable.Of(c).WeeklyVersion = (Attendance.Rules(c).NewcomerVersion = 2) - 2));
        Do("much is done", () =>
        {
            Grow();
            foreach (var action in new[] { "CARDPACK_BUY", "LEAGUE_PLAY" })
                for (int i = 0; i < 30; i++) See(c => { c.Did(action); return 0; });
        });
        LookAtHelp();
        TakeFromPopup();
        TakeFromTabs();
        TakeFromCalendar();
        TurnTheHandle();
    }

    void LookAtHelp()
    {
        Do("ask the coach", () => HelpPopup.create("CL_HelpTradeTap_001", false));
        Tap("btnPicture");
        Until("the picture", () => Shown("texTutorial") is { } picture && picture.Get<TextureWidget>()!.Texture is not null && Shown("btnPicture") == null);
        Back();
        Until("the help again", () => Shown("btnPicture") != null);
        GoHome("home from the coach");
    }

    void TakeFromPopup()
    {
        Tap("btnNewbieMission");
        Until("the newcomer's missions", () => Popup.Instance.Contains("MissionNewbiePopup"));
        Take("a first step");
        Tap("tabGrowth");
        Tap("the steps of the way up", Claim);
        CloseOffers();
        Until("the main screen counts no more than what waits", () => GameContext.Instance.getMainInfo()!.missionAchvRewardCnt == See(c => Missions.Waiting(c) + Achievements.Ready(c)));
    }

    void TakeFromTabs()
    {
        Tap("btnMission");
        Until("the missions", () => IsShown(LAYER_TYPE.MISSION_TOTAL));
        Tap("tabNewbie");
        Take("a rookie's mission");
        Check("all were paid", See(c => MissionBook.Of(c).NewbieTaken.Values.Sum()) == 2 && See(c => NewbieMissions.ReadyGrowth(c)) == 0);
        Tap("tabWeekly");
        foreach (var what in new[] { "the week's first step", "a mission of the week" })
        {
            Tap(what, Claim);
            CloseOffers();
        }
        Check("both have paid", See(c => (MissionBook.Of(c).WeekStepsTaken, MissionBook.Of(c).WeekTaken.Values.Sum())) == (1, 1));
        GoHome("home from the missions");
    }

    void TakeFromCalendar()
    {
        NextDay();
        Until("the newcomer's second day", () => Popup.Instance.Contains("newbiePopup"));
        Until("its gift", () => Shown("btnConfirm") != null);
        Tap("btnConfirm");
        Tap("btnOK");
        GoHome("the other gifts are taken");
        Check("it was paid once", See(c => Attendance.Day(c, Attendance.Newcomer)) == 2);
        Tap("btnMission");
        Until("the missions again", () => IsShown(LAYER_TYPE.MISSION_TOTAL));
        Tap("the calendar", () => Choice("reward"));
        Until("the calendar is open", () => IsShown(LAYER_TYPE.MISSION_ATTENDANCE));
        Tap("the newcomer's days", () => Choice("newbie"));
        Check("they have their texts", Stage.Root.All<NewbiePopupSlot>(false).Count() == 7);
        GoHome("home from the calendar");
    }

    void TurnTheHandle()
    {
        while (See(c => ServerClock.Weekday(c.Now)) != Wednesday)
        {
            NextDay();
            GoHome("one day later");
        }
        Check("the shop looks exciting", Shown("goExciting") != null);
        Tap("btnLiveEvents");
        Until("the posters", () => Stage.Root.All<PreviewLiveEventSlot>(false).Any());
        Tap("the lucky machine", () => Stage.Root.All<PreviewLiveEventSlot>(false).First(s => s.Node.Find("lbEventName")!.Get<Label>()!.Text == Texts.Of("Shop_Zone")).Node.Find("btnEvent"));
        Until("the machine", () => IsShown(LAYER_TYPE.SHOP_EZONE));
        GoHome("home from the machine");
    }

    void NextDay() => Do("the next day", () =>
    {
        Leave(TimeSpan.FromDays(1));
        MainLayer.goToMain();
    });

    // Not the one of the banner beside it.
    Node? Claim() => Stage.Root.Tree(false).FirstOrDefault(n => n.IsCalled("btnTake") && (n.GetAbove<MissionTicket>() != null || n.GetAbove<GrowthMissionSlot>() != null));

    void Take(string what)
    {
        Tap(what, Claim);
        Until("its gift", () => Shown("btnConfirm") != null);
        Tap("btnConfirm");
        Until("it is taken", () => !Popup.Instance.Contains("newbieMissionGetRewardPopup"));
    }
}
