/*
 * Fills a scrolling list with decks for the roster, shows the chosen one in the right panel and
 * sends a confirmed change to the server. SetInfo gathers, weighs, sorts and lists the decks, then
 * calls Select, which later row clicks reach through OnDeckClick. OnOkBtnClick closes, asks or
 * sends; OnChanged stores the roster that the server returns. All of them share m_roster and its
 * deck, so Weigh has to put the deck back before anything else reads it.
 */
namespace Game;

/// <summary>The choice of a deck: those that the line-up carries, best first, then those that it comes near to.</summary>
public sealed class DeckPopup : UIPopup
{
    /// <summary>
    /// Runs only after the server has answered a change; closing the popup or keeping the deck
    /// doesn't trigger it.
    /// </summary>
    public delegate void Callback(TeamRoster roster);

    [Node] Node m_goSlotList = null!, m_goDeckSlot = null!;
    [Node] ScrollView m_scrollViewSlot = null!;
    [Node] KivButton _btnOK = null!;
    [Node] Label _lbOK = null!, popupTitle = null!;
    [Node] DeckPopupRightPanel deckPopupRightPanel = null!;
    readonly List<DeckSlot> m_listDeckSlot = [];
    TeamRoster m_roster = null!;
    /// <summary>Without any deck.</summary>
    int m_overall;
    /// <summary>
    /// Stays null when the list has no rows, which makes OnOkBtnClick return at once.
    /// </summary>
    DeckInfo? m_currDeck;
    /// <summary>
    /// m_isSecondClick is set by the first Select, the one SetInfo makes itself, so hints start
    /// with the player's own choice.
    /// </summary>
    bool m_isSecondClick, isSent;
    Callback? _callback;

    /// <summary>Opens on the deck in use, or on the best one where that is worth a change.</summary>
    public static void create(PlayerCategory playerCategory, Callback? callback, bool isAccumulate, bool showsBest = false) =>
        Open<DeckPopup>("deckPopup", isAccumulate).SetInfo(playerCategory, callback, showsBest);

    /// <summary>For the session's roster.</summary>
    public void SetInfo(JsonNode? data) => SetInfo(PlayerCategory.PLAYER_CATEGORY_FIELDER, null);

    public void SetInfo(PlayerCategory playerCategory, Callback? callback, bool showsBest = false)
    {
        (m_roster, _callback) = (GameContext.Instance.GetRoster(), callback);
        if (showsBest) popupTitle.Id = "Deck_Better";           // nobody has asked for it
        var (available, lacking) = (new List<DeckInfo>(), new List<DeckInfo>());
        var used = m_roster.deck;
        DeckManager.Instance.getAvailableDecks(m_roster, used, available, lacking);
        DeckManager.Instance.SetDeckInfo(used);
        // Moving it to the upper list leaves isAvailable as it was, so the slot and the panel can
        // still tell that it falls short.
        available.AddRange(lacking.Where(i => i.deck == used));               // the one in use still counts for those who are left
        lacking.RemoveAll(available.Contains);
        // So it does when the line-up doesn't even come near to it any more.
        if (!available.Exists(i => i.deck == used) && DeckManager.Instance.Count(m_roster) is { } kept) available.AddRange(new[] { DeckManager.Instance.GetDeckInfoFromScriptDeck(kept) }.Where(i => i.deck == used));
        // Has to come before the sorting, since Compare looks at overall first. The lacking decks
        // aren't tried here.
        Weigh(available);
        available.Sort(Compare);
        lacking.Sort(Compare);
        foreach (var info in available) AddSlot(info, info.deck == used);
        // A row for playing without a deck, offered only when there is one to give up. It is
        // marked available so that OK accepts it.
        if (used.exist()) AddSlot(new() { isAvailable = true }, false);
        foreach (var info in lacking) AddSlot(info, false);
        m_goDeckSlot.Active = false;
        m_scrollViewSlot.ResetPosition();
        m_scrollViewSlot.Enabled = !TutorialManager.IsRunning;

        // With showsBest the deck in use is passed over and the first row is taken, which is the
        // best one after sorting.
        var mine = showsBest ? null : m_listDeckSlot.Find(s => s.DeckInfo.deck == used);
        var chosen = mine != null ? mine : m_listDeckSlot.FirstOrDefault();
        if (chosen == null)
        {
            deckPopupRightPanel.SetInfo(new(), m_roster, m_overall);
            _btnOK.SetEnable(false);
            return;
        }
        Select(chosen);
        ScrollViewController.ScrollToMiddle(m_scrollViewSlot, chosen.Node);
        // What is shown only because it comes first isn't marked.
        if (mine == null && !showsBest && (used.exist() || !chosen.DeckInfo.isAvailable)) chosen.SetSelected(false);
    }

    // Tries each deck on the roster, which keeps its own.
    void Weigh(IEnumerable<DeckInfo> decks)
    {
        var used = m_roster.deck;
        // The roster's worth with an empty deck, which the panel shows next to the worth with the
        // chosen one.
        m_overall = Try(new());
        foreach (var info in decks) info.overall = Try(info.deck);
        // Each try overwrites the roster's deck and its players' stats. Without this last one the
        // roster would keep the last deck tried, and IsInUse and GetOverall would answer for that
        // one.
        Try(used);

        int Try(Deck deck)
        {
            m_roster.deck = deck;
            m_roster.SetDeckStatToFirstPlayers();
            return m_roster.GetOverall();
        }
    }

