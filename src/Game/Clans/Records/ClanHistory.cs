namespace Game;

/// <summary>What a clan has done so far.</summary>
public sealed class ClanHistory(JsonNode? data)
{
    public readonly string crtDate = JsonUtils.GetString(data, "crtDate"), joinDate = JsonUtils.GetString(data, "joinDate"), stadiumImgPath = JsonUtils.GetString(data, "stadiumImgPath"), clanName = JsonUtils.GetString(data, "clanName");
    public readonly int champCnt = JsonUtils.GetInt(data, "champCnt"), cvcTopRank = JsonUtils.GetInt(data, "cvcTopRank"), cvcTopAtkWinCnt = JsonUtils.GetInt(data, "cvcTopAtkWinCnt"),
        cvcTopDefWinCnt = JsonUtils.GetInt(data, "cvcTopDefWinCnt"), teamCnt = JsonUtils.GetInt(data, "teamCnt"), maxTeamCnt = JsonUtils.GetInt(data, "maxTeamCnt");
    public readonly bool isClanMaster = JsonUtils.GetBool(data, "clanMaster");
    public readonly List<cvcHistory> cvcHistories = JsonUtils.GetList(data, "cvcHistories", h => new cvcHistory(h));
}
