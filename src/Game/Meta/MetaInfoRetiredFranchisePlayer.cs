namespace Game;

/// <summary>The franchise players who have retired.</summary>
public sealed class MetaInfoRetiredFranchisePlayer(JsonNode? data) : MetaInfo(data)
{
    public readonly List<MetaRetiredPlayer> info = Rows(data, p => new MetaRetiredPlayer(p));
}
