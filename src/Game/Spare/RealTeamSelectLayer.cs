namespace Game;

/// <summary>Takes the clubs to choose from; the choice itself is `FoundTeamSelectLayer`.</summary>
public sealed class RealTeamSelectLayer : Component
{
    public void SetInfo(List<RealTeam> realTeams, string teamCode) { }
}
