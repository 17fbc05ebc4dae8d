namespace Game;

/// <summary>What a league costs and brings.</summary>
public sealed class FriendLeagueType(JsonNode? data)
{
    public readonly string typeCode = JsonUtils.GetString(data, "typeCode"), category = JsonUtils.GetString(data, "category"), name = JsonUtils.GetString(data, "name");
    public readonly int sponsorAp = JsonUtils.GetInt(data, "sponsorAp"), joinAp = JsonUtils.GetInt(data, "joinAp");
    /// <summary>By the final place.</summary>
    public readonly List<int> prizes = JsonUtils.GetInts(data, "prizes");

    public bool existPrize() => prizes.Sum() > 0;
}
