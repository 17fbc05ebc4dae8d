namespace Game;

/// <summary>One side of an attack.</summary>
public sealed class CvCMatchAttackTeamInfo(JsonNode? data)
{
    public readonly int overall = JsonUtils.GetInt(data, "overall"), teamId = JsonUtils.GetInt(data, "teamId"), remainAtkCnt = JsonUtils.GetInt(data, "remainAtkCnt");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode"), stadiumImgPath = JsonUtils.GetString(data, "stadiumImgPath");
    public readonly bool specialStar = JsonUtils.GetBool(data, "specialStar");
}
