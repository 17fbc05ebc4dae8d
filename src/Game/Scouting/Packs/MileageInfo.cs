namespace Game;

/// <summary>Mileage that purchases in cash collect, and the levels at which it brings something.</summary>
public sealed class MileageInfo(JsonNode? data)
{
    public readonly List<RewardInfo> rewardInfos = JsonUtils.GetList(data, "rewardInfos", r => new RewardInfo(r));
    public int mileage = JsonUtils.GetInt(data, "mileage"), goalMileage = JsonUtils.GetInt(data, "goalMileage");

    public int GetMaxMileage => rewardInfos.Count == 0 ? 0 : rewardInfos[^1].mileage;
    /// <summary>Nothing more is collected before a reward is taken.</summary>
    public bool IsFull => rewardInfos.Count > 0 && mileage >= GetMaxMileage;
    public int Level => rewardInfos.Find(r => r.mileage == goalMileage)?.lv ?? 1;
    public bool CanReceive => rewardInfos.Count > 0 && mileage >= goalMileage;
    public float Share => Math.Min(1, KivUtils.GetGaugeAmount(mileage, goalMileage));

    /// <summary>After a reward: on to the next level, or after the last one back to the first with what is left.</summary>
    public void Advance()
    {
        if (rewardInfos.Count == 0) return;
        if (rewardInfos.TrueForAll(r => r.mileage <= mileage)) (mileage, goalMileage) = (mileage - GetMaxMileage, rewardInfos[0].mileage);
        else goalMileage = rewardInfos.First(r => r.mileage > mileage).mileage;
    }

    public override string ToString() => $"[MileageInfo] :  / mileage : [{mileage}] / goalMileage : [{goalMileage}] / rewardInfos : [{string.Join(", ", rewardInfos)}]";
}
