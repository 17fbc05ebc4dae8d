namespace Game;

/// <summary>A match of a live event or of clubs that is about to be played.</summary>
public sealed class LiveEventPlayMatch(JsonNode? data)
{
    public readonly SimpleTeam? homeTeam = Read(data, "homeTeam", t => new SimpleTeam(t)), awayTeam = Read(data, "awayTeam", t => new SimpleTeam(t));
    public readonly TeamRoster? homeRoster = Read(data, "homeRoster", r => new TeamRoster(r)), awayRoster = Read(data, "awayRoster", r => new TeamRoster(r));
    public readonly int spNo = JsonUtils.GetInt(data, "spNo"), checkDelay = JsonUtils.GetInt(data, "checkDelay");
    public readonly string gameTip = JsonUtils.GetString(data, "gameTip");

    static T? Read<T>(JsonNode? data, string key, Func<JsonNode, T> read) where T : class => JsonUtils.GetNode(data, key) is { } node ? read(node) : null;
}
