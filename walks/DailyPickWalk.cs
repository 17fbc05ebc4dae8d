using Server;

namespace Walks;

/// <summary>A week of picks: one game, several games and four players, each with a break before its result, then the boards and the shop.</summary>
public sealed class DailyPickWalk : Walk
{
    protected override void Go()
    {
        Enter();
        OneGame();
        SeveralGames();
        FourPlayers();
        Tap("btnRanking");
        Until("the boards", () => IsShown(LAYER_TYPE.DAILY_PICK_RANK));
        Do("the player pick's board", () => Choice("P").Send("OnClick"));
        Do("read the tables", () => MetaInfoManager.GetOrCreateInstance().LoadMeta());
        Until("they are there", () => MetaInfoItem.Loaded is not null);
        Tap("btnRewardInfo");
        Check("what places win", Popup.Instance.Contains("DailyPickRewardInfoPopup_ver2") && Shown("goPrize") != null);
        Back();
        Back();
        Until("the first page again", () => IsShown(LAYER_TYPE.DAILY_PICK_MAIN));
        Spend();
        Back();
        Back();
        Until("the main screen", () => IsShown(LAYER_TYPE.MAIN));
        Leave(TimeSpan.FromDays(28));
        GoHome("a season later");
        Open();
        Check("the season has a reward", Shown("goNoticeRankReward") != null);
        Tap("btnRanking");
        Tap("btnGetReward");
        Until("it is paid", () => Popup.Instance.Contains("commonRecvRewardPopup"));
        GoHome("home");
        Open();
        Tap("btnDailyPickW");
        Until("the games of the evening", () => IsShown(LAYER_TYPE.DAILY_PICK_W_TEAM_CHOICE));
        Do("the last game", () => Game(5).Node.Send("OnClick"));
        Leave(TimeSpan.FromMilliseconds(Server.With(Club, c => PickTable.Of(c).Day.GameAt(PickTable.Of(c).Day.Of(c.Now), 0) - c.Now + 1000)));
        Check("only the first has begun", Game(1).Node.Find("switchState")!.Get<KivSwitch>()!.Case == "CLOSED" && Game(2).Node.Find("switchState")!.Get<KivSwitch>()!.Case is null or "");
        Leave(TimeSpan.FromMilliseconds(Server.With(Club, c => PickTable.Of(c).Day.GameAt(PickTable.Of(c).Day.Of(c.Now), 4) - c.Now + 1000)));
        Check("with the last one the evening is closed", Shown("labelChangerParserStatus")!.Get<Label>()!.Text == Texts.Of("Pick_StatusClosed"));
        Leave(TimeSpan.FromHours(2));
        Until("the next day's games are open", () => Shown("labelChangerParserStatus")?.Get<Label>()!.Text == Texts.Of("Pick_StatusReady"));
        GoHome("home once more");
        Open();
        Leave(TimeSpan.FromMilliseconds(Server.With(Club, c => PickTable.Of(c).Day.GameAt(PickTable.Of(c).Day.Of(c.Now), 4) - c.Now + 1000)));
        Tap("btnDailyPickP");
        Until("too late for the players", () => IsShown(LAYER_TYPE.DAILY_PICK_IMPOSSIBLE));
        Leave(TimeSpan.FromHours(2));
        Until("the next day's players can be picked", () => IsShown(LAYER_TYPE.DAILY_PICK_P_TEAM_CHOICE));
        Tap("btnPredict");
        Until("the next day's candidates", () => IsShown(LAYER_TYPE.DAILY_PICK_P_RECORD_CHOICE));
        Leave(TimeSpan.FromMilliseconds(Server.With(Club, c => PickTable.Of(c).Day.GameAt(PickTable.Of(c).Day.Of(c.Now), 4) - c.Now + 1000)));
        Until("who is still choosing hears that the game has begun", () => Popup.Instance.Contains("defaultErrorPopup"));
        Do("see", () => Popup.Instance.GetTopMost()!.GetBelow<DefaultErrorPopup>()!.onCloseClick());
        Until("too late again", () => IsShown(LAYER_TYPE.DAILY_PICK_IMPOSSIBLE));
        Back();
        Until("the first page of the next day", () => IsShown(LAYER_TYPE.DAILY_PICK_MAIN));
        Tap("btnRanking");
        Until("the board with a reward", () => IsShown(LAYER_TYPE.DAILY_PICK_RANK));
        Do("the other one is refused", () =>
        {
            Transport.Instead.Enqueue(WalkTransport.Refusal);
            Choice("W").Send("OnClick");
            Pass(1);
        });
        Check("its button isn't lit", Transport.Failed is not null && Shown("radioBoards")!.Get<KivRadio>()!.PressedButtonKey == "P");
    }

