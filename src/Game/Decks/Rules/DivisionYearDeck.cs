using Game;

namespace Script;

/// <summary>Players of a division's clubs and one season.</summary>
public sealed class DivisionYearDeck : Deck
{
    internal const int Least = 15;

    public readonly Division division;

    public DivisionYearDeck(Division division, int year) => (this.division, this.year) = (division, year);

    public override DeckType GetDeckType() => DeckType.DIVISION_YEAR;
    public override int GetMainStat() => grade == DeckGrade.S ? 12 : 0;
    public string GetMainTeamCode() => division.code.ToUpperInvariant();
    public override string GetName() => DeckSvc.Fill("CL_TeamDeckName_TeamYear", GetDisplayYear(year), DeckSvc.NameOf(division.code, division.name));
    public override DeckCond GetDeckCond() => new(GetMainTeamCode(), DeckSvc.Fill("CL_TeamDeckDesc_TeamYear", $"{year:d4}", DeckSvc.NameOf(division.code, division.name), GetDeckReqCnt()), GetTotal());

    protected override bool InnerProcess() => Complete(Least);
    protected override bool IsBasic(Player player) => player.year == year && IsAce(player);
    protected override bool IsAce(Player player) => DeckSvc.FindTeam(player.teamCode)?.division == division;
}
