namespace Game;

/// <summary>A tournament before it begins: who may enter, for how much, and how many have.</summary>
public sealed class TmApplyInfo(JsonNode? data)
{
    public readonly Tournament tm = new(JsonUtils.GetNode(data, "tm"));
    public readonly string condName = JsonUtils.GetText(data, "condName"), ruleDescr = JsonUtils.GetText(data, "ruleDescr"), rewardDescr = JsonUtils.GetText(data, "rewardDescr");
    public readonly int currTeamCnt = JsonUtils.GetInt(data, "currTeamCnt"), applyAp = JsonUtils.GetInt(data, "applyAp"), applyTicketCnt = JsonUtils.GetInt(data, "applyTicketCnt");
    public readonly bool isApplyTime = JsonUtils.GetBool(data, "applyTime");
    /// <summary>The own club has entered.</summary>
    public readonly bool isApply = JsonUtils.GetBool(data, "apply");
    /// <summary>The bracket waits for the player to watch his game before it leads on to the final.</summary>
    public readonly bool isUnwatched = JsonUtils.GetBool(data, "unwatched");
}
