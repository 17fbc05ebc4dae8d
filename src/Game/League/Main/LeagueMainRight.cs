namespace Game;

/// <summary>The next game: both clubs and their starting pitchers.</summary>
public sealed class LeagueMainRight : Component
{
    [Node] LeagueMainTeamInfoSlot awayTeamInfoSlot = null!, homeTeamInfoSlot = null!;
    [Node] LeagueMainCompare leagueMainCompare = null!;

    public void SetInfo(LeagueMainInfo info)
    {
        awayTeamInfoSlot.SetInfo(info.awayTeam, info.awayRank);
        homeTeamInfoSlot.SetInfo(info.homeTeam, info.homeRank);
        leagueMainCompare.SetInfo(info);
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpLeagueTap_001", false);
}
