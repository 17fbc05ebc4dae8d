namespace Game;

/// <summary>The coming league, before its first game.</summary>
public sealed class LeagueCreateInfo(JsonNode? data)
{
    public readonly Team team = new(JsonUtils.GetNode(data, "team"));
    public readonly GradeInfo? gradeInfo = JsonUtils.GetNode(data, "gradeInfo") is { } grade ? new(grade) : null;
    public readonly List<LeagueRecord> records = LeagueRecord.getList(JsonUtils.GetNode(data, "records"));
    /// <summary>The last season was given up.</summary>
    public readonly bool isPenalty = JsonUtils.GetBool(data, "penalty");
    public readonly LeagueRenewalInfo? renewalInfo = JsonUtils.GetNode(data, "renewalInfo") is { } renewal ? new(renewal) : null;
    public readonly int tier = JsonUtils.GetInt(data, "tier");
}

/// <summary>How one of the club's earlier seasons ended.</summary>
public sealed class LeagueRecord(JsonNode? data)
{
    public readonly int grade = JsonUtils.GetInt(data, "grade"), rank = JsonUtils.GetInt(data, "rank");
    public readonly string gradeName = JsonUtils.GetString(data, "gradeName");
    public readonly int winCnt = JsonUtils.GetInt(data, "winCnt"), drawCnt = JsonUtils.GetInt(data, "drawCnt"), loseCnt = JsonUtils.GetInt(data, "loseCnt");

    public static List<LeagueRecord> getList(JsonNode? array) => JsonUtils.GetList(array, r => new LeagueRecord(r));
}

/// <summary>Whether the coming league may be drawn anew, and for what.</summary>
public sealed class LeagueRenewalInfo(JsonNode? data)
{
    public readonly bool isEnabled = JsonUtils.GetBool(data, "enabled");
    public readonly int cnt = JsonUtils.GetInt(data, "cnt"), price = JsonUtils.GetInt(data, "price"), ticketCnt = JsonUtils.GetInt(data, "ticketCnt");

    public bool isFree => cnt <= 1 && price == 0;
}
