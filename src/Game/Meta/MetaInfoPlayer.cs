namespace Game;

/// <summary>The names of all players.</summary>
public sealed class MetaInfoPlayer : MetaInfo
{
    public readonly List<MetaPlayer> info;
    public readonly Dictionary<int, MetaPlayer> dictMetaPlayer;

    public MetaInfoPlayer(JsonNode? data) : base(data)
    {
        info = Rows(data, p => new MetaPlayer(p));
        dictMetaPlayer = info.ToDictionary(p => p.playerId);
    }
}
