namespace Game;

/// <summary>The draft that goes on now.</summary>
public sealed class Draft(JsonNode? data)
{
    public readonly int draftId = JsonUtils.GetInt(data, "draftId"), price = JsonUtils.GetInt(data, "price"), maxFreeRefreshCnt = JsonUtils.GetInt(data, "maxFreeRefreshCnt");
    /// <summary>What a first pick costs without a ticket.</summary>
    public readonly int targetCash = JsonUtils.GetInt(data, "targetCash");
    /// <summary>The film that a deal begins with.</summary>
    public readonly string clientVideoPath = JsonUtils.GetString(data, "clientVideoPath");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    /// <summary>What the door to it says, too: a new club has a draft of its own.</summary>
    public readonly string title = JsonUtils.GetBool(data, "systemDraft") ? "Scout_Rookies" : "Scout_Draft";
}
