namespace Game;

/// <summary>The deck that a team plays with, and its strength.</summary>
public sealed class RosterInfoSlot : Component
{
    const string USE_DECK_CASE_EMPTY = "Empty", USE_DECK_CASE_DECK = "Deck";

    [Node] KivSwitch _switchDeckType = null!, _switchUseDeck = null!;
    [Node] List<KivLogoChanger> _listTeamBadge = [];
    [Node] KivSpriteChanger _sprChangerDeckRank = null!;
    [Node] Label _lbDeckName = null!;
    [Node(Optional = true)] KivSpriteChanger? spriteChangerTeamGrade;
    [Node(Optional = true)] Label? labelTeamOverall;

    public void SetInfo(DeckInfo? info)
    {
        bool hasDeck = info is not null && info.deck.exist();
        _switchUseDeck.SetCase(hasDeck ? USE_DECK_CASE_DECK : USE_DECK_CASE_EMPTY);
        if (info is null) return;
        if (hasDeck)
        {
            info.deck.PrintDeck(_sprChangerDeckRank, _lbDeckName);
            ShowBadges(info);
        }
        if (spriteChangerTeamGrade != null) spriteChangerTeamGrade.SetSprite(GameConstant.GetOverallGrade(info.overall));
        if (labelTeamOverall != null) labelTeamOverall.Text = KivUtils.ConvertComma(info.overall);
    }

    void ShowBadges(DeckInfo info)
    {
        var deck = info.deck;
        if (deck.type == DeckType.DUAL_TEAM_ALLSTAR)
        {
            _switchDeckType.SetCase("dual");
            _listTeamBadge[2].SetInfo(deck.mainTeamCode?.ToUpperInvariant());
            _listTeamBadge[3].SetInfo(deck.subTeamCode?.ToUpperInvariant());
            return;
        }
        var code = info.GetBadgeCode(deck.mainTeamCode ?? "", deck.year < GameConstant.ALLSTAR_COMMON_BADGE_LIMIT_YEAR).ToUpperInvariant();
        _switchDeckType.SetCase(info.IsAllstarDeck(code) ? "allStar" : "default");
        foreach (var badge in _listTeamBadge.Take(2)) badge.SetInfo(code);
    }
}
