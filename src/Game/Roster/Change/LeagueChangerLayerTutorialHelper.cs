namespace Game;

/// <summary>Teaches changing players: step by step in the guided tutorial, and by tips on the first visit.</summary>
public sealed class LeagueChangerLayerTutorialHelper : Component
{
    const string FielderSeen = "unitTutorialPlayerChangeFielder", PitcherSeen = "unitTutorialPlayerChangePitcher";
    const float ReadingTime = 5;

    [Node] Node _goEmpty01 = null!, _goEmpty02 = null!, _goEmpty03 = null!;
    [Node] List<Node> _listGoBtnExplainPos = [];
    Action? _callback015Step;
    string shown = "";
    Node? waiting;

    public static bool IsTutorial => TutorialManager.IsRunning;

    public void SetTutorial015Callback(Action callback) => _callback015Step = callback;

    // ---- the guided steps: to pick, to hold, to pick another, to change

    /// <summary>What the screen shows, then what to do: nothing waits for a press, so that the player can begin at once.</summary>
    public void PlayTutorial012Step()
    {
        Guide("TutorialPopup011_playerchange", () => { });
        Begin(async () =>
        {
            await Seconds(ReadingTime);
            // Help or a card that the player has opened meanwhile isn't covered.
            await Until(() => Popup.Instance.GetTopMost() is var top && top != null && top.Name == shown);
            if (shown == "TutorialPopup011_playerchange") Guide("TutorialPopup012_playerchange", () => { });
        });
    }

    public void PlayTutorial014Step(bool isWorse) => Guide(isWorse ? "TutorialPopup014_weaker" : "TutorialPopup014_playerchange", () => { });
    public void PlayTutorial015Step() => Guide("TutorialPopup015_playerchange", () => _callback015Step?.Invoke());

    public void PlayTutorial013Step()
    {
        if (shown != "TutorialPopup013_playerchange") Guide("TutorialPopup013_playerchange", () => { });
    }

    /// <summary>Nobody is picked any more, or the change was none to praise.</summary>
    public void StartOver()
    {
        if (shown is "TutorialPopup013_playerchange" or "TutorialPopup014_playerchange" or "TutorialPopup014_weaker") Guide("TutorialPopup012_playerchange", () => { });
    }

    /// <summary>The comparison has its button where the coach stands: he waits until it is closed.</summary>
    public void StepAside(bool isAside)
    {
        if (isAside && IsTutorial) waiting = Popup.Instance.GetTopMost();
        if (waiting != null) foreach (var part in waiting.Children) part.Active = !isAside;
    }

    void Guide(string popup, Action then)
    {
        if (!IsTutorial) return;
        shown = popup;
        TutorialManager.Instance.SetTutorialPopup(popup, then, false, false, null, false, 0, 0);
    }

    // ---- tips

    public void PlayUnitTutorial(PlayerCategory playerCategory)
    {
        bool isPitcher = playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
        var key = isPitcher ? PitcherSeen : FielderSeen;
        if (IsTutorial || KivUserDefault.Instance.GetBoolForKey(key)) return;
        if (isPitcher) UnitTutorialPopup.create("UnitTutorialPopup002_playerChanger", _goEmpty01, null, [], End, true);
        else UnitTutorialPopup.create("UnitTutorialPopup001_playerChanger", _goEmpty01, null, [], () =>
            UnitTutorialPopup.create("UnitTutorialPopup003_playerChanger", _goEmpty02, _goEmpty03, _listGoBtnExplainPos, End, false), true);

        void End()
        {
            Popup.Instance.Hide();
            KivUserDefault.Instance.SetBoolForKey(key, true);
        }
    }
}
