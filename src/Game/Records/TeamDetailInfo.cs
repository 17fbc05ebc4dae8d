namespace Game;

/// <summary>A club's profile, the own one or another's.</summary>
public sealed class TeamDetailInfo(JsonNode? data)
{
    public const int MAX_CNT_BADGE = 5;

    public readonly Team team = new(JsonUtils.GetNode(data, "team"));
    public readonly string ladderGroupName = JsonUtils.GetString(data, "ladderGroupName");
    public readonly int ladderRank = JsonUtils.GetInt(data, "ladderRank");
    /// <summary>The recent ones, that in use first.</summary>
    public readonly List<TeamBadge> badges = JsonUtils.GetList(data, "badges", b => new TeamBadge(b));
    public readonly TeamRoster teamRoster = TeamRoster.Of(JsonUtils.GetNode(data, "teamRoster"));
    public readonly int overall = JsonUtils.GetInt(data, "overall"), highOverall = JsonUtils.GetInt(data, "highOverall");
    public string greeting = JsonUtils.GetText(data, "greeting");
    public bool greetingRestricted = JsonUtils.GetBool(data, "greetingRestricted");
    public bool instructFinished = JsonUtils.GetBool(data, "instructFinished"), trainingEvent = JsonUtils.GetBool(data, "trainingEvent");
    public bool friendReqAvailable = JsonUtils.GetBool(data, "friendReqAvailable");
    public TeamPlayer? coreFielder = Core(data, "coreFielder"), corePitcher = Core(data, "corePitcher");
    public readonly string crtDate = JsonUtils.GetString(data, "crtDate");
    public readonly string clanName = JsonUtils.GetText(data, "clanName");
    public readonly int tier = JsonUtils.GetInt(data, "tier");
    public readonly int contChampCnt = JsonUtils.GetInt(data, "contChampCnt"), maxContChampCnt = JsonUtils.GetInt(data, "maxContChampCnt");
    public readonly int contChampWinCnt = JsonUtils.GetInt(data, "contChampWinCnt"), maxContChampWinCnt = JsonUtils.GetInt(data, "maxContChampWinCnt");
    public readonly int cvcTier = JsonUtils.GetInt(data, "cvcTier");

    /// <summary>Puts the badge on: it comes first, and the oldest leaves a full list. A club's older crests may have its name, too.</summary>
    public void ChangeBadge(TeamBadge badge)
    {
        int known = badges.FindIndex(b => b.badgeCode == badge.badgeCode);
        if (known >= 0) badges.RemoveAt(known);
        if (badges.Count == MAX_CNT_BADGE) badges.RemoveAt(MAX_CNT_BADGE - 1);
        badges.Insert(0, badge);
        team.badgeCode = badge.badgeCode;
    }

    static TeamPlayer? Core(JsonNode? data, string key) => JsonUtils.GetNode(data, key) is { } player ? new(player, true) : null;
}
