namespace Game;

/// <summary>The leaders of each category of records.</summary>
public sealed class LeagueRanks
{
    /// <summary>The categories in their places on two pages of four; an empty text is an empty place.</summary>
    public static readonly string[] FielderKeys = ["AVG", "HR", "RBI", "SB", "HIT", "R", "OBP", "SLG"], PitcherKeys = ["ERA", "W", "K", "S", "H", "IP", "", ""];

    public readonly Dictionary<string, List<PlayerRecordRank>> records = [];
    public readonly int version;

    public LeagueRanks(JsonNode? data)
    {
        var leaders = JsonUtils.GetNode(data, "records") as JsonObject ?? [];
        foreach (var category in FielderKeys.Concat(PitcherKeys))
            if (leaders.ContainsKey(category)) records[category] = JsonUtils.GetList(leaders, category, r => new PlayerRecordRank(r));
        version = JsonUtils.GetInt(data, "version");
    }
}

/// <summary>One of the leaders of a category.</summary>
public sealed class PlayerRecordRank(JsonNode? data)
{
    public readonly int rank = JsonUtils.GetInt(data, "rank");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
    /// <summary>The figure as it is shown.</summary>
    public readonly string recordStr = JsonUtils.GetString(data, "recordStr");
    public readonly TeamPlayer? player = JsonUtils.GetNode(data, "player") is { } card ? new(card, true) : null;
    /// <summary>He plays for the player's own club.</summary>
    public readonly bool myPlayer = JsonUtils.GetBool(data, "myPlayer");
}