    DailyPickGameSelectSlot Game(int no) => Stage.Root.All<DailyPickGameSelectSlot>(false).First(s => s.Node.Get<KivToggleButton>()!.Key == $"{no}");

    PickBook Book => Server.With(Club, c => c.Part<PickBook>());

    void Open()
    {
        Tap("btnDailyPick");
        Until("the daily pick", () => IsShown(LAYER_TYPE.DAILY_PICK_MAIN));
    }

    // The program ends, and the next day brings the result.
    void NextDay()
    {
        Crash();
        Enter();
        Open();
        Leave(TimeSpan.FromDays(1));
        Until("the open page tells it", () => new[] { "switchStateGamePrediction", "switchStateStars" }.Any(s => Shown(s)?.Get<KivSwitch>()!.Case == "Reward"));
        Crash();
        Enter();
        Open();
    }

    void Yes()
    {
        Until("the question", () => Popup.Instance.IsPopupActivating());
        Tap("btnYes");
    }

    void OneGame()
    {
        Open();
        Tap("btnDailyPickW");
        Until("tonight's games", () => IsShown(LAYER_TYPE.DAILY_PICK_W_TEAM_CHOICE));
        Tap("homeSlot");
        Tap("btnPredict");
        Yes();
        Until("the pick is in", () => Book.Clubs is { Teams.Count: 1 });
        NextDay();
        Tap("btnDailyPickW");
        Until("a result waits", () => Shown("btnResult") != null);
        Transport.Instead.Enqueue(WalkTransport.Lost);
        Tap("btnResult");
        Back();
        Until("how it ended, though the answer was lost", () => Popup.Instance.Contains("DailyPickWResultPopup") && Shown("btnOk") != null);
        Tap("btnOk");
        Until("back on the first page", () => IsShown(LAYER_TYPE.DAILY_PICK_MAIN));
        Check("the points are there", Book is { Points: > 0, Clubs: null });
    }

    void SeveralGames()
    {
        Tap("btnDailyPickW");
        Tap("btnSeveral");
        Until("several games", () => Shown("lbMultiply") != null);
        Tap("awaySlot");
        foreach (var no in new[] { 2, 3 })
        {
            Do($"game {no}", () => Game(no).Node.Send("OnClick"));
            Tap("homeSlot");
        }
        LookForPoints();
        Check("all three are still picked", Shown("lbPicks")?.Get<Label>()!.Text == "3");
        Tap("btnOneGame");
        Until("one game", () => Shown("btnSeveral") != null);
        Back();
        Tap("btnDailyPickP");
        Until("a look at the player pick", () => IsShown(LAYER_TYPE.DAILY_PICK_P_TEAM_CHOICE));
        Back();
        Tap("btnDailyPickW");
        Tap("btnSeveral");
        Until("several again, with all picks", () => Shown("lbPicks")?.Get<Label>()!.Text == "3");
        Tap("btnPredict");
        Until("all picks", () => Popup.Instance.Contains("DailyPickTeamChoicePredictPopup"));
        Transport.Instead.Enqueue(WalkTransport.Lost);
        Do("send them", () => Stage.Root.GetBelow<DailyPickTeamChoicePredictPopup>()!.Node.Find("btnPredict")!.Send("OnClick"));
        Back();
        Until("they are in, though the answer was lost", () => Shown("switchPredict")!.Get<KivSwitch>()!.Case == "PREDICTED");
        while (Popup.Instance.IsPopupActivating()) Back();
        Back();
        Until("the first page once more", () => IsShown(LAYER_TYPE.DAILY_PICK_MAIN));
        NextDay();
        Tap("btnDailyPickW");
        Until("game by game", () => Shown("btnConfirm") != null);
        Tap("btnConfirm");
        Until("the first page after several games", () => IsShown(LAYER_TYPE.DAILY_PICK_MAIN));
        Check("three games are counted", Book.Scores["W"].All == 4);
    }

