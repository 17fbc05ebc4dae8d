namespace Game;

/// <summary>The own clan's place in the league, now and before the last day.</summary>
public sealed class CVCRecord(JsonNode? data)
{
    public readonly string clanName = JsonUtils.GetString(data, "clanName");
    public readonly int clanId = JsonUtils.GetInt(data, "clanId"), rank = JsonUtils.GetInt(data, "rank"), point = JsonUtils.GetInt(data, "point"), upDownRank = JsonUtils.GetInt(data, "upDownRank"), prevTier = JsonUtils.GetInt(data, "prevTier"),
        tier = JsonUtils.GetInt(data, "tier"), prevRank = JsonUtils.GetInt(data, "prevRank");
    /// <summary>In which the player saw it, once it is kept.</summary>
    public readonly int season = JsonUtils.GetInt(data, "season");
}
