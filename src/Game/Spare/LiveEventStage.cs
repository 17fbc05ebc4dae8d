namespace Game;

/// <summary>An event of a single match, whose progress the settings keep.</summary>
public sealed class LiveEventStage
{
    public readonly List<LiveEventMatchTeam> listMatchTeam;
    public bool repeatable;
    public float remainTime;

    public LiveEventStage(JsonNode? data)
    {
        var (won, rewarded) = (KivUserDefault.Instance.GetIntForKey("InstantMatchLastStage"), KivUserDefault.Instance.GetIntForKey("InstantMatchReward"));
        listMatchTeam = [new(data)];
        foreach (var (i, match) in listMatchTeam.Index()) (match.clear, match.rewardable) = (i < won, i < rewarded);
    }
}

/// <summary>Its match.</summary>
public sealed class LiveEventMatchTeam(JsonNode? data)
{
    public readonly LiveEventMatchTeamInfo otherTeam = new(JsonUtils.GetNode(data, "otherTeam"));
    public readonly List<RewardItem> rewardItems = JsonUtils.GetList(data, "rewardItems", r => new RewardItem(r));
    public bool clear = JsonUtils.GetBool(data, "clear"), rewardable = JsonUtils.GetBool(data, "rewardable"), bonusReward;
    public readonly string chargingType = JsonUtils.GetText(data, "chargingType");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public readonly int ap = JsonUtils.GetInt(data, "ap");
}
