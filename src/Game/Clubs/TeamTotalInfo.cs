namespace Game;

/// <summary>All about the own club: who it is, what it owns and what it can wear.</summary>
public sealed class TeamTotalInfo(JsonNode? data)
{
    public readonly List<TeamBadge> teamBadges = JsonUtils.GetList(data, "teamBadge", b => new TeamBadge(b));
    public TeamInventory teamInventory = new(JsonUtils.GetNode(data, "inventory"));
    /// <summary>The session's club when the inventory came; another one may have other items.</summary>
    public Team? clubOfInventory = GameContext.Instance.GetTeam();
    public readonly TeamDetailInfo teamInfo = new(JsonUtils.GetNode(data, "teamInfo"));
}
