namespace Game;

/// <summary>What a day gives for watching advertisements, one after the other.</summary>
public sealed class FreeRewardList
{
    public readonly int dateId;
    /// <summary>Milliseconds of the server's clock.</summary>
    public readonly ulong endDate;
    /// <summary>When the club claimed the last one; 0 when it has none today.</summary>
    public readonly ulong lastDate;
    /// <summary>Seconds from one claim to the next.</summary>
    public readonly int delayTime;
    public readonly Dictionary<int, FreeReward> dictFreeRewards = [];

    public FreeRewardList(JsonNode? data)
    {
        (dateId, endDate, lastDate, delayTime) = (JsonUtils.GetInt(data, "dateId"), JsonUtils.GetULong(data, "endDate"), JsonUtils.GetULong(data, "lastDate"), JsonUtils.GetInt(data, "delayTime"));
        foreach (var reward in JsonUtils.GetList(data, "rewardList", r => new FreeReward(r))) dictFreeRewards[reward.rewardId] = reward;
        foreach (var log in JsonUtils.GetList(data, "receiveLogs", l => new FreeRewardReceiveLog(l)))
            if (dictFreeRewards.TryGetValue(log.rewardId, out var reward)) reward.isReceived = true;
    }
}