    void FourPlayers()
    {
        Tap("btnDailyPickP");
        Do("game 4", () => Game(4).Node.Send("OnClick"));
        Tap("homeSlot");
        var club = Stage.Root.GetBelow<DailyPickTeamSelect>()!.Current!.teamCode;
        Tap("btnPredict");
        Until("a look at its players", () => IsShown(LAYER_TYPE.DAILY_PICK_P_RECORD_CHOICE));
        Back();
        Until("the club is still chosen", () => Stage.Root.GetBelow<DailyPickTeamSelect>() is { Current: { } chosen } && chosen.teamCode == club);
        ChooseFour();
        Back();
        Until("leaving asks first", () => Popup.Instance.IsPopupActivating());
        Tap("btnNo");
        Send();
        Tap("btnReset");
        Yes();
        Until("they are withdrawn", () => IsShown(LAYER_TYPE.DAILY_PICK_P_TEAM_CHOICE) && Book.Stars is null);
        Back();
        Until("the first page after the withdrawal", () => IsShown(LAYER_TYPE.DAILY_PICK_MAIN));
        Tap("btnDailyPickP");
        ChooseFour();
        Transport.Instead.Enqueue(WalkTransport.Lost);
        Send();
        Back();
        Until("they can be withdrawn, though the answer was lost", () => Shown("btnReset") != null);
        NextDay();
        Tap("btnDailyPickP");
        Transport.Instead.Enqueue(WalkTransport.Lost);
        Tap("btnResult");
        Back();
        Until("what they did, though the answer was lost", () => Popup.Instance.Contains("DailyPickPResultPopup") && Shown("btnOk") != null);
        Tap("btnOk");
        Until("the first page after the players", () => IsShown(LAYER_TYPE.DAILY_PICK_MAIN));
        Check("four players are counted", Book.Scores["P"].All == 4);
    }

    void Send()
    {
        Tap("btnSubmit");
        Yes();
        Until("the four are in", () => Book.Stars is not null);
    }

    void ChooseFour()
    {
        Until("whose players", () => IsShown(LAYER_TYPE.DAILY_PICK_P_TEAM_CHOICE));
        Tap("btnPredict");
        for (int slot = 0; slot < 4; slot++)
        {
            Until("the candidates", () => IsShown(LAYER_TYPE.DAILY_PICK_P_RECORD_CHOICE));
            if (slot == 0)
            {
                Tap("btnSpInfo");
                Back();
            }
            int who = slot;
            Do($"player {slot + 1}", () =>
            {
                Stage.Root.All<DailyPickPRecordPlayerSlot>(false).ElementAt(who).Node.Send("OnClick");
                Pass(.2f);
                Stage.Root.All<DailyPickPRecordSlot>(false).First().Node.Send("OnClick");
            });
            Tap("btnSelect");
            Yes();
            Until("he has his place", () => IsShown(LAYER_TYPE.DAILY_PICK_P_PLAYER_CHOICE));
            if (slot < 3) Do("the next place", () => Stage.Root.All<DailyPickPPlayerChoiceSlot>(false).ElementAt(who + 1).Node.Send("OnClick"));
        }
    }

    void Spend()
    {
        int points = Book.Points;
        Tap("btnDailyPickDPShop");
        Until("the shop", () => IsShown(LAYER_TYPE.DAILY_PICK_DP_SHOP));
        Do("more points for the test", () => Server.With(Club, c => c.Part<PickBook>().Points += 1000));
        Do("the first goods", () => Stage.Root.All<DailyPickShopItem>(false).First().Node.Find("btnItem")!.Send("OnClick"));
        Yes();
        Until("bought", () => Popup.Instance.Contains("commonRecvRewardPopup"));
        Tap("goConfirmBtn");
        Check("they cost points", Book.Points == points + 1000 - 350);
        Do("the shop shows it", () => Pass(1));
    }
}
