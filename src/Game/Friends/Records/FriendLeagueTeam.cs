namespace Game;

/// <summary>A member of a league, with its place.</summary>
public sealed class FriendLeagueTeam(JsonNode? data)
{
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), winCnt = JsonUtils.GetInt(data, "winCnt"), drawCnt = JsonUtils.GetInt(data, "drawCnt"), loseCnt = JsonUtils.GetInt(data, "loseCnt"),
        rank = JsonUtils.GetInt(data, "rank"), overall = JsonUtils.GetInt(data, "overall");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");

    public bool IsOwn => GameContext.Instance.IsMyTeam(teamId);

    public static List<FriendLeagueTeam> getList(JsonNode? data, string member) => JsonUtils.GetList(data, member, t => new FriendLeagueTeam(t));
}
