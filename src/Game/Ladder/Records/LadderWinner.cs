namespace Game;

/// <summary>Who won a season.</summary>
public sealed class LadderWinner(JsonNode? data)
{
    public readonly int seasonNo = JsonUtils.GetInt(data, "seasonNo"), teamId = JsonUtils.GetInt(data, "teamId"), point = JsonUtils.GetInt(data, "point");
    public readonly int winCnt = JsonUtils.GetInt(data, "winCnt"), drawCnt = JsonUtils.GetInt(data, "drawCnt"), loseCnt = JsonUtils.GetInt(data, "loseCnt");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
}