    static int Compare(DeckInfo a, DeckInfo b)
    {
        // The operands are swapped to sort downwards: with 5100 for a and 5000 for b, 5000 is
        // compared to 5100, the result is negative and a comes first. Ties go on to the main
        // bonus, the sub bonus and the type.
        int order = (b.overall, b.deck.mainStat, b.deck.subStat, (int)b.deck.type).CompareTo((a.overall, a.deck.mainStat, a.deck.subStat, (int)a.deck.type));
        return order != 0 ? order : LanguageManager.Instance.Collation.Compare(a.deck.name, b.deck.name);
    }

    void AddSlot(DeckInfo info, bool isInUse)
    {
        var slot = Rows.Add<DeckSlot>(m_goDeckSlot, m_goSlotList);
        slot.SetInfo(this, info, isInUse);
        m_listDeckSlot.Add(slot);
    }

    public void OnDeckClick(DeckSlot slot)
    {
        // A marked row ignores further clicks, except in the lessons, where a repeated click has
        // to bring up the next hint. A row shown but left unmarked can still be clicked to mark
        // it.
        if (!slot.IsSelected || TutorialManager.IsRunning) Select(slot);
    }

    void Select(DeckSlot slot)
    {
        foreach (var other in m_listDeckSlot) other.SetSelected(other == slot);
        m_currDeck = slot.DeckInfo;
        deckPopupRightPanel.SetInfo(m_currDeck, m_roster, m_overall);
        // The deck in use may be confirmed even when it no longer qualifies, because that only
        // keeps it.
        _btnOK.SetEnable(m_currDeck.isAvailable || IsInUse(m_currDeck), TellWhyNot);
        _lbOK.Id = IsInUse(m_currDeck) ? "Deck_Keep" : m_currDeck.deck.exist() ? "Deck_Use" : "Deck_UseNone";
        if (m_isSecondClick) Guide(slot == m_listDeckSlot[0] ? "TutorialPopup018_teamdeck" : "TutorialPopup018_better", null);
        m_isSecondClick = true;
    }

    /// <summary>
    /// The check for an existing deck keeps the empty row from being taken for a deck to keep.
    /// </summary>
    bool IsInUse(DeckInfo info) => info.deck.exist() && info.deck == m_roster.deck;

    /// <summary>
    /// Too many monsters is given as the reason only for decks that aren't dual; otherwise it is
    /// too few players.
    /// </summary>
    void TellWhyNot() => ToastPopupManager.Instance.create(m_roster.HasTooManyMonsters && m_currDeck?.deck.isDual() != true ? Texts.Of("Deck_MonstersShort", GameConstant.maxRosterMonsterPlayer) : Texts.Of("Deck_TooFew"));

    protected override void PopupAnimationFinished() => Guide("TutorialPopup017_teamdeck", m_listDeckSlot.Select(s => s.Node).FirstOrDefault());

    static void Guide(string popup, Node? place)
    {
        if (TutorialManager.IsRunning) TutorialManager.Instance.SetTutorialPopup(popup, () => { }, true, false, place, true, 0, 0);
    }

    public override void onBackBtnClick()
    {
        if (!TutorialManager.IsRunning) base.onBackBtnClick();
    }

    // Who leaves without a deck during the lessons is shown the way back.
    public override void onCloseClick()
    {
        base.onCloseClick();
        if (!TutorialManager.IsRunning) return;
        TutorialManager.Instance.ClearPrevTutorialPopupData();
        TutorialManager.Instance.CheckTutorialStep();
    }

    void OnOkBtnClick()
    {
        if (isSent || m_currDeck is not { } chosen) return;
        // Keeping the same deck needs no request. The lessons go on to send it all the same, since
        // OnChanged moves them to their next step.
        if (chosen.deck == m_roster.deck && !TutorialManager.IsRunning)
        {
            Hide();
            return;
        }
        if (!chosen.isAvailable) return;
        var used = m_roster.deck;
        // A deck that wouldn't come back isn't left for a weaker one without a word.
        bool comesBack = !used.exist() || m_listDeckSlot.Exists(s => s.DeckInfo.isAvailable && s.DeckInfo.deck == used);
        // GetOverall is the worth with the present deck. If that deck can't be chosen again and
        // the roster stands at 5200, a deck worth 5100 asks first, while one worth 5300 is sent
        // straight away.
        if (comesBack || chosen.overall >= m_roster.GetOverall() || TutorialManager.IsRunning) Send(chosen);
        else CommonYesNoPopup.create(m_roster.HasTooManyMonsters && !used.isDual() ? Texts.Of("Deck_MonstersLeave", GameConstant.maxRosterMonsterPlayer) : Texts.Of("Deck_FewLeave"), () => Send(chosen), null, true, true);
    }

    void Send(DeckInfo chosen)
    {
        // Checked again here because the answer to the question may come after a request has
        // already started.
        if (isSent) return;
        KivNetAPI.Repeat(this, () =>
        {
            isSent = true;
            // The first callback clears isSent, so that OK works again.
            KivNetAPI.Watch(() => isSent = false, () => KivNetAPI.ChangeDeck(null, OnChanged, chosen.deck.year, chosen.deck.teamCode, chosen.deck.grade));
        });
    }

    void OnChanged(JsonNode data)
    {
        var roster = new TeamRoster(data);
        GameContext.Instance.SetRoster(roster, true);
        // The popup may be gone when the answer arrives; the roster is stored and the callback run
        // regardless.
        if (this != null) Hide();
        _callback?.Invoke(roster);
        if (TutorialManager.IsRunning) TutorialManager.Instance.ClearPrevTutorialPopupData();       // the coach's last hint
        TutorialManager.Instance.CheckTutorialStep();
    }

    void OnHelpClick() => HelpPopup.create("CL_HelpTeamDeckTap_001", true);
}
