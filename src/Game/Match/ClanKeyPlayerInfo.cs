namespace Game;

/// <summary>The key players to choose from before a clan's game.</summary>
public sealed class ClanKeyPlayerInfo(JsonNode? data)
{
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
    public readonly int tacticTimeout = JsonUtils.GetInt(data, "tacticTimeout"), version = JsonUtils.IsNotNull(data, "version") ? JsonUtils.GetInt(data, "version") : 1;
    public readonly List<Dictionary<SimplePlayer, Tactic>> keyPlayers =
        JsonUtils.GetList(data, "keyPlayers", k => new Dictionary<SimplePlayer, Tactic> { [new(JsonUtils.GetNode(k, "first"), false)] = new(JsonUtils.GetNode(k, "second")) });
    /// <summary>Where each of them plays; empty for his own position.</summary>
    public readonly List<string> places = JsonUtils.GetList(data, "keyPlayers", k => JsonUtils.GetText(k, "pos"));
    public readonly Team team = new(JsonUtils.GetNode(data, "team"));
}
