namespace Game;

/// <summary>A tournament before it begins: who may enter, for how much, and how many have.</summary>
public sealed class TmApplyInfo(JsonNode? data)
{
    public readonly Tournament tm = new(JsonUtils.GetNode(data, "tm"));
    public readonly string condName = JsonUtils.GetString(data, "condName", useNullStr: false), ruleDescr = JsonUtils.GetString(data, "ruleDescr", useNullStr: false), rewardDescr = JsonUtils.GetString(data, "rewardDescr", useNullStr: false);
    public readonly int currTeamCnt = JsonUtils.GetInt(data, "currTeamCnt"), applyAp = JsonUtils.GetInt(data, "applyAp"), applyTicketCnt = JsonUtils.GetInt(data, "applyTicketCnt");
    public readonly bool isApplyTime = JsonUtils.GetBool(data, "applyTime");
    /// <summary>The own club has entered.</summary>
    public readonly bool isApply = JsonUtils.GetBool(data, "apply");
}
