namespace Game;

/// <summary>A match of a live event or of clubs that is about to be played.</summary>
public sealed class LiveEventPlayMatch(JsonNode? data)
{
    public readonly SimpleTeam? homeTeam = JsonUtils.GetObject(data, "homeTeam", t => new SimpleTeam(t)), awayTeam = JsonUtils.GetObject(data, "awayTeam", t => new SimpleTeam(t));
    public readonly TeamRoster? homeRoster = JsonUtils.GetObject(data, "homeRoster", TeamRoster.ForGame), awayRoster = JsonUtils.GetObject(data, "awayRoster", TeamRoster.ForGame);
    public readonly int spNo = JsonUtils.GetInt(data, "spNo"), checkDelay = JsonUtils.GetInt(data, "checkDelay");
    public readonly string gameTip = JsonUtils.GetString(data, "gameTip");
}
