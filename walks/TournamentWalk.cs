using Server;

namespace Walks;

/// <summary>Tournaments of every size, or with steps given of the usual one: entered, prepared in their news, played and watched, voted on, and paid.</summary>
public sealed class TournamentWalk : Walk
{
    static readonly int[] sizes = [4, 7, 10];   // rounds
    Tournament cup = new();

    protected override void Go()
    {
        Enter();
        Server.With(Club, c => (c.Purse.Ap, c.Purse.FreeCash, c.Purse.Ticket.Count) = (50_000, 100, 5));
        OpenEntrance();
        Tap("btnDate");
        Until("the calendar", () => Popup.Instance.Contains("tournamentCalendarPopup"));
        Back();
        Tap("btnChamp");
        Until("earlier champions", () => Popup.Instance.Contains("tournamentChampPopup"));
        Tap("btnChampTeam");
        Until("a champion's club", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO));
        Back();
        Until("the champions again", () => Popup.Instance.Contains("tournamentChampPopup"));
        Back();
        Tap("btnApply");
        Until("a bracket without the club", () => IsShown(LAYER_TYPE.TOURNAMENT_ROUND));
        Check("nothing to prepare there", Shown("btnFeed") == null && Shown("goBtnResult") == null);
        Tap("btnRight");
        Until("the final is open", () => IsShown(LAYER_TYPE.TOURNAMENT_FINAL));
        Tap("btnRight");
        Until("the other side", () => IsShown(LAYER_TYPE.TOURNAMENT_ROUND));
        Tap("listSlot01");
        Until("one of its clubs", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO_TOURNAMENT));
        Back();
        foreach (int rounds in Options.Steps == 0 ? sizes : sizes[..1]) Take(rounds);
    }

    void OpenEntrance()
    {
        GoHome("home");
        Do("what is new", () => StatusBar.Instance.GoToMain());
        Until("the main screen", () => Shown("btnBanner") != null);
        Tap("btnBanner");
        Tap("goTournament");
        Until("the entrance", () => IsShown(LAYER_TYPE.TOURNAMENT_APPLY));
    }

    // To a moment of the tournament, in seconds from its first round.
    void GoTo(long second) => Leave(TimeSpan.FromMilliseconds(cup.baseDate + second * 1000 - GameData.Instance.ServerTime));

    Tournament Now() => new(Ask(answer => KivNetAPI.GetTournamentApply(null, answer))["info"]!["tm"]);

    void LackTicket()
    {
        int tickets = Server.With(Club, c => (c.Purse.Ticket.Count, c.Purse.Ticket.Count = 0).Item1);
        Tap("btnApply");
        Tap("btnYes");
        Until("a refill is offered", () => Popup.Instance.GetTopMost() is var top && top != null && top.GetBelow<EnergyPopup>() != null);
        Back();
        Server.With(Club, c => c.Purse.Ticket.Count = tickets);
    }

    void Take(int rounds)
    {
        bool isFirst = rounds == sizes[0];
        // the next one that is open to everybody
        do Leave(TimeSpan.FromHours(1));
        while ((cup = Now()).GetStatus(GameData.Instance.ServerTime) != TmStatus.TM_STATUS_FIRST_APPLY || !cup.tmTypeCode.StartsWith("OPEN"));
        Server.With(Club, c => c.Part<Cup>().Rounds = rounds);
        OpenEntrance();
        cup = Now();
        Check($"{1 << rounds} clubs", cup.GetMaxTeamCnt() == 1 << rounds);
        if (isFirst) LackTicket();
        bool IsReminded() => Stage.Device.SettingsOf("notices").GetText("scheduled").Contains($"{PushManager.LOCAL_PUSH_TOURNAMENT_ID}");
        Check("a notice will tell that the entry closes", IsReminded());
        int ap = GameContext.getAp();
        Tap("btnApply");
        Tap("btnYes");
        Until("the club is in", () => Popup.Instance.IsPopupActivating() && GameContext.getAp() < ap);
        Tap("the only answer", () => Popup.Instance.GetTopMost()!.GetBelow<KivButton>()!.Node);
        Until("the empty bracket", () => IsShown(LAYER_TYPE.TOURNAMENT_ROUND));
        Check("who is in hears no more that the entry closes", !IsReminded());
        Prepare(isThorough: isFirst);

        GoTo(1);
        Until("the draw", () => Shown("listSlot01") != null && new TmRoundInfo(Current()["info"]).slots.Count > 0);
        int strength = Server.With(Club, c => c.Overall);
        var others = Server.With(Club, c => c.Part<Cup>().Slots[0].Where(s => s.Club != 0 && s.Club != Club).Select(s => s.Club).ToList());
        if (isFirst) Check("they are as strong as the club", Math.Abs(others.Average(o => Server.With(o, c => c.Overall)) - strength - 20) < 15);
        GoTo(cup.playingPeriod + 1);
        // In a cup of this size some clubs have nobody to beat at first.
        if (Server.With(Club, c => c.Part<Cup>() is var cup && cup.Slots[0][cup.PlaceOf(Club, 1) - 1 ^ 1].Club != 0))
        {
            Until("the first round is decided", () => Shown("goBtnResult") != null);
            Watch("goBtnResult");
        }

        if (isFirst)
        {
            Tap(Shown("btnRight") != null ? "btnRight" : "btnLeft");
            Until("the final has no clubs yet", () => IsShown(LAYER_TYPE.TOURNAMENT_FINAL));
        }
        GoTo((rounds - 2) * cup.roundPeriod + cup.playingPeriod + 1);
        bool hasSemiFinal = Server.With(Club, c => c.Part<Cup>().PlaceOf(Club, rounds - 1) > 0);
        if (isFirst && !hasSemiFinal) Until("both come to who waits there", () => IsShown(LAYER_TYPE.TOURNAMENT_FINAL) && Shown("btnAwayPoll") != null);
        OpenEntrance();
        Tap("btnApply");
        if (hasSemiFinal)
        {
            Until("the bracket keeps the semi-final's end", () => IsShown(LAYER_TYPE.TOURNAMENT_ROUND) && Shown("goBtnResult") != null);
            Tap("btnFeed");
            Until("the news want it watched", () => Shown("btnLink") != null);
            Watch("btnLink");
        }
        Until("two clubs are left", () => IsShown(LAYER_TYPE.TOURNAMENT_FINAL) && Shown("btnAwayPoll") != null);
        Tap("btnAwayPoll");
        Until("one vote for each club", () => !Shown("btnHomePoll")!.Get<KivButton>()!.IsEnable());
        GoTo((rounds - 1) * cup.roundPeriod + cup.playingPeriod + 1);
        Until("the final is over", () => Shown("goBtnReplay") != null);
        if (Server.With(Club, c => c.Part<Cup>().PlaceOf(Club, rounds) > 0))
        {
            Check("a finalist isn't told how it ended", Shown("goEnd") == null);
            Watch("goBtnReplay");
            Until("he has seen it", () => Shown("goEnd") != null);
        }
        if (isFirst)
        {
            Crash();
            Enter();
            OpenEntrance();
            Tap("btnApply");
            Until("the final's result", () => Shown("goBtnReplay") != null);
        }
        Watch("goBtnReplay");

        GoTo(rounds * cup.roundPeriod + 1);
        Until("the champion", () => IsShown(LAYER_TYPE.TOURNAMENT_RESULT));
        Tap("goBtnReward");
        Until("the reward", () => Shown("goConfirmBtn") != null);
        TakeRewards("all is taken", () => IsShown(LAYER_TYPE.TOURNAMENT_RESULT) && Shown("goBtnReward") == null);
        bool isPaid = Shown("btnExpect")!.Get<KivButton>()!.IsEnable();
        Check("a good guess pays", isPaid == Server.With(Club, c => c.Part<Cup>().Slots[rounds - 1][0].Won));
        if (!isPaid) return;
        Tap("btnExpect");
        TakeRewards("the vote's reward", () => IsShown(LAYER_TYPE.TOURNAMENT_RESULT) && Shown("btnExpect") is var button && button != null && !button.Get<KivButton>()!.IsEnable());
    }

    JsonNode Current() => Ask(answer => KivNetAPI.GetTournament(null, answer));

    void Prepare(bool isThorough)
    {
        Tap("btnFeed");
        Until("the tournament's news", () => IsShown(LAYER_TYPE.NEWS_TOURNAMENT));
        CloseOffers();
        if (isThorough)
        {
            Tap("btnSelect");
            Until("the starter is chosen", () => Shown("btnSelect") == null);
            int cash = GameContext.getCash();
            Tap("btn");
            Tap("yes", () => Popup.Instance.GetTopMost()!.All<KivButton>().Last().Node);
            Until("rousing words are paid", () => GameContext.getCash() < cash);
            Tap("btn");
            Until("the strategy", () => Popup.Instance.Contains("feed_tm_strategyPopup"));
            Tap("everybody swings for the fence", () => Button("radioOperationAll", "4"));
            Tap("btnApply");
            Until("it is saved", () => !Popup.Instance.Contains("feed_tm_strategyPopup"));
            Check("they know it", Server.With(Club, c => c.Part<Cup>().Strategy.Values.Count(s => s == "5,3,3,3,3,3,0") >= c.Lineup.Startings.Count));
            Back();
        }
        Back();
        Until("the bracket again", () => IsShown(LAYER_TYPE.TOURNAMENT_ROUND));
        if (!isThorough) return;
        Tap("btnRoster");
        Until("the tournament's line-up", () => IsShown(LAYER_TYPE.ROSTER_OTHER_TEAM_TOURNAMENT));
        Tap("tabPitcher");
        Check("one of the starters is next", Stage.Root.All<Label>(false).Count(l => l.Text == Texts.Of("Roster_NextStart")) == 1);
        Back();
        Until("the bracket once more", () => IsShown(LAYER_TYPE.TOURNAMENT_ROUND));
    }

    void Watch(string button)
    {
        Tap(button);
        WatchGame();
        Until("back in the tournament", () => KivUtils.GetCurrLayerType() is LAYER_TYPE.TOURNAMENT_ROUND or LAYER_TYPE.TOURNAMENT_FINAL);
    }
}
