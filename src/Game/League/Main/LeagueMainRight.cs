namespace Game;

/// <summary>The next game: both clubs and their starting pitchers.</summary>
public sealed class LeagueMainRight : Component
{
    [Node] LeagueMainTeamInfoSlot awayTeamInfoSlot = null!, homeTeamInfoSlot = null!;
    [Node] LeagueMainCompare leagueMainCompare = null!;

    /// <summary>Before the first game nobody has a place.</summary>
    public void SetInfo(LeagueMainInfo info, bool hasPlaces)
    {
        awayTeamInfoSlot.SetInfo(info.awayTeam, hasPlaces ? info.awayRank : 0);
        homeTeamInfoSlot.SetInfo(info.homeTeam, hasPlaces ? info.homeRank : 0);
        leagueMainCompare.SetInfo(info);
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpLeagueTap_001", false);
}
