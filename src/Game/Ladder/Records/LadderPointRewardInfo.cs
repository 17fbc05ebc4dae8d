namespace Game;

/// <summary>The rewards along the season's points, and how far the club has come.</summary>
public sealed class LadderPointRewardInfo(JsonNode? data)
{
    public readonly int currPoint = JsonUtils.GetInt(data, "currPoint"), ladderId = JsonUtils.GetInt(data, "ladderId");
    /// <summary>Points that can't be lost once they are reached, and the most of the season.</summary>
    public readonly int maxProtectPoint = JsonUtils.GetInt(data, "maxProtectPoint"), maxPoint = JsonUtils.GetInt(data, "maxPoint");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public readonly string rewardTypeCode = JsonUtils.GetText(data, "rewardTypeCode");
    public readonly List<PointRewardReceiveInfo> rewards = JsonUtils.GetList(data, "rewards", r => new PointRewardReceiveInfo(r));

    public bool isCleared() => rewards.Exists(r => r.isReceived);

    /// <summary>How much of the way to the next reward lies behind the club.</summary>
    public float RatioOfStep(int point)
    {
        int next = rewards.FindIndex(r => !r.isReceived);
        if (next < 0) next = rewards.Count - 1;
        bool isLone = rewards.Count < 2 && next >= 0 && rewards[next].isReceived;
        if (next < 0 || isLone) return point > 0 ? 1 : 0;
        int start = next == 0 ? GameConstant.ladderStartPoint : rewards[next - 1].point, end = rewards[next].point;
        return start == end ? point > start ? 1 : 0 : Math.Clamp((float)(point - start) / (end - start), 0, 1);
    }
}

/// <summary>A reward for points of the season.</summary>
public sealed class PointRewardReceiveInfo(JsonNode? data)
{
    public readonly int point = JsonUtils.GetInt(data, "point"), amount = JsonUtils.GetInt(data, "amount");
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode");
    public bool isReceived = JsonUtils.GetBool(data, "received");
}
