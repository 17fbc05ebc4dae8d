namespace Game;

/// <summary>A visit to a friend's club, and what it brought.</summary>
public sealed class FriendVisit(JsonNode? data)
{
    public readonly Team team = new(JsonUtils.GetNode(data, "team")), friendTeam = new(JsonUtils.GetNode(data, "friendTeam"));
    public readonly TeamRoster roster = new(JsonUtils.GetNode(data, "roster"));
    public readonly bool reVisit = JsonUtils.GetBool(data, "reVisit");
    public readonly int energy = JsonUtils.GetInt(data, "energy");
}

/// <summary>A reward among friends.</summary>
public sealed class FriendRewardInfo(JsonNode? data)
{
    public readonly string rewardName = JsonUtils.GetString(data, "rewardName"), imgPath = JsonUtils.GetString(data, "imgPath");
}

/// <summary>Where the friends' screen was left.</summary>
public sealed class FriendViewData
{
    public List<Friend>? list;
    public string? view;
    public Vector3 scrollPos = new(-1, -1, 0);
}
