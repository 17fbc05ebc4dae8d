namespace Game;

/// <summary>A club in a clan.</summary>
public sealed class ClanTeam(JsonNode? data)
{
    public const string TYPE_MASTER = "MASTER", TYPE_SUBMASTER = "SUBMASTER", TYPE_NONE = "NONE";

    public readonly string managerType = data.GetOrDefault("managerType", TYPE_NONE), badgeCode = JsonUtils.GetString(data, "badgeCode"), teamName = JsonUtils.GetString(data, "teamName"),
        lastLoginDate = JsonUtils.GetString(data, "lastLoginDate"), regDate = JsonUtils.GetString(data, "regDate"), winRatio = JsonUtils.GetString(data, "winRatio"),
        deckTeamCode = JsonUtils.GetText(data, "deckTeamCode"), deckGrade = JsonUtils.GetText(data, "deckGrade");
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), overall = JsonUtils.GetInt(data, "overall"), atkWinCnt = JsonUtils.GetInt(data, "atkWinCnt"), winCnt = JsonUtils.GetInt(data, "winCnt"),
        loseCnt = JsonUtils.GetInt(data, "loseCnt"), activityPoint = JsonUtils.GetInt(data, "activityPoint"), cwPlayCnt = JsonUtils.GetInt(data, "cwPlayCnt"), deckYear = JsonUtils.GetInt(data, "deckYear");
}
