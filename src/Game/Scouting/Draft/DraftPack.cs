namespace Game;

/// <summary>One pack of the draft.</summary>
public sealed class DraftPack(JsonNode? data)
{
    public readonly int draftId = JsonUtils.GetInt(data, "draftId"), priority = JsonUtils.GetInt(data, "priority");
    public readonly string packCode = JsonUtils.GetString(data, "packCode"), packName = JsonUtils.GetString(data, "packName"), clientImgPath = JsonUtils.GetString(data, "clientImgPath");
}
