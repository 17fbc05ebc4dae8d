namespace Game;

/// <summary>The games of a battle in numbers.</summary>
public sealed class CvCGameHistoryInfo(JsonNode? data)
{
    public readonly int totalAtkCnt = JsonUtils.GetInt(data, "totalAtkCnt"), atkWinCnt = JsonUtils.GetInt(data, "atkWinCnt"), totalDefCnt = JsonUtils.GetInt(data, "totalDefCnt"), defWinCnt = JsonUtils.GetInt(data, "defWinCnt"),
        mostDefCnt = JsonUtils.GetInt(data, "mostDefCnt");
    public readonly string mostDefTeamName = JsonUtils.GetText(data, "mostDefTeamName"), mostDefTeamBadgeCode = JsonUtils.GetText(data, "mostDefTeamBadgeCode");

    /// <summary>Whole percents, or "-" where there was nothing to win.</summary>
    public static string Share(int won, int all) => all == 0 ? "-" : $"{100 * won / all}";
}
