namespace Game;

/// <summary>The clubhouse, or for a club without a clan the ways into one.</summary>
public sealed class ClanNewLobbyInfo(JsonNode? data)
{
    public readonly string cvcStatus = JsonUtils.GetString(data, "cvcStatus"), cwStatus = JsonUtils.GetString(data, "cwStatus"), crtDate = JsonUtils.GetString(data, "crtDate"), clanName = JsonUtils.GetString(data, "clanName"),
        cvcChampBadgeCode = JsonUtils.GetString(data, "cvcChampBadgeCode"), cvcChampClanName = JsonUtils.GetText(data, "cvcChampClanName"), stadiumBadgeCode = JsonUtils.GetString(data, "stadiumBadgeCode");
    public readonly int applicantCnt = JsonUtils.GetInt(data, "applicantCnt"), restrictedHours = JsonUtils.GetInt(data, "restrictedHours"), teamCount = JsonUtils.GetInt(data, "teamCnt"),
        maxTeamCount = JsonUtils.GetInt(data, "maxTeamCnt"), clanID = JsonUtils.GetInt(data, "clanId");
    public readonly bool joined = JsonUtils.GetBool(data, "joined"), clanRewardExist = JsonUtils.GetBool(data, "clanRewardExist"), cvcRewardExist = JsonUtils.GetBool(data, "cvcRewardExist"),
        isShopAvailable = JsonUtils.GetBool(data, "shopAvailable"), isFirstJoinRewardAvailable = JsonUtils.GetBool(data, "firstJoinRewardAvailable");
    public readonly long restrictionResetDate = (long)JsonUtils.GetULong(data, "restrictionResetDate"), shopEndDate = (long)JsonUtils.GetULong(data, "shopEndDate");
    public readonly ulong lastChatTime = JsonUtils.GetULong(data, "lastChatTime");
    public readonly CVCRecord cvcRecord = new(JsonUtils.GetNode(data, "cvcRecord"));
    public readonly CvCHeaderInfo cvcHeader = new(JsonUtils.GetNode(data, "header"));
    public readonly ClanSeason cvcSeason = new(JsonUtils.GetNode(data, "clanSeason"));
    public readonly ClanRank clanRank = new(JsonUtils.GetNode(data, "clanRank"));
}
