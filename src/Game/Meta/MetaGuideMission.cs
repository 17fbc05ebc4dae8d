namespace Game;

/// <summary>A task that shows a new player the game.</summary>
public sealed class MetaGuideMission(JsonNode? data)
{
    public readonly string actionCode = JsonUtils.GetString(data, "actionCode"), descr = JsonUtils.GetString(data, "descr");
    public readonly int guideMissionStep = JsonUtils.GetInt(data, "guideMissionStep");
    public readonly string helpCode = JsonUtils.GetString(data, "helpCode"), link = JsonUtils.GetString(data, "linkLoc"), title = JsonUtils.GetString(data, "title");
    /// <summary>The mission's number.</summary>
    public readonly int lv = JsonUtils.GetInt(data, "no");
    public readonly int goalCnt = JsonUtils.GetInt(data, "goalCnt");
    public readonly List<GuideMissionRewardItem> rewardItems = JsonUtils.IsArray(data, "rewardItems")
        ? JsonUtils.GetList(data, "rewardItems", i => new GuideMissionRewardItem(i)) : throw new FormatException("a guide mission without \"rewardItems\"");

    public override string ToString() =>
        $"[MetaGuideMission] = actionCode : {actionCode} / descr : {descr} / guideMissionStep : {guideMissionStep} / helpCode : {helpCode} / link : {link}"
        + $" / title : {title} / lv : {lv} / goalCnt : {goalCnt} / rewardItems : {string.Concat(rewardItems)}";
}
