namespace Game;

/// <summary>A club that would like to join.</summary>
public sealed class ClanApplicant(JsonNode? data)
{
    public readonly long expireDate = (long)JsonUtils.GetULong(data, "expireDate");
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), overall = JsonUtils.GetInt(data, "overall");
    public readonly string lastLoginDate = JsonUtils.GetString(data, "lastLoginDate"), badgeCode = JsonUtils.GetString(data, "badgeCode"), teamName = JsonUtils.GetString(data, "teamName");
}
