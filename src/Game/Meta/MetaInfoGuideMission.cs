namespace Game;

/// <summary>All tasks that show a new player the game, in order.</summary>
public sealed class MetaInfoGuideMission(JsonNode? data) : MetaInfo(data)
{
    public readonly List<MetaGuideMission> metaGuideMissions = JsonUtils.IsArray(data, "info")
        ? Rows(data, m => new MetaGuideMission(m)) : throw new FormatException("guide missions without \"info\"");
}
