namespace Game;

/// <summary>Four weeks in which clans compete.</summary>
public sealed class ClanSeason(JsonNode? data)
{
    public readonly int year = JsonUtils.GetInt(data, "year"), no = JsonUtils.GetInt(data, "no");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
}
