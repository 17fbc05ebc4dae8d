using Server;

namespace Walks;

/// <summary>Seasons that play themselves, at every speed, while the player does something else: ten, or one with steps given. Every way to stop them is tried.</summary>
public sealed class AutoLeagueWalk : Walk
{
    const int Rounds = 27;

    protected override void Go()
    {
        Enter();
        Server.With(Club, c => (c.Purse.Energy.Count, c.Purse.FreeCash, c.Purse.Items["ENERGY_10"], c.Purse.Items["ENERGY_20"]) = (4, 200, 1, 2));
        GoToSeason();
        Tap("autoToggleButton");
        Tap("KivButton_gameStart");
        Until("what the player wants", () => Popup.Instance.Contains("autoLeagueSettingPopup"));
        Tap("energyTicketUseSlotObject", () => Stage.Root.All<AutoLeagueSettingPopupSlot>(false).First().Node);
        Do("five games", () => Stage.Root.GetBelow<AutoLeagueSettingPopup>()!.SetLeagueCount(5));
        Tap("btnAutoStart");
        Until("the first game is skipped", () => Played > 0);
        Until("the line-ups", () => Shown("btnStart") != null);
        Tap("buttonLiveSkip");
        Check("they can be skipped", Shown("btnStart") == null && IsPlaying && !Popup.Instance.Contains("commonPopup_autoLeague"));
        Back();
        Until("a question", () => Popup.Instance.Contains("commonPopup_autoLeague"));
        Tap("btnNo");
        Wait("the energy runs out", "commonPopup_autoLeague");
        Check("the player hears of what he didn't allow", Shown("messageLabel")!.Get<Label>()!.Text == Texts.Of("Auto_EnergyItems", 2));
        Check("the item was used first", Server.With(Club, c => c.Count("ENERGY_10")) == 0 && Played == 4);
        Tap("btnOk");
        Do("what it has brought", () => { });
        Tap("btnOk");
        Check("the run is over", !IsPlaying && IsShown(LAYER_TYPE.LEAGUE_MAIN));

        Start("a game watched at the first speed", AutoLeagueInfo.AutoLeagueType.TOTAL, 2);
        Until("the broadcast", () => IsShown(LAYER_TYPE.LIVE_TOTAL) && Shown("lbMent") != null);
        int speed = LiveLayer.m_aniSpeed;
        Do("it isn't skipped", () => Pass(20));
        Check("it goes on", IsShown(LAYER_TYPE.LIVE_TOTAL));
        Tap("buttonLiveSpeed");
        Check("at the other speed", LiveLayer.m_aniSpeed != speed);
        Wait("all games are watched to their end", "commonPopup_autoLeague");
        End();

        Start("a run that the player ends by a touch", AutoLeagueInfo.AutoLeagueType.SUMMARY, Rounds);
        Until("a second game is on", () => Played > 7);
        Tap("ground");
        Until("a third one, while he is asked", () => Played > 8 && IsShown(LAYER_TYPE.LIVE_TOTAL));
        Tap("btnYes");
        Check("the first two are summed up", Shown("messageLabel")!.Get<Label>()!.Text.StartsWith('2') && !IsPlaying);
        Tap("btnOk");
        Until("the game that was on is over", () => Skip() && IsShown(LAYER_TYPE.LEAGUE_MAIN));
        Start("a run that ends with the program", AutoLeagueInfo.AutoLeagueType.SUMMARY, Rounds);
        Until("one more game", () => Played > 9);
        Crash();
        Enter();
        Check("nothing plays by itself now", !IsPlaying && Played == 10);
        Tap("btnLeague");
        Until("what the run has brought", () => Skip() && Popup.Instance.Contains("commonPopup_autoLeague"));
        Check("its games are summed up", Shown("messageLabel")!.Get<Label>()!.Text.StartsWith('1'));
        Tap("btnOk");
        GoHome("the main screen after it");

        int seasons = Options.Steps == 0 ? 10 : 1;
        var used = new List<long>();
        for (int season = 1; season <= seasons; season++)
        {
            GoToSeason();
            Start($"season {season}", AutoLeagueInfo.AutoLeagueType.SUMMARY, Rounds);
            if (season == 1) KeepPace();
            Wait("the season is over", "commonPopup_autoLeague");
            Check("all of it", Played == Rounds);
            End();
            Do("the series and the reward", FinishSeason);
            Do("home", () => StatusBar.Instance.GoToMain());
            GoHome("the main screen");
            used.Add(GC.GetTotalMemory(true) / 1_000_000);
            Options.Tell($"   {used[^1]} MB, {Stage.Root.Tree().Count()} nodes");
        }
        Check("memory is flat", used[^1] < used[0] * 1.2 + 20);
    }

