namespace Game;

/// <summary>A row about another club, which leads to its page.</summary>
public abstract class LadderRow : Component
{
    protected int TeamId;

    /// <summary>The own club has no page of another.</summary>
    protected void OnClickVisit()
    {
        if (GameContext.Instance.IsMyTeam(TeamId)) return;
        CommonLayer.LeaveFrom(this, () => UILobby.Instance.VisitClub(TeamId, LAYER_TYPE.OTHER_TEAMINFO_LADDER));
    }
}
