namespace Game;

/// <summary>How popular the players are, by their id as a text.</summary>
public sealed class MetaInfoPlayerPopularity : MetaInfo
{
    const string FreeAgents = "FA";

    public readonly Dictionary<string, MetaPlayerPopularity> dictMetaPlayerPopularity = [];

    public MetaInfoPlayerPopularity(JsonNode? data) : base(data)
    {
        foreach (var group in JsonUtils.GetArray(data, "info") ?? [])
        {
            var pos = JsonUtils.GetString(group, "position");
            foreach (var player in JsonUtils.GetArray(group, "players") ?? throw new FormatException("a position without \"players\"")) Add(pos, player);
        }
        foreach (var entry in dictMetaPlayerPopularity.Values) entry.Sort();
    }

    void Add(string pos, JsonNode? player)
    {
        var id = JsonUtils.GetString(player, "playerId");
        int rank = int.Parse(JsonUtils.GetString(player, "rank"));
        if (!dictMetaPlayerPopularity.TryGetValue(id, out var entry)) dictMetaPlayerPopularity[id] = entry = new();
        if (pos == FreeAgents) entry.rank_FA = rank; else entry.playerDatas.Add(new(pos, rank));
    }
}
