namespace Game;

/// <summary>All about the own club: who it is, what it owns and what it can wear. What a list does with it, the other tabs know, too.</summary>
public sealed class TeamTotalInfo
{
    public List<TeamBadge> teamBadges = null!;
    public TeamInventory teamInventory = null!;
    /// <summary>The session's club when the inventory came; another one may have other items.</summary>
    public Team? clubOfInventory;
    public TeamDetailInfo teamInfo = null!;

    public void Take(JsonNode? data)
    {
        teamBadges = JsonUtils.GetList(data, "teamBadge", b => new TeamBadge(b));
        (teamInventory, clubOfInventory) = (new(JsonUtils.GetNode(data, "inventory")), GameContext.Instance.GetTeam());
        teamInfo = new(JsonUtils.GetNode(data, "teamInfo"));
    }
}
