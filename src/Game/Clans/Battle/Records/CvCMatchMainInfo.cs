namespace Game;

/// <summary>Today's battle.</summary>
public sealed class CvCMatchMainInfo
{
    public const int MaxAttackCount = 3;

    public readonly CvCHeaderInfo header;
    public readonly CvCMatchInfo matchInfo, otherMatchInfo;
    public readonly ulong lastChatTime;
    public readonly int clanId, atkRewardGoalCnt;
    public readonly string cvcChampBadgeCode, cvcChampClanName;
    public readonly List<CvCMatchTeamInfo> myMatchTeams, otherMatchTeams;
    public readonly List<KivRewardItemData> atkReward;
    /// <summary>The user's own club, if it takes part.</summary>
    public readonly CvCMatchTeamInfo? myMatchTeam;

    public CvCMatchMainInfo(JsonNode? data)
    {
        header = new(JsonUtils.GetNode(data, "header"));
        matchInfo = new(JsonUtils.GetNode(data, "matchInfo"));
        otherMatchInfo = new(JsonUtils.GetNode(data, "otherMatchInfo"));
        lastChatTime = JsonUtils.GetULong(data, "lastChatTime");
        (clanId, atkRewardGoalCnt) = (JsonUtils.GetInt(data, "clanId"), JsonUtils.GetInt(data, "atkRewardGoalCnt"));
        cvcChampBadgeCode = JsonUtils.GetString(data, "cvcChampBadgeCode");
        cvcChampClanName = JsonUtils.GetText(data, "cvcChampClanName");
        myMatchTeams = JsonUtils.GetList(data, "myMatchTeams", t => new CvCMatchTeamInfo(t));
        otherMatchTeams = JsonUtils.GetList(data, "otherMatchTeams", t => new CvCMatchTeamInfo(t));
        atkReward = JsonUtils.GetList(data, "atkReward", g => new KivRewardItemData(g));
        myMatchTeam = myMatchTeams.Find(t => GameContext.Instance.IsMyTeam(t.teamId));
    }

    public int myMatchTeamTotalAttackCount => myMatchTeams.Count * MaxAttackCount;
    public int myMatchTeamUsedAttackCount => Used(myMatchTeams);
    public int otherMatchTeamTotalAttackCount => otherMatchTeams.Count * MaxAttackCount;
    public int otherMatchTeamUsedAttackCount => Used(otherMatchTeams);

    static int Used(List<CvCMatchTeamInfo> teams) => teams.Sum(t => MaxAttackCount - t.remainAtkCnt);
}
