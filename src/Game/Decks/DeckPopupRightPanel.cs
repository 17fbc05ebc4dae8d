/*
 * Explains one deck at a time for the popup, which calls SetInfo on each selection. SetInfo picks
 * the empty, normal or dual layout, fills its conditions through DeckDescrSlot, then sets the
 * lamps, the verdict and the worth with and without the deck. ShowFaces finally rebuilds the row
 * of players from the roster. The deck's figures come ready from DeckInfo; nothing is counted
 * here.
 */
using Script;

namespace Game;

/// <summary>Why the chosen deck counts or doesn't: what it asks for, who carries it, and what it is worth.</summary>
public sealed class DeckPopupRightPanel : Component
{
    [Node] KivSwitch m_switchType = null!;
    [Node] List<Label> m_listLbOverall = [], m_listLbDeckOverall = [];
    [Node] DeckDescrSlot m_deckDescrSlot_normal = null!, m_deckDescrSlot_dualMain = null!, m_deckDescrSlot_dualSub = null!;
    [Node] Sprite _sprLamps = null!, _sprMainLamps = null!, _sprSubLamps = null!;
    [Node] Node _goLowerGrades = null!;
    [Node] List<Label> _lbCounts = [];
    [Node] List<Node> _goDeckFace = [];
    /// <summary>
    /// The copies made by the last ShowFaces, kept so that the next call can remove them.
    /// </summary>
    readonly List<Node> faces = [];

    public void SetInfo(DeckInfo info, TeamRoster roster, int overall)
    {
        var deck = info.deck;
        m_switchType.SetCase(!deck.exist() ? "empty" : deck.isDual() ? "dual" : "normal");
        // Without a deck only the layout changes; the labels and faces keep their former contents.
        if (!deck.exist()) return;
        // A deck in use that falls short has still been tried by the popup, so its worth above
        // zero lets the numbers show instead of a dash.
        bool isWeighed = info.isAvailable || info.overall > 0;
        if (deck.isDual())
        {
            m_deckDescrSlot_dualMain.SetInfo(info.MainBadge, info.mainDescr, deck.mainStat, info.mainPlayerCnt, isWeighed, info.MainMissing);
            m_deckDescrSlot_dualSub.SetInfo(info.SubBadge, info.subDescr, deck.subStat, info.subPlayerCnt, isWeighed);
            _sprMainLamps.Fill = info.MainPlaces / (float)DeckSvc.DeckCond_S;
            // The second strip gets only what the first leaves: with the main part at 0.6 and the
            // sub part at 0.5, it stops at 0.4.
            _sprSubLamps.Fill = Math.Min(info.subPlayerCnt / (float)DeckSvc.DeckCond_S, 1 - _sprMainLamps.Fill);
        }
        else
        {
            m_deckDescrSlot_normal.SetInfo(info.MainBadge, info.mainDescr, deck.mainStat, info.mainPlayerCnt, isWeighed);
            _sprLamps.Fill = info.mainPlayerCnt / (float)DeckSvc.DeckCond_S;
            _goLowerGrades.Active = deck.HasLowerGrades;
        }
        foreach (var label in _lbCounts)
        {
            // A surplus of monsters is named before a shortage of players, and never for dual
            // decks, which have no such limit.
            label.Id = (info.isAvailable, roster.HasTooManyMonsters && !deck.isDual(), deck == roster.deck) switch
            {
                (false, true, true) => "Deck_MonstersKeep",
                (false, true, false) => "Deck_Monsters",
                (false, false, true) => "Deck_FewKeep",
                _ => "Deck_Counts"
            };
            label.Fill(GameConstant.maxRosterMonsterPlayer);
        }
        foreach (var label in m_listLbOverall) label.Text = isWeighed ? KivUtils.ConvertComma(overall) : "-";
        foreach (var label in m_listLbDeckOverall) label.Text = isWeighed ? KivUtils.ConvertComma(info.overall) : "-";
        // The second template belongs to the dual layout, the first to the normal one, so the
        // order in the list matters.
        ShowFaces(info, roster, _goDeckFace[deck.isDual() ? 1 : 0]);
    }

    // Those who count come first.
    void ShowFaces(DeckInfo info, TeamRoster roster, Node template)
    {
        foreach (var face in faces) face.DestroyNow();
        faces.Clear();
        // False sorts before true, and equal keys keep the roster's order: if players 1 and 3 of
        // 1, 2, 3 count, the faces run 1, 3, 2.
        foreach (var player in roster.GetFirstPlayers().OrderBy(p => !info.playerIds.Contains(p.playerId)))
        {
            var face = Rows.Add(template);
            face.GetBelow<PersonPhoto>()!.SetInfo(player.imgPath);
            face.GetBelow<KivSwitch>()!.SetCase(info.playerIds.Contains(player.playerId) ? "yes" : "no");
            faces.Add(face);
        }
    }
}

/// <summary>A condition of a deck: whose players it wants, how many there are, and what each of them gets.</summary>
public sealed class DeckDescrSlot : Component
{
    [Node] KivSwitch _switchTeamBadge = null!;
    [Node] List<KivLogoChanger> _listTeamBadge = [];
    [Node] Label m_lbDescr = null!;

    /// <summary>
    /// The number shown depends on the wording: with 4 players and 2 missing, a condition that
    /// doesn't count shows 2, while one that counts shows 4. Callers that leave out missing get the
    /// player count either way.
    /// </summary>
    public void SetInfo(string badgeCode, string descr, int stat, int playerCnt, bool counts, int missing = 0)
    {
        _switchTeamBadge.SetCase(badgeCode.Contains(DeckSvc.AllStarGame) ? "TRUE" : "FALSE");
        foreach (var badge in _listTeamBadge) badge.SetInfo(badgeCode);
        (m_lbDescr.Id, int players) = counts ? ("Deck_Descr", playerCnt) : missing > 0 ? ("Deck_DescrMissing", missing) : ("Deck_DescrShort", playerCnt);
        m_lbDescr.Fill(descr, stat, players);
    }
}
