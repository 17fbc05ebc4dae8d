namespace Game;

// Which lesson belongs to a step and a screen.
public sealed partial class TutorialManager
{
    const string ROSTER_TUTORIAL_PREV_OVERALL = "rosterTutorialPrevOverall";
    const int NewsLesson = 2, PackOpened = 8, DeckChosen = 14;

    bool hasSeenNews;

    /// <summary>After each change of screens: asks how far the player is, and shows what comes next.</summary>
    public void CheckTutorialStep()
    {
        if (IsTutorial) Ask(() => Teach(UILobby.Instance.GetCurrentLayer()));
    }

    void Ask(Action then) => KivNetAPI.GetCurrentTutorial(this, data =>
    {
        CurrentServerStep = JsonUtils.GetInt(data, "tutorialStep");
        if (IsTutorial) then();
    });

    void Teach(CommonLayer? screen)
    {
        // The league's screens, the game and the change of players speak for themselves.
        if (screen == null || current != null || screen is LiveTotalLayer or LiveLayer or LiveResultLayer or ResultLayer or GameLoadingLayer or KeyPlayerLayer or LeaguePlayerExpListLayer or LeagueMainCommonLayer or LeagueStartLayer or LeagueResultLayer) return;
        switch (screen)
        {
            case MainLayer main: Light("TutorialPopup001_main", WayOn(main)); break;
            case NewsLayer:
                if (CurrentServerStep == NewsLesson && !hasSeenNews) Say("TutorialPopup003_feed", () => Say("TutorialPopup004_feed"));
                hasSeenNews |= CurrentServerStep == NewsLesson;
                break;
            case ScoutMainLayer when CurrentServerStep < PackOpened:
                Say("TutorialPopup006_scoutmain", () => Say("TutorialPopup026_scoutmaincardinfo", () => Say("TutorialPopup027_scoutmaincardinfo", () => Light("TutorialPopup007_scoutmain", Shown(screen, "btnCardPack")))));
                break;
            case ScoutCardPackMainLayer when CurrentServerStep < PackOpened: Light("TutorialPopup008_scoutreportnormal", Of<ScoutCardPackSlot>(screen)); break;
            case ScoutCardPackPlayerListLayer when CurrentServerStep < PackOpened: Light("TutorialPopup009_scoutreportnormal", Shown(screen, "leftBuy")); break;
            case ScoutCardPackMainLayer or ScoutCardPackPlayerListLayer when CurrentServerStep == PackOpened: OnTutorial010Handler(); break;     // the answer with the cards got lost
            case LeaguePlayerChangeLayer:
                if (!Popup.Instance.IsPopupActivating()) Say("TutorialPopup012_playerchange");
                break;
            case DefaultRosterLayer when CurrentServerStep < DeckChosen:
                KivUserDefault.Instance.SetIntForKey(ROSTER_TUTORIAL_PREV_OVERALL, GameContext.Instance.GetRoster().GetOverall());
                Light("TutorialPopup016_teamdeck", Of<RosterLayerMenuDeckClickable>(screen));
                break;
            case DefaultRosterLayer when CurrentServerStep == DeckChosen: ShowDeck(); break;
            case FoundTeamSelectLayer or CorePlayerSelectLayer or RegisterLineupLayer: break;
            default: UILobby.Instance.ReturnToMain(); break;
        }
    }

    static Node? Shown(CommonLayer screen, string name) => screen.Node.Tree(false).FirstOrDefault(n => n.IsCalled(name));

    static Node? Of<T>(CommonLayer screen) where T : Component => screen.Node.All<T>(inactive: false).Select(c => c.Node).FirstOrDefault();

    void ShowDeck()
    {
        var roster = GameContext.Instance.GetRoster();
        Say("TutorialPopup019_teamdeck", OpenNews);
        if (current is TutorialPopup020 deck) deck.SetOverall(KivUserDefault.Instance.GetIntForKey(ROSTER_TUTORIAL_PREV_OVERALL), roster.GetOverall(), roster.deck.getTeamDeckGrade());
    }

    void OpenNews() => KivNetAPI.GetFeeds(null, UILobby.Instance.processGetFeed);

    /// <summary>The new players are there: they join the line-up.</summary>
    public void OnTutorial010Handler() => KivNetAPI.GetRoster(null, UILobby.Instance.processRoster);

    // ---- from the main screen

    Node WayOn(MainLayer main) => CurrentServerStep switch
    {
        >= 5 and < PackOpened => main.GetButtonScout(),
        PackOpened or 9 or 13 or 14 => main.GetButtonTeam(),
        _ => main.GetGoBtnLeague(),
    };

    /// <summary>The player has pressed what was lit on the main screen.</summary>
    public void GoOn() => Ask(() =>
    {
        ClearPrevTutorialPopupData();
        switch (CurrentServerStep)
        {
            case 1: Say("TutorialPopup002_main", OpenNews); break;
            case 3 or 11 or 16 or 17 or 18: KivNetAPI.GetCurrentLeague(null, UILobby.Instance.LeagueControllerProcessLeague, UILobby.Instance.leagueControllerProcessError, null); break;
            case 5: LayerChangeHelper.Create<ScoutMainLayerChangeHelper>().ChangeLayer(null); break;
            case 6 or 7: LayerChangeHelper.Create<ScoutCardPackMainLayerChangeHelper>().ChangeLayer(null); break;
            case PackOpened or 9: OnTutorial010Handler(); break;
            case 13 or 14: LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(null); break;
            default: OpenNews(); break;
        }
    });
}
