namespace Game;

/// <summary>A badge that a club can wear.</summary>
public sealed class TeamBadge(JsonNode? data)
{
    public readonly string badgeCode = JsonUtils.GetString(data, "badgeCode"), imgPath = JsonUtils.GetString(data, "imgPath");
    public readonly string badgeCategory = JsonUtils.GetString(data, "badgeCategory");
    public readonly string name = JsonUtils.GetString(data, "badgeName"), descr = JsonUtils.GetString(data, "badgeDescr");
    public readonly bool owned = JsonUtils.GetBool(data, "owned");
    public readonly string ownDate = JsonUtils.GetString(data, "ownDate");
}
