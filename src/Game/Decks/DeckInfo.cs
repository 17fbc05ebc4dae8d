using Script;

namespace Game;

/// <summary>A deck in the list to choose from: what it is worth to the club, what it asks for and how many players count.</summary>
public sealed class DeckInfo
{
    public Deck deck = new();
    /// <summary>The club's overall with this deck.</summary>
    public int overall;
    public bool isAvailable;
    public string mainTeamCode = "", mainDescr = "";
    public int mainPlayerCnt;
    public string subTeamCode = "", subDescr = "";
    public int subPlayerCnt;
    /// <summary>How many places the main part can fill: of two clubs or seasons, the second keeps some for itself.</summary>
    public int MainPlaces => Math.Min(mainPlayerCnt, DeckSvc.DeckCond_S - LeastOfSub);
    /// <summary>How many more the main part of a deck of two needs.</summary>
    public int MainMissing => DeckSvc.DeckCond_S - MainPlaces - Math.Max(subPlayerCnt, LeastOfSub);
    int LeastOfSub => deck.type switch { DeckType.DUAL_TEAM_YEAR => DualTeamYearDeck.LeastOfSub, DeckType.DUAL_TEAM_ALLSTAR => DualTeamDeck.LeastOfSub, _ => 0 };
    /// <summary>Who carries it.</summary>
    public HashSet<int> playerIds = [];

    /// <summary>The crests that stand for it. Where only seasons differ, both are the same.</summary>
    public string MainBadge => CrestOf(mainTeamCode);
    public string SubBadge => CrestOf(subTeamCode == "" ? mainTeamCode : subTeamCode);

    public bool IsAllstarDeck(string code) => code.Contains(DeckSvc.AllStarGame);

    /// <summary>The crest for a code. Early all-star games may share one.</summary>
    public string GetBadgeCode(string code, bool useCommonLogo) => IsAllstarDeck(code) ? DeckSvc.AllStarGame + KivUtils.GetAllstarYear(deck.year, useCommonLogo) : code;

    string CrestOf(string code) => GetBadgeCode(code, true).Split('_')[0].ToUpperInvariant();

    internal void SetCond(DeckCond cond) =>
        (mainTeamCode, mainDescr, mainPlayerCnt, subTeamCode, subDescr, subPlayerCnt) = (cond.mainTeamCode, cond.mainDescr, cond.mainPlayerCnt, cond.subTeamCode, cond.subDescr, cond.subPlayerCnt);

    public override string ToString() => $"{deck}/ overall : {overall}/ isAvailable : {isAvailable}/ {mainTeamCode} {mainDescr} {mainPlayerCnt}/ {subTeamCode} {subDescr} {subPlayerCnt}";
}
