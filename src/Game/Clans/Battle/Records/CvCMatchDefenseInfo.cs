namespace Game;

/// <summary>How a club of the own clan holds out.</summary>
public sealed class CvCMatchDefenseInfo(JsonNode? data)
{
    public readonly List<CvCMatchAttackSpInfo> spInfos = JsonUtils.GetList(data, "spInfos", s => new CvCMatchAttackSpInfo(s));
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), defOverall = JsonUtils.GetInt(data, "defOverall"), overall = JsonUtils.GetInt(data, "overall");
    public readonly List<MatchLogInfo> atkLogs = JsonUtils.GetList(data, "atkLogs", l => new MatchLogInfo(l)), defLogs = JsonUtils.GetList(data, "defLogs", l => new MatchLogInfo(l));
}
