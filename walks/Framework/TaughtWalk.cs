namespace Walks;

/// <summary>Goes through the first lessons as a newcomer who knows nothing: only what is lit, or lies on top, is pressed.</summary>
public abstract class TaughtWalk : Walk
{
    const int Most = 250;                       // presses until somebody must know the game

    static readonly string[] goOn = ["goConfirmBtn", "btnConfirm", "btnAccept", "btnOk", "btnNo"];
    bool isPicked, hasLeftDecks;

    /// <summary>Makes the fingers fidgety: anywhere, the back key, and a server that stumbles.</summary>
    protected Random? Dice { get; set; }

    protected override bool IsTaught => true;

    protected void Meet(string team = "BAL") => Step("a guest enters", () =>
    {
        Game.AppContext.Instance.setUrlStorage(Server.Address);
        KivUtils.ResetUnitTutorial(false);
        GuestEntry.Enter(team).Forget();
        Pass(1);
        while (!TutorialManager.IsRunning || Popup.Instance.GetTopMost() == null) Pass(.1f);
    });

    /// <summary>Until the coach is done, or has come to a step.</summary>
    protected void Learn(int until = int.MaxValue)
    {
        int presses = 0;
        while (TutorialManager.IsRunning && TutorialManager.Instance.CurrentServerStep < until)
        {
            if (++presses > Most) throw new WalkFailedException($"the lesson after step {TutorialManager.Instance.CurrentServerStep}", $"doesn't end, on {UILobby.Instance.GetCurrentLayer()?.Node.Name}, {Popup.Instance.GetTopMost()?.Name} on top");
            if (Dice is not null) Fidget();
            Next();
            if (!Stage.Device.HasQuit) continue;
            // After a third answer in a row was lost, the game asked to be started anew.
            Crash();
            Meet();
        }
        if (!TutorialManager.IsRunning) Check("the coach has left", Stage.Root.GetBelow<GMTutorialPopup>() == null);
    }

    // What a newcomer would do who only follows the light.
    void Next()
    {
        Pass(.4f);
        var popup = Popup.Instance.GetTopMost();
        if (popup != null && popup.Get<GMTutorialPopup>() != null && Below(popup, "btnOk") == null && Below(popup, "texEmpty") == null) popup = Stage.Root.GetBelow<DeckPopup>() is var deck && deck != null ? deck.Node : null;        // he only gives a hint
        if (Indicator.Instance.isVisible()) return;
        if (popup != null && popup.Get<GMTutorialPopup>() != null && Below(popup, "btnOk") == null && Below(popup, "texEmpty") is { } light) Press($"{popup.Name}: press the light", light);
        else if (popup != null && popup.GetBelow<DeckPopup>() != null)
        {
            if (!hasLeftDecks)
            {
                hasLeftDecks = true;
                Tap("btnCancel");                   // the coach shows the way back
            }
            else if (Below(popup, "btnOK")!.Get<KivButton>()!.IsEnable()) Tap("btnOK"); else Back();
        }
        else if (popup != null)
        {
            if ((goOn.Select(name => Below(popup, name)).FirstOrDefault(b => b is not null) ?? popup.All<KivButton>(false).LastOrDefault()?.Node) is { } button) Press($"{popup.Name}: {button.Name}", button);
            else Pass(1);
        }
        else if (IsShown(LAYER_TYPE.NEWS))
        {
            Stage.Root.GetBelow<NewsLayer>()!.FeedScrollView.ResetPosition();           // fidgety fingers may have scrolled it
            Tap("btnSchedule");                     // the coach shows the way on
            Tap(Shown("btnStart") != null ? "btnStart" : "btnLink", () => Pointed());
        }
        else if (IsShown(LAYER_TYPE.LIVE_TOTAL) && Shown("btnSkip") != null) Watch();
        else if (IsShown(LAYER_TYPE.RESULT)) Tap("btnOk");
        else if (IsShown(LAYER_TYPE.LEAGUE_PLAYER_EXP_LIST)) Tap("btnGoOn");
        else if (UILobby.Instance.GetCurrentLayer() is LeaguePlayerChangeLayer) Change();
        else Pass(1);
    }

    void Watch()
    {
        Pass(5);
        Check("nobody talks into the game", Popup.Instance.GetTopMost() == null);
        Tap("btnSkip");
    }

    Node? Pointed() => Stage.Root.All<CommonFeed>(false).Select(f => f.Node.Find("btnStart") ?? f.Node.Find("btnLink")).FirstOrDefault(b => b is not null);

    // The best of those who don't play takes the place of the weakest he can stand in for.
    void Change()
    {
        if (Stage.Root.All<PlayerChangeButtons>(false).Any(b => b.IsChangeable()))
        {
            Tap("btnChange");
            return;
        }
        var roster = GameContext.Instance.GetRoster();
        var cards = Stage.Root.All<PlayerChangeSlot>(false).Where(s => s.GetTeamPlayer() is not null).ToLookup(s => roster.IsFirstPlayer(s.GetTeamPlayer()!.playerId));
        var best = cards[false].MaxBy(Worth);
        bool CanGive(PlayerChangeSlot slot) => best is not null && (roster.IsSubstitutablePitcher(Id(slot), Id(best), false) || roster.CheckRosterPosition(Id(slot), Id(best)));
        var card = isPicked ? best : cards[true].Where(CanGive).MinBy(Worth);
        isPicked = !isPicked;
        if (card is null) Tap(Shown("btnChangePosition") is null ? "btnCancel" : "btnChangePosition");
        else Press(isPicked ? "the weakest" : "the new one", card.Node);
    }

    static int Id(PlayerChangeSlot slot) => slot.GetTeamPlayer()!.playerId;
    static int Worth(PlayerChangeSlot slot) => slot.GetTeamPlayer()!.GetOverall(StatType.STAT_TYPE_NORMAL);

    static Node? Below(Node popup, string name) => popup.Tree(false).LastOrDefault(n => n.IsCalled(name) && n.LocalScale != Vector3.Zero);

    void Press(string what, Node node) => Do(what, () => Touch(node));

    // Anywhere, and the back key; now and then a request or its answer gets lost.
    void Fidget()
    {
        for (int i = 0; i < 3; i++)
        {
            Stage.Touch.Tap(Dice!.Next((int)Stage.Width), Dice.Next((int)Engine.Stage.Height));
            Pass(.1f);
        }
        if (Dice!.Next(3) == 0) Stage.Keyboard.Press(Key.Escape);
        if (Transport.Instead.Count == 0 && Dice.Next(12) == 0) Transport.Instead.Enqueue(Dice.Next(2) == 0 ? null : WalkTransport.Lost);
        Pass(.2f);
    }
}
