namespace Game;

/// <summary>An application that waits for its answer.</summary>
public sealed class ClanWaitInfo(JsonNode? data)
{
    public readonly Clan applyClan = new(JsonUtils.GetNode(data, "applyClan"));
    public readonly long expireDate = (long)JsonUtils.GetULong(data, "expireDate");
}
