namespace Game;

/// <summary>The pack that the club has open. Without one there is none of these.</summary>
public sealed class TeamDraft(JsonNode? data)
{
    public readonly int draftId = JsonUtils.GetInt(data, "draftId"), freeRefreshCnt = JsonUtils.GetInt(data, "freeRefreshCnt");
    public readonly bool hasFirstPick = JsonUtils.GetBool(data, "firstPick");
    public readonly string packCode = JsonUtils.GetString(data, "recentPackCode");
}
