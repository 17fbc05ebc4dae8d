/*
 * Counts a league's cards from one century and grades them all or nothing; the inherited Process
 * sorts the players with IsBasic and IsAce, then calls InnerProcess.
 */
using Game;

namespace Script;

/// <summary>A league's players of one century.</summary>
public sealed class CenturyDivisionDeck : Deck
{
    /// <summary>
    /// Added to the century where the deck is stored by year, so century 20 becomes 20020; Make
    /// subtracts it again.
    /// </summary>
    internal const int YearOffset = 20000;

    public CenturyDivisionDeck(string league, int century) => (mainTeamCode, year) = (league, century);

    public override DeckType GetDeckType() => DeckType.CENTURY_DIVISION;
    public override int GetMainStat() => 11;
    public override int GetYear() => year + YearOffset;
    public override string GetName() => DeckSvc.Fill("CL_TeamDeckName_CenturyDivision", year, DeckSvc.NameOf(mainTeamCode!));
    public override DeckCond GetDeckCond() => new(mainTeamCode!, DeckSvc.Fill("CL_TeamDeckDesc_CenturyDivision", year, DeckSvc.NameOf(mainTeamCode!), GetDeckReqCnt()), GetTotal());

    /// <summary>
    /// A century ends with its hundredth year: 2000 gives 1999 / 100 + 1 = 20, and 2001 gives 21.
    /// </summary>
    public static int CenturyOf(int year) => (year - 1) / 100 + 1;

    /// <summary>
    /// With fewer players than grade S needs, the deck isn't listed even as a near miss.
    /// </summary>
    protected override bool InnerProcess() => Complete(DeckSvc.DeckCond_S);
    protected override bool IsBasic(Player player) => CenturyOf(player.year) == year && IsAce(player);
    /// <summary>
    /// Aces and franchise players count from any year; only the league matters.
    /// </summary>
    protected override bool IsAce(Player player) => player.GetDivision() == mainTeamCode;
}
