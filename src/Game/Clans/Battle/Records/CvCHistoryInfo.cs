namespace Game;

/// <summary>How a battle ended, or stands.</summary>
public sealed class CvCHistoryInfo(JsonNode? data)
{
    public readonly int starCnt = JsonUtils.GetInt(data, "starCnt"), otherStarCnt = JsonUtils.GetInt(data, "otherStarCnt");
    public readonly string clanName = JsonUtils.GetString(data, "clanName"), otherClanName = JsonUtils.GetString(data, "otherClanName"), stadiumImgPath = JsonUtils.GetString(data, "stadiumImgPath"),
        otherStadiumImgPath = JsonUtils.GetString(data, "otherStadiumImgPath");
    public readonly bool matched = JsonUtils.GetBool(data, "matched");
    public readonly CvCHeaderInfo header = new(JsonUtils.GetNode(data, "header"));
    public readonly CvCGameHistoryInfo gameHistory = new(JsonUtils.GetNode(data, "gameHistory"));

    /// <summary>win, draw or lose: also the names of their pictures.</summary>
    public string Result => starCnt > otherStarCnt ? "win" : starCnt == otherStarCnt ? "draw" : "lose";
}
