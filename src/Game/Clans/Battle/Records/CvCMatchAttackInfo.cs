namespace Game;

/// <summary>A club to attack, and who may do it.</summary>
public sealed class CvCMatchAttackInfo(JsonNode? data)
{
    /// <summary>When the battle is over.</summary>
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public readonly CvCMatchAttackTeamInfo matchTeam = new(JsonUtils.GetNode(data, "matchTeam")), otherMatchTeam = new(JsonUtils.GetNode(data, "otherMatchTeam"));
    public readonly List<CvCMatchAttackSpInfo> mySpInfos = JsonUtils.GetList(data, "mySpInfos", s => new CvCMatchAttackSpInfo(s)), otherSpInfos = JsonUtils.GetList(data, "otherSpInfos", s => new CvCMatchAttackSpInfo(s));
    public readonly List<CvCMatchAttackItemInfo> equipItems = JsonUtils.GetList(data, "equipItems", i => new CvCMatchAttackItemInfo(i)), boosterItems = JsonUtils.GetList(data, "boosterItems", i => new CvCMatchAttackItemInfo(i));
}
