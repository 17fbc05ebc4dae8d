namespace Game;

/// <summary>What friendlies have brought towards the rewards of a season. After its goal a bonus can be reached again and again.</summary>
public sealed class FriendChampPointInfo(JsonNode? data)
{
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public readonly int maxPoint = JsonUtils.GetInt(data, "maxPoint"), teamPoint = JsonUtils.GetInt(data, "teamPoint"), bonusTeamPoint = JsonUtils.GetInt(data, "bonusTeamPoint"),
        bonusMaxPoint = JsonUtils.GetInt(data, "bonusMaxPoint");
    /// <summary>From 2 on each step has a reward of its own.</summary>
    public readonly int version = JsonUtils.GetInt(data, "version");
    public readonly bool isBonus = JsonUtils.GetBool(data, "bonus");
    public readonly List<FriendChampReward> rewards = JsonUtils.GetList(data, "rewards", r => new FriendChampReward(r));
    /// <summary>What the bonus is.</summary>
    public readonly FriendChampReward? bonusReward = JsonUtils.GetObject(data, "bonusReward", r => new FriendChampReward(r));

    public bool isRewardable => rewards.Exists(r => r.isAvailable && !r.isReceived);
    /// <summary>What the gauge counts to, and how far it has come.</summary>
    public int Goal => isBonus ? bonusMaxPoint : maxPoint;
    public int Points => isBonus ? isRewardable ? bonusMaxPoint : bonusTeamPoint : Math.Min(teamPoint, maxPoint);
}

/// <summary>A step on the way to the goal.</summary>
public sealed class FriendChampReward(JsonNode? data)
{
    public readonly int point = JsonUtils.GetInt(data, "point"), cnt = JsonUtils.GetInt(data, "cnt");
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode");
    public readonly bool isAvailable = JsonUtils.GetBool(data, "available"), isReceived = JsonUtils.GetBool(data, "received");
}
