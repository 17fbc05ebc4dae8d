namespace Game;

/// <summary>A starter in a battle: who may still attack, or whom somebody may still beat.</summary>
public sealed class CvCMatchAttackSpInfo(JsonNode? data)
{
    public readonly int sp = JsonUtils.GetInt(data, "sp"), contDefCnt = JsonUtils.GetInt(data, "contDefCnt"), myScore = JsonUtils.GetInt(data, "myScore"), otherScore = JsonUtils.GetInt(data, "otherScore");
    public readonly SimplePlayer player = new(JsonUtils.GetNode(data, "player"), false);
    public readonly string teamName = JsonUtils.GetText(data, "teamName"), badgeCode = JsonUtils.GetText(data, "badgeCode");
    public readonly bool IsOpen = JsonUtils.GetString(data, "status") == "NOT_MATCHED";
    /// <summary>He has pitched or is beaten. Who could pitch, but has no attack left for it, is neither open nor out.</summary>
    public readonly bool IsOut = JsonUtils.GetString(data, "status") is not ("NOT_MATCHED" or "NO_ATTACK");
}
