namespace Game;

/// <summary>A player's line in the box score; pitIp counts outs.</summary>
public sealed class PlayerGameRecord(JsonNode? data)
{
    public readonly int playerId = JsonUtils.GetInt(data, "playerId"), batAb = JsonUtils.GetInt(data, "batAb"), batR = JsonUtils.GetInt(data, "batR"),
        batHit = JsonUtils.GetInt(data, "batHit"), batRbi = JsonUtils.GetInt(data, "batRbi"), batBb = JsonUtils.GetInt(data, "batBb"),
        batSo = JsonUtils.GetInt(data, "batSo"), batHr = JsonUtils.GetInt(data, "batHr"), batE = JsonUtils.GetInt(data, "batE"),
        pitIp = JsonUtils.GetInt(data, "pitIp"), pitHit = JsonUtils.GetInt(data, "pitHit"), pitR = JsonUtils.GetInt(data, "pitR"),
        pitBb = JsonUtils.GetInt(data, "pitBb"), pitK = JsonUtils.GetInt(data, "pitK"), pitHr = JsonUtils.GetInt(data, "pitHr"),
        pitW = JsonUtils.GetInt(data, "pitW"), pitL = JsonUtils.GetInt(data, "pitL"), pitH = JsonUtils.GetInt(data, "pitH"), pitS = JsonUtils.GetInt(data, "pitS"),
        pitEr = JsonUtils.GetInt(data, "pitEr");
}
