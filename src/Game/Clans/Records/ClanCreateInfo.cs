namespace Game;

/// <summary>What founding a clan costs and allows.</summary>
public sealed class ClanCreateInfo(JsonNode? data)
{
    public readonly int createAp = JsonUtils.GetInt(data, "createAp"), minClanNameLength = JsonUtils.GetInt(data, "minClanNameLength"), maxClanNameLength = JsonUtils.GetInt(data, "maxClanNameLength");
    public readonly List<Stadium> stadiums = JsonUtils.GetList(data, "stadiums", s => new Stadium(s));
}
