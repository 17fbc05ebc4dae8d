namespace Game;

/// <summary>A clan's page.</summary>
public sealed class ClanMainInfo
{
    /// <summary>Stages from this one on are bonus stages, in clans of this version.</summary>
    public const int _verBonus = 3, _lvBonus = 7;

    public readonly Clan clan;
    public readonly ClanSeason season;
    public readonly ulong lastChatTime;
    public readonly int applicantCnt, champCnt, cvcTopRank, cwTopRank, version, bonusLevel;
    public readonly string crtDate, masterTeamName = "", masterBadgeCode = "";
    public readonly bool isMyClan, isClanMaster, isClanSubMaster, isBonus;
    public readonly ClanRank cwRank;
    public readonly CvCRankInfo cvcRank;
    public readonly ClanActivityInfo activityInfo;
    public readonly List<ClanTeam> clanTeams;

    public ClanMainInfo(JsonNode? data)
    {
        clan = new(JsonUtils.GetNode(data, "clan"));
        season = new(JsonUtils.GetNode(data, "season"));
        lastChatTime = JsonUtils.GetULong(data, "lastChatTime");
        applicantCnt = JsonUtils.GetInt(data, "applicantCnt");
        (champCnt, cvcTopRank, cwTopRank, version) = (JsonUtils.GetInt(data, "champCnt"), JsonUtils.GetInt(data, "cvcTopRank"), JsonUtils.GetInt(data, "cwTopRank"), JsonUtils.GetInt(data, "version"));
        crtDate = JsonUtils.GetString(data, "crtDate");
        (isMyClan, isClanMaster, isClanSubMaster) = (JsonUtils.GetBool(data, "myClan"), JsonUtils.GetBool(data, "clanMaster"), JsonUtils.GetBool(data, "clanSubmaster"));
        cwRank = new(JsonUtils.GetNode(data, "cwRank"));
        cvcRank = new(JsonUtils.GetNode(data, "cvcRank"));
        activityInfo = new(JsonUtils.GetNode(data, "activityInfo"));
        clanTeams = JsonUtils.GetList(data, "clanTeams", t => new ClanTeam(t));
        if (clanTeams.FindLast(t => t.managerType == ClanTeam.TYPE_MASTER) is { } master) (masterTeamName, masterBadgeCode) = (master.teamName, master.badgeCode);
        isBonus = version >= _verBonus && activityInfo.lv >= _lvBonus;
        if (isBonus) bonusLevel = activityInfo.lv - _lvBonus + 1;
    }
}
