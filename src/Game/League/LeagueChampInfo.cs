namespace Game;

/// <summary>The champion of a season.</summary>
public sealed class LeagueChampInfo(JsonNode? data)
{
    public readonly Team team = new(JsonUtils.GetNode(data, "team"));
    public readonly Mvp mvp = new(JsonUtils.GetNode(data, "mvp"));
    public readonly List<CompleteAchv> completeAchvs = CompleteAchv.Of(data);
}

/// <summary>The most valuable player of a season.</summary>
public sealed class Mvp(JsonNode? data)
{
    /// <summary>He is honoured for the season: an injury of its last days doesn't count.</summary>
    public readonly TeamPlayer player = new(JsonUtils.GetNode(data, "player"), true) { injuryState = 0 };
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
    public readonly List<MvpRecord> records = JsonUtils.GetList(data, "records", r => new MvpRecord(r));
}

/// <summary>One of his figures, such as his home runs.</summary>
public sealed class MvpRecord(JsonNode? data)
{
    public readonly string recordStr = JsonUtils.GetString(data, "recordStr"), recordType = JsonUtils.GetString(data, "recordType");
}
