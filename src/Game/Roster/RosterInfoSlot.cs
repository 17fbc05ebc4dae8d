/*
 * Shows a line-up's deck name, rank and club badges, with its overall where the layout has room
 * for that. SetInfo decides between deck and empty, and ShowBadges picks the badges for one club
 * or two.
 */
namespace Game;

/// <summary>The deck that a line-up plays with, and its strength.</summary>
public sealed class RosterInfoSlot : Component
{
    [Node(Optional = true)] KivSwitch? _switchDeckType;
    /// <summary>Two for a deck of one club, then two for a deck of two.</summary>
    [Node] List<KivLogoChanger> _listTeamBadge = [];
    [Node] KivSwitch _switchUseDeck = null!;
    [Node(Optional = true)] KivSpriteChanger? _sprChangerDeckRank;
    [Node] Label _lbDeckName = null!;
    [Node(Optional = true)] KivSpriteChanger? spriteChangerTeamGrade;
    [Node(Optional = true)] Label? labelTeamOverall;

    public void SetInfo(DeckInfo? deckInfo)
    {
        // Missing info compares as false and so shows the empty case.
        bool hasDeck = deckInfo?.deck.exist() == true;
        _switchUseDeck.SetCase(hasDeck ? "Deck" : "Empty");
        if (hasDeck)
        {
            deckInfo!.deck.PrintDeck(_sprChangerDeckRank, _lbDeckName);
            ShowBadges(deckInfo);
        }
        // Info without a deck still goes on from here, since its overall is shown all the same.
        if (deckInfo is null) return;
        if (spriteChangerTeamGrade != null) spriteChangerTeamGrade.SetSprite(GameConstant.GetOverallGrade(deckInfo.overall));
        if (labelTeamOverall != null) labelTeamOverall.Text = KivUtils.ConvertComma(deckInfo.overall);
    }

    void ShowBadges(DeckInfo info)
    {
        bool isDual = info.deck.type == DeckType.DUAL_TEAM_ALLSTAR;
        string Badge(string? code) => info.GetBadgeCode(code ?? "", info.deck.year < GameConstant.ALLSTAR_COMMON_BADGE_LIMIT_YEAR).ToUpperInvariant();
        var main = Badge(info.deck.mainTeamCode);
        if (_switchDeckType != null) _switchDeckType.SetCase(isDual ? "dual" : info.IsAllstarDeck(main) ? "allStar" : "default");
        // In a dual deck indexes 0 to 2 get the main club and index 3 the second; otherwise they
        // all get the main one.
        for (int i = 0; i < _listTeamBadge.Count; i++) _listTeamBadge[i].SetInfo(isDual && i == 3 ? Badge(info.deck.subTeamCode) : main);
    }
}
