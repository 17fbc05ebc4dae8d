using Server;

namespace Walks;

/// <summary>A special challenge from its first match to its last prize, with a break in every state, and the daily charge.</summary>
public sealed class EventWalk : Walk
{
    const int Matches = 7, Challenge = 3;

    protected override void Go()
    {
        Enter();
        Do("the club has grown", Grow);
        Open(LiveEventType.SC_DC_ENERGY);
        Until("the day's game", () => IsShown(LAYER_TYPE.LIVE_EVENT_DAILY_CHARGE));
        Leave(TimeSpan.FromDays(1));
        Until("it is over", () => Shown("btnStart") == null);
        Tap("btnNext");
        Until("the next day's game", () => IsShown(LAYER_TYPE.LIVE_EVENT_DAILY_CHARGE) && Shown("btnStart") != null);
        Play("btnStart");
        while (IsShown(LAYER_TYPE.LIVE_EVENT_DAILY_CHARGE) && !Popup.Instance.IsPopupActivating()) Play("btnStart");
        Until("the energy is ours", () => Popup.Instance.Contains("commonRecvRewardPopup"));
        Do("take it", TakeRewards);
        GoHome("the main screen again");
        Open(LiveEventType.SPECIAL_CHALLENGE);
        Until("the matches", () => IsShown(LAYER_TYPE.LIVE_EVENT_SPECIAL_CHALLENGE));
        Server.With(Club, c => c.Part<EventBook>().Runs[Challenge].Others = [.. Enumerable.Range(1, Matches)]);       // the weakest: luck could take longer than the challenge
        Tap("touchRight");
        Do("the second match is closed", () => Pass(1));
        Tap("touchLeft");
        Do("back at the first", () => Pass(1));

        for (int games = 0; Won < Matches; games++)
        {
            if (games == 1) Break("while the game runs", atOnce: true);
            else if (games == 2) Break("during the broadcast", atOnce: false);
            else Play("btnGameStart");
            if (games == 0)
            {
                Transport.Instead.Enqueue(WalkTransport.Lost);
                SendAgain();
                Until("the prize is shown all the same", () => Shown("goConfirmBtn") != null);
            }
            Do("celebrate", TakeRewards);
            if (games == 0) Check("the prize is taken", Server.With(Club, c => c.Part<EventBook>().Runs[Challenge].Status) == EventRun.Created);
            if (Server.With(Club, c => c.Part<EventBook>().Runs[Challenge].Played) < 3) continue;
            Check("three games a day", !Shown("btnGameStart")!.Get<KivButton>()!.IsEnable());
            Leave(TimeSpan.FromDays(1));
            Do("home on the next day", () => StatusBar.Instance.GoToMain());
            GoHome("the main screen of the next day");
            Open(LiveEventType.SPECIAL_CHALLENGE);
            Until("the matches go on", () => IsShown(LAYER_TYPE.LIVE_EVENT_SPECIAL_CHALLENGE));
        }
        Check("all prizes are ours", Server.With(Club, c => c.Part<EventBook>().Runs[Challenge].Taken.Count) == 3);
        Back();
        Until("the main screen at the end", () => IsShown(LAYER_TYPE.MAIN));
        EndDuringGame();
    }

    // The scouts' challenge is over before its last game is: that is shown all the same, and leads home.
    void EndDuringGame()
    {
        Leave(TimeSpan.FromMilliseconds(Server.With(Club, c => ServerClock.Midnight(c.Now) - c.Now + (5 + 7 - ServerClock.Weekday(c.Now)) % 7 * ServerClock.OneDay)));
        GoHome("the weekend");
        Open(LiveEventType.SCOUT_REPORT);
        Until("the scouts' matches", () => IsShown(LAYER_TYPE.LIVE_EVENT_SPECIAL_CHALLENGE));
        Server.With(Club, c => c.Part<EventBook>().Runs[4].Others[0] = ComputerClubs.Count);
        Tap("btnGameStart");
        Until("the pitchers of the last game", () => IsShown(LAYER_TYPE.LADDER_STARTING_PITCHER));
        Leave(TimeSpan.FromDays(2));
        WatchGame();
        Until("the challenge has ended", () => Popup.Instance.Contains("commonOKPopup"));
        Back();
        GoHome("home after the last game");
    }

    int Won => Server.With(Club, c => c.Part<EventBook>().Runs.GetValueOrDefault(Challenge)?.Won.Count ?? 0);

    // Its poster, through the button of the main screen.
    void Open(LiveEventType type)
    {
        Tap("btnLiveEvents");
        Do($"the poster of {type}", () =>
        {
            Pass(1);
            int place = LiveEventManager.Instance.Events.FindIndex(e => e.typeCode == type);
            Stage.Root.All<PreviewLiveEventSlot>(false)[place].Node.Find("btnEvent")!.Send("OnClick");
        });
    }

    void Play(string start)
    {
        Tap(start);
        WatchGame();
        Until("back at the event", () => IsShown(LAYER_TYPE.LIVE_EVENT_SPECIAL_CHALLENGE) || IsShown(LAYER_TYPE.LIVE_EVENT_DAILY_CHARGE));
    }

    // The program ends in the middle, and the game is still there.
    void Break(string when, bool atOnce)
    {
        Tap("btnGameStart");
        if (atOnce) Until("the pitchers " + when, () => IsShown(LAYER_TYPE.LADDER_STARTING_PITCHER));
        else Until("the broadcast", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        Crash();
        Enter(untilHome: !atOnce);
        if (!atOnce) Open(LiveEventType.SPECIAL_CHALLENGE);
        Until("the game is shown after all", () =>
        {
            if (IsShown(LAYER_TYPE.MAIN) && Popup.Instance.IsPopupActivating()) Decline();
            return Shown("lbMent") != null;
        });
        Check("nothing is offered over it", !Popup.Instance.IsPopupActivating());
        Tap("btnSkip");
        Until("its result", () => IsShown(LAYER_TYPE.RESULT));
        Tap("btnOk");
        Until("the event after the break", () => IsShown(LAYER_TYPE.LIVE_EVENT_SPECIAL_CHALLENGE));
    }

    // Stamps, prizes and the road go on by themselves; only rewards want to be taken.
    void TakeRewards()
    {
        for (int quiet = 0; quiet < 8; quiet++)
        {
            Pass(.5f);
            if (Shown("goConfirmBtn") is not { } take || take == null) continue;
            take.Send("OnClick");
            quiet = 0;
        }
    }
}
