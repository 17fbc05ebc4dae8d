namespace Game;

/// <summary>A tier, and what it takes: points, or a place.</summary>
public sealed class TotalrankTierInfo(JsonNode? data)
{
    public readonly int tier = JsonUtils.GetInt(data, "tier"), tierPoint = JsonUtils.GetInt(data, "tierPoint"), tierRank = JsonUtils.GetInt(data, "tierRank");
    public readonly bool isAbsoluteRank = JsonUtils.GetBool(data, "absoluteRank");
}
