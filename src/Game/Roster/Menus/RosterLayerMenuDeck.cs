/*
 * Shows the deck of a line-up and what is still needed for its next grade. SetInfo passes the
 * roster to SetDeck, which has DeckManager count it, fills the labels, logos and lamps, and leaves
 * the hint to ShowNext. The subclasses keep this display and differ in what a click does.
 */
using Script;

namespace Game;

/// <summary>The deck of a line-up: its grade, what it gives now, and a lamp for each player who carries it.</summary>
public class RosterLayerMenuDeck : CommonRosterLayerMenu
{
    const string CASE_DUAL = "DUAL", CASE_DECK = "DECK", CASE_EMPTY = "EMPTY";

    /// <summary>
    /// Layouts may lack the optional nodes: the switch is then null and the lists stay empty, so
    /// their loops do nothing.
    /// </summary>
    [Node("switchDeck", Optional = true)] KivSwitch? _switch;
    [Node(Optional = true)] List<KivSpriteChanger> _listSpriteChangerRank = [], _listSpriteChangerDeckRank = [];
    [Node] List<Label> _listLabelStat = [], _listLabelName = [];
    [Node("logoChangerMain", Optional = true)] List<KivLogoChanger> m_mainLogos = [];
    [Node("logoChangerSub", Optional = true)] List<KivLogoChanger> m_subLogos = [];
    [Node("sprMainLamps", Optional = true)] List<Sprite> m_mainLamps = [];
    [Node("sprSubLamps", Optional = true)] List<Sprite> m_subLamps = [];
    [Node("goLowerGrades", Optional = true)] List<Node> m_lowerGrades = [];
    [Node("lbNext", Optional = true)] List<Label> m_next = [];

    public override void SetInfo(DataContext dataContext, Callback? callback)
    {
        base.SetInfo(dataContext, callback);
        SetDeck(Roster);
    }

    void SetDeck(TeamRoster roster)
    {
        // Without a counted deck the method ends here, and labels, logos and lamps keep what they
        // had.
        if (DeckManager.Instance.Count(roster) is not { } rules)
        {
            if (_switch != null) _switch.SetCase(CASE_EMPTY);
            return;
        }
        // what the players who play now carry, whatever grade was chosen
        var info = DeckManager.Instance.GetDeckInfoFromScriptDeck(rules);
        var deck = info.deck;
        // A dual deck with stats 5 and 3 gives "5 / +3"; with equal stats, or for a single deck,
        // one number is enough.
        var bonus = deck.isDual() && deck.mainStat != deck.subStat ? $"{deck.mainStat} / +{deck.subStat}" : $"{deck.mainStat}";
        int players = info.playerIds.Count;
        // Below DeckCond_S players the text names their count and puts a plus before the bonus, as
        // in "+5 / +3". From there on the bonus follows the text without one.
        var stat = players < DeckSvc.DeckCond_S ? Texts.Of("Roster_DeckSome", players, "+" + bonus) : Texts.Of("Roster_DeckAll") + (deck.isDual() ? "" : " ") + bonus;
        foreach (var label in _listLabelStat) label.Text = stat;
        foreach (var label in _listLabelName) label.Text = deck.name;
        foreach (var sprite in _listSpriteChangerRank.Concat(_listSpriteChangerDeckRank)) sprite.SetSprite(deck.getTeamDeckGrade());
        foreach (var logo in m_mainLogos) logo.SetInfo(info.MainBadge);
        foreach (var logo in m_subLogos) logo.SetInfo(info.SubBadge);
        // The cast matters: whole-number division would leave the lamps at 0 until the count
        // reached DeckCond_S.
        foreach (var lamps in m_mainLamps) lamps.Fill = info.mainPlayerCnt / (float)DeckSvc.DeckCond_S;
        foreach (var lamps in m_subLamps) lamps.Fill = info.subPlayerCnt / (float)DeckSvc.DeckCond_S;
        foreach (var grades in m_lowerGrades) grades.Active = deck.HasLowerGrades;
        foreach (var label in m_next) ShowNext(label, rules, info);
        if (_switch != null) _switch.SetCase(deck.isDual() ? CASE_DUAL : CASE_DECK);
    }

    static void ShowNext(Label label, Script.Deck rules, DeckInfo info)
    {
        // Main and sub players count together towards the next grade.
        int players = info.mainPlayerCnt + info.subPlayerCnt;
        if (players >= DeckSvc.DeckCond_S)
        {
            label.Id = "Roster_DeckFull";
            return;
        }
        if (rules.grade == DeckGrade.S)
        {
            label.Text = "";                        // a deck of one grade gives as much to fewer players
            return;
        }
        // Better grades have smaller values, so one less is the next grade up. S was handled
        // above, as nothing follows it.
        var next = rules.AtGrade(rules.grade - 1);
        label.Id = "Roster_DeckNextGrade";
        // If the next grade needs 20 players and 17 carry the deck, the label says 3.
        label.Fill(next.GetDeckReqCnt() - players, next.grade.ToString(), next.GetMainStat());
    }
}

/// <summary>The deck of a line-up that can't be changed here.</summary>
public sealed class RosterLayerMenuDeckNotClickable : RosterLayerMenuDeck;

/// <summary>Opens the choice of a deck.</summary>
public sealed class RosterLayerMenuDeckClickable : RosterLayerMenuDeck
{
    public override void OnClick()
    {
        // Hidden before the deck popup opens, so that this call can't close the new one.
        if (TutorialManager.IsRunning) Popup.Instance.Hide();
        DeckPopup.create(Category, Give, false);
    }
}

/// <summary>Says that decks don't count in this mode.</summary>
public sealed class RosterLayerMenuDeckClickableNotTeamDeck : RosterLayerMenuDeck
{
    public override void OnClick() => ToastPopupManager.Instance.create(Texts.Of(LOCALIZINGID.ArenaToastMessage_005));
}
