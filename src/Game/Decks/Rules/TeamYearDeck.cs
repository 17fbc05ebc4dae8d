using Game;

namespace Script;

/// <summary>Players of one club and season.</summary>
public sealed class TeamYearDeck : Deck
{
    public readonly TeamInfo teamInfo;

    /// <summary>Two digits also name a season.</summary>
    public TeamYearDeck(TeamInfo teamInfo, int year)
    {
        this.teamInfo = teamInfo;
        mainTeamCode = teamInfo.mainTeamCode;
        this.year = year switch { >= 0 and < 30 => 2000 + year, >= 30 and < 100 => 1900 + year, _ => year };
    }

    public override DeckType GetDeckType() => DeckType.TEAM_YEAR;
    public override int GetMainStat() => grade switch { DeckGrade.S => 15, DeckGrade.A => 9, DeckGrade.B => 6, _ => 3 };
    public override string GetName() => DeckSvc.Fill("CL_TeamDeckName_TeamYear", GetDisplayYear(year), teamInfo.name);
    public override DeckCond GetDeckCond() => new(teamInfo.mainTeamCode, DeckSvc.Fill("CL_TeamDeckDesc_TeamYear", $"{year:d4}", teamInfo.name, GetDeckReqCnt()), GetTotal());

    protected override bool IsBasic(Player player) => player.year == year && IsAce(player);
    protected override bool IsAce(Player player) => teamInfo.familyTeamCodes.Contains(player.teamCode);
}
