namespace Game;

/// <summary>What the members have gathered together this week.</summary>
public sealed class ClanActivityInfo(JsonNode? data)
{
    public readonly int lv = JsonUtils.GetInt(data, "lv"), totalAllPoint = JsonUtils.GetInt(data, "totalAllPoint"), totalPoint = JsonUtils.GetInt(data, "totalPoint"), currPoint = JsonUtils.GetInt(data, "currPoint"),
        currAllPoint = JsonUtils.GetInt(data, "currAllPoint"), lvForReward = JsonUtils.GetInt(data, "lvForReward"), pointForReward = JsonUtils.GetInt(data, "pointForReward");
    public readonly bool isRewardEnabled = JsonUtils.GetBool(data, "rewardEnabled"), isCompleted = JsonUtils.GetBool(data, "completed");
    public readonly List<ClanPointRewardInfo> pointRewardInfos = JsonUtils.GetList(data, "pointRewardInfos", p => new ClanPointRewardInfo(p));
}
