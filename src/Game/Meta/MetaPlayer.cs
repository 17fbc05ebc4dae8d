namespace Game;

/// <summary>A player's name in the table's language.</summary>
public sealed class MetaPlayer
{
    public readonly int playerId;
    public readonly string name = "";

    public MetaPlayer() { }

    public MetaPlayer(JsonNode? data) => (playerId, name) = (JsonUtils.GetInt(data, "playerId"), JsonUtils.GetText(data, "name"));
}
