namespace Game;

/// <summary>A game's key players with the tactics of both sides.</summary>
public sealed class TacticInfo(JsonNode? data)
{
    public readonly string gameType = JsonUtils.GetString(data, "gameType");
    public readonly string homeTeamName = JsonUtils.GetString(data, "homeTeamName"), homeBadgeCode = JsonUtils.GetString(data, "homeBadgeCode");
    public readonly string awayTeamName = JsonUtils.GetString(data, "awayTeamName"), awayBadgeCode = JsonUtils.GetString(data, "awayBadgeCode");
    public readonly bool isHome = JsonUtils.GetBool(data, "home");
    /// <summary>In milliseconds, which need more than 32 bits.</summary>
    public readonly long endTime = (long)JsonUtils.GetULong(data, "endTime");
    public readonly List<SimplePlayer> homePlayers = JsonUtils.GetList(data, "homePlayers", p => new SimplePlayer(p, false));
    public readonly List<SimplePlayer> awayPlayers = JsonUtils.GetList(data, "awayPlayers", p => new SimplePlayer(p, false));
    public readonly Dictionary<int, Tactic> homeTactics = Tactics(data, "homeTactics"), awayTactics = Tactics(data, "awayTactics");

    public Player? findPlayer(bool isHome, int playerId) => (isHome ? homePlayers : awayPlayers).Find(p => p.playerId == playerId);

    static Dictionary<int, Tactic> Tactics(JsonNode? data, string key)
    {
        var tactics = new Dictionary<int, Tactic>();
        foreach (var pair in JsonUtils.GetArray(data, key) ?? []) tactics[JsonUtils.GetInt(pair, "first")] = new(JsonUtils.GetNode(pair, "second"));
        return tactics;
    }
}
