namespace Game;

/// <summary>
/// Club and roster of an answer that something still shows, be it a stamp or a lucky machine. The server has paid already: whatever
/// ends the showing, they become current, unless newer ones have come by then.
/// </summary>
public sealed class Takings : Component
{
    Team? team, teamBefore;
    TeamRoster? roster, rosterBefore;

    /// <summary>At the latest they count when the node goes.</summary>
    public static Takings Keep(Node shower, Team? team, TeamRoster? roster)
    {
        var takings = shower.Add<Takings>();
        (takings.team, takings.roster) = (team, roster);
        (takings.teamBefore, takings.rosterBefore) = (GameContext.Instance.GetTeam(), GameContext.Instance.GetRoster());
        return takings;
    }

    public static void Keep(Node shower, JsonNode answer) =>
        Keep(shower, JsonUtils.GetObject(answer, "team", t => new Team(t)), JsonUtils.GetObject(answer, "roster", r => new TeamRoster(r)));

    protected override void OnDestroy() => MakeCurrent();

    /// <summary>They count from now on.</summary>
    public void MakeCurrent()
    {
        var context = GameContext.Instance;
        if (team is not null && ReferenceEquals(context.GetTeam(), teamBefore)) context.updateTeam(team, false);
        if (roster is not null && ReferenceEquals(context.GetRoster(), rosterBefore)) context.SetRoster(roster, true);
        (team, roster) = (null, null);
    }
}
