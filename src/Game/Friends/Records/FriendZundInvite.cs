namespace Game;

/// <summary>Goals for bringing new players here.</summary>
public sealed class FriendZundInvite(JsonNode? data)
{
    public readonly List<FriendZundInviteMission> missions = JsonUtils.GetList(data, m => new FriendZundInviteMission(m));
}

/// <summary>One of them, with its reward.</summary>
public sealed class FriendZundInviteMission(JsonNode? data)
{
    public readonly int currCnt = JsonUtils.GetInt(data, "currCnt"), goalCnt = JsonUtils.GetInt(data, "goalCnt"), missionId = JsonUtils.GetInt(data, "missionId");
    public readonly string descr = JsonUtils.GetString(data, "descr");
    public readonly List<RewardItemAttrCodeWithCount> rewards = JsonUtils.GetList(data, "reward", r => new RewardItemAttrCodeWithCount(r));
    public bool rewardable = JsonUtils.GetBool(data, "rewardable");
}
