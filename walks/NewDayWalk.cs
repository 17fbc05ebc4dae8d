using Server;
using Attendance = Server.Attendance;

namespace Walks;

/// <summary>Real starts of the program on new days: whatever waits for the player comes in one go, and nothing is left for a second visit.</summary>
public sealed class NewDayWalk : Walk
{
    static readonly int[] Away = [1, 1, 40];
    bool hasNews = true;

    protected override void Go()
    {
        Arrive();
        Until("the doors are open", () => IsShown(LAYER_TYPE.LOGIN));
        Enter();
        foreach (int days in Away) Come(days);

        var yesterday = GameContext.Instance.getMainInfo();
        Leave(TimeSpan.FromDays(1));
        Until("the main screen follows the day", () => GameContext.Instance.getMainInfo() != yesterday);
        GoHome("the new day's gifts are taken");
        Tap("btnSideOpenClose");
        Tap("btnSideSetting");
        Stage.Pause(true);
        Leave(TimeSpan.FromDays(1));
        Stage.Pause(false);
        Do("the window is back on another day, with the settings open", () => Pass(1));
        Back();
        Until("the gifts come then", () => Popup.Instance.IsPopupActivating());
        GoHome("they are taken, too");
        Tap("btnLiveEvents");
        Do("the posters unfold", () => Pass(1));
        Check("the day's matches are there again", LiveEventManager.Instance.Events.FindAll(e => e.IsDailyCharge) is [_, ..] daily && !daily.Exists(e => e.IsOver));
        Until("the guide counts a day on which the game stayed open", () => !Server.With(Club, GuideMissions.IsDue));
        Back();
        Tap("btnMission");
        Until("the missions", () => IsShown(LAYER_TYPE.MISSION_TOTAL));
        Tap("the calendar", () => Choice("reward"));
        Until("the calendar is open, and today's gift has its stamp", IsTodayStamped);
        Leave(TimeSpan.FromDays(1));
        Until("the next morning, today's gift still waits", () => !IsTodayStamped());
    }

    bool IsTodayStamped() => Stage.Root.All<DailyBonusPopupSlot>(false).Select(day => day.Node).First(day => day.Find("goMarkBox")!.Active).Find("goLastCheck")!.Active;

    void Come(int days)
    {
        Crash();
        Skip(TimeSpan.FromDays(days));
        Begin();
        Until("the doors are open again", () => IsShown(LAYER_TYPE.LOGIN));
        Tap("btnGuest");
        Until("the lobby", () => IsShown(LAYER_TYPE.MAIN));
        Until("something waits", () => Popup.Instance.IsPopupActivating());
        Check("the notices come by themselves when they are new", hasNews == (Popup.Instance.GetTopMost()!.GetBelow<BoardPopup>() != null));
        hasNews = false;
        GoHome("all that waits is taken");
        Check("no gift of the day is left", Server.With(Club, club => !new[] { Attendance.Daily, Attendance.Newcomer, Attendance.Returned }.Any(series => Attendance.IsDue(club, series))));
        var special = new SpecialAttendances(Ask(answer => KivNetAPI.GetInfoSpecialAttendances(null, answer)));
        Check("none of the founders' week either", !special.attendances.Exists(special.IsCanReceivedReward));
        Check("the gift for coming back is taken", GameContext.Instance.getReturnReward() is null);
    }
}
