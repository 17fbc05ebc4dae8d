namespace Game;

/// <summary>The draft that goes on now.</summary>
public sealed class Draft(JsonNode? data)
{
    public readonly int draftId = JsonUtils.GetInt(data, "draftId"), price = JsonUtils.GetInt(data, "price"), maxFreeRefreshCnt = JsonUtils.GetInt(data, "maxFreeRefreshCnt");
    /// <summary>What a first pick costs without a ticket.</summary>
    public readonly int targetCash = JsonUtils.GetInt(data, "targetCash");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
}
