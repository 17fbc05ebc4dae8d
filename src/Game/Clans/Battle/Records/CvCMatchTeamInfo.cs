namespace Game;

/// <summary>A club in a battle: the stars it lost, and the attacks it has left.</summary>
public sealed class CvCMatchTeamInfo(JsonNode? data)
{
    public readonly int overall = JsonUtils.GetInt(data, "overall"), deckYear = JsonUtils.GetInt(data, "deckYear"), starCnt = JsonUtils.GetInt(data, "starCnt"), teamId = JsonUtils.GetInt(data, "teamId"),
        remainAtkCnt = JsonUtils.GetInt(data, "remainAtkCnt");
    public readonly string badgeCode = JsonUtils.GetString(data, "badgeCode"), teamName = JsonUtils.GetString(data, "teamName"), deckTeamCode = JsonUtils.GetText(data, "deckTeamCode"),
        deckGrade = JsonUtils.GetText(data, "deckGrade");
    public readonly bool specialStar = JsonUtils.GetBool(data, "specialStar"), receivedAtkReward = JsonUtils.GetBool(data, "receivedAtkReward");
}
