using Game;

namespace Script;

/// <summary>Players of one season, of any club.</summary>
public sealed class YearDeck : Deck
{
    public YearDeck(int year) => this.year = year;

    public override DeckType GetDeckType() => DeckType.YEAR;
    public override int GetMainStat() => grade switch { DeckGrade.S => 8, DeckGrade.A => 5, DeckGrade.B => 3, _ => 1 };
    public override string GetName() => DeckSvc.Fill("CL_TeamDeckName_Year", GetDisplayYear(year));
    public override DeckCond GetDeckCond() => new(DeckSvc.LeagueCode, DeckSvc.Fill("CL_TeamDeckDesc_Common", Texts.Of("CL_SeasonPlayerAlbum_searchPopup_001", year), GetDeckReqCnt()), GetTotal());

    protected override bool IsBasic(Player player) => player.year == year;
    protected override bool IsAce(Player player) => true;
}