    // So short that one likes to wait, and long enough to see who has won.
    void KeepPace()
    {
        int before = Played + 1;
        Until("a game begins", () => Played == before);
        double began = Stage.RealTime;
        Until("its result", () => IsShown(LAYER_TYPE.LIVE_RESULT));
        Do("who has won", () => Pass(1.2f));
        Until("three more games", () => Played == before + 3);
        double each = (Stage.RealTime - began) / 3;
        Options.Tell($"   {each:F1} seconds a game");
        Check("five seconds at most", each <= 5);
    }

    void Start(string what, AutoLeagueInfo.AutoLeagueType type, int games)
    {
        Server.With(Club, c => c.Purse.Energy.Count = 1000);
        if (!AutoLeagueManager.Instance.info.isAutoMode) Tap("autoToggleButton");
        Tap("KivButton_gameStart");
        Until(what, () => Popup.Instance.Contains("autoLeagueSettingPopup"));
        Tap(type == AutoLeagueInfo.AutoLeagueType.TOTAL ? "toggleAllType" : "toggleSummaryType");
        Do($"{games} games", () => Stage.Root.GetBelow<AutoLeagueSettingPopup>()!.SetLeagueCount(games));
        Tap("btnAutoStart");
    }

    // The reason, then what the run has brought.
    void End()
    {
        Tap("btnOk");
        Check("its games are summed up", Shown("messageLabel")!.Get<Label>()!.Text.Any(char.IsDigit));
        Tap("btnOk");
        Check("the run is over", !IsPlaying && !Popup.Instance.IsPopupActivating());
    }

    // As the player does it himself.
    bool Skip()
    {
        Pass(.5f);
        if (IsShown(LAYER_TYPE.LIVE_TOTAL)) Stage.Root.GetBelow<LiveTotalLayer>()!.Skip();
        else if (Stage.Root.GetBelow<ResultLayer>() is var result && result != null) result.onOkBtnClick();
        else if (IsShown(LAYER_TYPE.LEAGUE_PLAYER_EXP_LIST)) Shown("btnGoOn")!.Send("OnClick");
        else if (IsShown(LAYER_TYPE.NEWS) && Shown("btnStart") is var start && start != null) start.Send("OnClick");
        return true;
    }

    void FinishSeason()
    {
        while (true)
        {
            var status = Server.With(Club, c => c.Part<LeagueSeason>().Status);
            if (status == "CREATED") return;
            if (status == GameData.LEAGUE_STATUS_READY) Ask(answer => KivNetAPI.PlayLeague(null, true, answer));
            else if (status == GameData.LEAGUE_STATUS_FEED) Ask(answer => KivNetAPI.GetCurrentLeague(null, answer));
            else if (status == GameData.LEAGUE_STATUS_RESULT) Ask(answer => KivNetAPI.ReceiveLeagueReward(null, answer, null, null, null));
            else Ask(answer => KivNetAPI.ProceedLeague(null, answer));
        }
    }

    static bool IsPlaying => AutoLeagueManager.Instance.IsNowAutoPlaying();
    int Played => Server.With(Club, c => c.Part<LeagueSeason>().Round) - 1;

    void GoToSeason()
    {
        if (Server.With(Club, c => c.Part<LeagueSeason>().Status) is "" or "CREATED") Do("begin a season", () => Ask(answer => KivNetAPI.ProceedLeague(null, answer)));
        Tap("btnLeague");
        Until("the season", () => Skip() && IsShown(LAYER_TYPE.LEAGUE_MAIN));
        Do("the next game", () => Pass(1));
    }

    // Longer than other things take.
    void Wait(string what, string popup) => Do(what, () =>
    {
        for (int i = 0; i < 10_000 && !Popup.Instance.Contains(popup); i++)
        {
            Pass(1);
            if (Stage.Root.GetBelow<CommonYesNoPopup>() is var injured && injured != null) Shown("btnYes")!.Send("OnClick");          // somebody is injured: play on
        }
        if (!Popup.Instance.Contains(popup)) throw new WalkFailedException(what, "doesn't come");
    });
}
