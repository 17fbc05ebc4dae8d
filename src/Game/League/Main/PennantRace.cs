namespace Game;

/// <summary>The standings of the main screen, in which the clubs change places after a round.</summary>
public sealed class PennantRace : MovingStandings
{
    public void SetLeagueRankingInfo(LeagueTeamList teamList, List<LeagueMainListslot> slots, bool isPostVisible) => Show(teamList, slots, isPostVisible);
}
