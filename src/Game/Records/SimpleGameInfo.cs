namespace Game;

/// <summary>A coming game, shown while it loads.</summary>
public sealed class SimpleGameInfo
{
    public string? gameType, homeTeamName, homeBadgeCode, awayTeamName, awayBadgeCode;
    public int homeTier, awayTier;
    public List<FirstPlayer> homePlayers = [], awayPlayers = [];

    public SimpleGameInfo() { }

    public SimpleGameInfo(JsonNode? data)
    {
        gameType = JsonUtils.GetString(data, "gameType");
        (homeTeamName, homeBadgeCode, homeTier) = (JsonUtils.GetString(data, "homeTeamName"), JsonUtils.GetString(data, "homeBadgeCode"), JsonUtils.GetInt(data, "homeTier"));
        (awayTeamName, awayBadgeCode, awayTier) = (JsonUtils.GetString(data, "awayTeamName"), JsonUtils.GetString(data, "awayBadgeCode"), JsonUtils.GetInt(data, "awayTier"));
        buildList(homePlayers, JsonUtils.GetNode(data, "homePlayers"));
        buildList(awayPlayers, JsonUtils.GetNode(data, "awayPlayers"));
    }

    public void buildList(List<FirstPlayer> players, JsonNode? data) => players.AddRange(JsonUtils.GetList(data, p => new FirstPlayer(p)));
}
