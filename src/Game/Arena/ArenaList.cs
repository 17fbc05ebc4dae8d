namespace Game;

/// <summary>The arenas that are open, and the cards that they hold.</summary>
public sealed class ArenaList(JsonNode? data)
{
    public readonly List<ArenaMainLayerData> arenaMainLayerDatas = JsonUtils.GetList(data, "arenaMainList", a => new ArenaMainLayerData(a));
    public readonly List<ArenaProtectedPlayerData> arenaProtectedPlayerDatas = JsonUtils.GetList(data, "protectedPlayers", p => new ArenaProtectedPlayerData(p));
}

/// <summary>The cards in the team for an arena.</summary>
public sealed class ArenaProtectedPlayerData(JsonNode? data)
{
    public readonly int arenaId = JsonUtils.GetInt(data, "arenaId");
    public List<int> playerIds = JsonUtils.GetInts(data, "playerIds");
}
