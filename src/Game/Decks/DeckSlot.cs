/*
 * Draws one row of the popup's list and passes clicks back to the popup. SetInfo has to run first,
 * as it stores the popup that OnClickSlot calls. The popup then decides on the selection and marks
 * the rows through SetSelected.
 */
using Script;

namespace Game;

/// <summary>A deck in the list: its grade, what it gives, and a lamp for each player who carries it.</summary>
public sealed class DeckSlot : Component
{
    [Node] List<Label> m_listLbDeckName = [], _listLbBonus = [], _listLbPlayers = [];
    [Node] List<Sprite> _listSprLamps = [];
    [Node] KivSpriteChanger m_sprChangerBg = null!, m_sprChangerDeckRank = null!, m_sprChangerDeckRankEff = null!;
    [Node] Node m_goDeckRank = null!, m_goSelect = null!, _goInUse = null!;
    [Node] KivSwitch m_switchType = null!;
    DeckPopup deckPopup = null!;

    public DeckInfo DeckInfo { get; private set; } = new();
    /// <summary>
    /// Read from the marker node itself, so there is no second flag to keep in step.
    /// </summary>
    public bool IsSelected => m_goSelect.Active;

    public void SetInfo(DeckPopup popup, DeckInfo info, bool isInUse)
    {
        (deckPopup, DeckInfo) = (popup, info);
        var deck = info.deck;
        _goInUse.Active = isInUse;
        m_goDeckRank.Active = deck.exist();
        // The deck in use keeps the normal look even when it falls short.
        m_switchType.SetCase(!deck.exist() ? "empty" : info.isAvailable || isInUse ? "normal" : "lack");
        if (!deck.exist()) return;
        // Capped at the top grade's need, so that neither the text nor the lamps go past full.
        int players = Math.Min(info.MainPlaces + info.subPlayerCnt, DeckSvc.DeckCond_S);
        foreach (var label in m_listLbDeckName) label.Text = deck.name;
        // A dual deck with bonuses 5 and 3 reads "+5 / +3", but with 5 and 5 just "+5".
        foreach (var label in _listLbBonus) label.Text = deck.isDual() && deck.mainStat != deck.subStat ? $"+{deck.mainStat} / +{deck.subStat}" : $"+{deck.mainStat}";
        foreach (var label in _listLbPlayers) label.Text = $"{players} / {DeckSvc.DeckCond_S}";
        foreach (var lamps in _listSprLamps) lamps.Fill = players / (float)DeckSvc.DeckCond_S;
        m_sprChangerBg.SetSprite(!info.isAvailable && !isInUse ? "_lack" : deck.isDual() ? "_dual" : "");
        m_sprChangerDeckRank.SetSprite(deck.getTeamDeckGrade());
        m_sprChangerDeckRankEff.SetSprite(deck.getTeamDeckGrade());
    }

    public void SetSelected(bool isSelected) => m_goSelect.Active = isSelected;

    void OnClickSlot() => deckPopup.OnDeckClick(this);
}
