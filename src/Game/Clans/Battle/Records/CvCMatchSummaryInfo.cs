namespace Game;

/// <summary>A game of the battle.</summary>
public sealed class CvCMatchSummaryInfo(JsonNode? data)
{
    public readonly Side myTeamInfo = new(JsonUtils.GetNode(data, "myTeamInfo")), otherTeamInfo = new(JsonUtils.GetNode(data, "otherTeamInfo"));
    public readonly int myClanStarCnt = JsonUtils.GetInt(data, "myClanStarCnt"), otherClanStarCnt = JsonUtils.GetInt(data, "otherClanStarCnt"), myClanTeamScore = JsonUtils.GetInt(data, "myClanTeamScore"),
        otherClanTeamScore = JsonUtils.GetInt(data, "otherClanTeamScore");
    public readonly bool win = JsonUtils.GetBool(data, "win");
    /// <summary>ATK or DEF, as the user's clan sees it.</summary>
    public readonly string gameType = JsonUtils.GetString(data, "gameType");

    public sealed class Side(JsonNode? data)
    {
        public readonly string teamName = JsonUtils.GetString(data, "teamName"), spPlayerName = JsonUtils.GetText(data, "spPlayerName"), spPlayerSeasonCode = JsonUtils.GetText(data, "spPlayerSeasonCode"),
            badgeCode = JsonUtils.GetString(data, "badgeCode");
        public readonly int spPlayerYear = JsonUtils.GetInt(data, "spPlayerYear");

        public string Pitcher => spPlayerName == "" ? "" : $"'{spPlayerYear % 100:00}{spPlayerSeasonCode} {PlayerUtils.getLastName(spPlayerName)}";
    }
}
