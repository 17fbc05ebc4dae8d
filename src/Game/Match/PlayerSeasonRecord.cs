namespace Game;

/// <summary>What a player had done in the season before a game.</summary>
public sealed class PlayerSeasonRecord(JsonNode? data)
{
    public readonly int playerId = JsonUtils.GetInt(data, "playerId"), batHr = JsonUtils.GetInt(data, "batHr"), batRbi = JsonUtils.GetInt(data, "batRbi"),
        batSb = JsonUtils.GetInt(data, "batSb"), pitW = JsonUtils.GetInt(data, "pitW"), pitL = JsonUtils.GetInt(data, "pitL"), pitH = JsonUtils.GetInt(data, "pitH"),
        pitS = JsonUtils.GetInt(data, "pitS"), pitBb = JsonUtils.GetInt(data, "pitBb"), pitK = JsonUtils.GetInt(data, "pitK");
    public readonly float batAvg = JsonUtils.GetFloat(data, "batAvg"), pitEra = JsonUtils.GetFloat(data, "pitEra");

    /// <summary>Nothing for somebody who hasn't pitched yet.</summary>
    public string Era => pitEra == 0 && pitW + pitL + pitH + pitS + pitBb + pitK == 0 ? "-" : $"{pitEra:0.00}";
}
