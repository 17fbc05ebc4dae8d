using Game;

namespace Script;

/// <summary>A league's all-stars of one season.</summary>
public sealed class DivisionAllStarDeck : Deck
{
    // that year's game was never played
    const int YearWithoutGame = 2020;

    public readonly Division division;

    public DivisionAllStarDeck(Division division, int year) => (this.division, this.year) = (division, year);

    string League => DeckSvc.NameOf(division.GetLeaugeCode());

    public override DeckType GetDeckType() => DeckType.DIVISION_ALLSTAR;
    public override int GetMainStat() => grade == DeckGrade.S ? 11 : 0;
    public string GetMainTeamCode() => division.GetLeaugeCode() + DeckSvc.AllStarGame;
    public override string GetName() => DeckSvc.Fill("CL_TeamDeckName_AllStar", GetDisplayYear(year), League) + (year == YearWithoutGame ? "" : "G");
    public override DeckCond GetDeckCond() => new(GetMainTeamCode(), DeckSvc.Fill("CL_TeamDeckDesc_AllStar", $"{year:d4}", League, GetDeckReqCnt()), GetTotal());

    protected override bool InnerProcess() => Complete(DivisionYearDeck.Least);
    protected override bool IsBasic(Player player) => player.IsAllStar && player.year == year && IsAce(player);
    protected override bool IsAce(Player player) => player.GetDivision() == division.GetLeaugeCode();
}
