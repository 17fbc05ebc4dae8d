namespace Game;

/// <summary>A club by its name and marks.</summary>
public sealed class LeagueMatchTeam
{
    public int teamId, tier;
    public string teamName = "", badgeCode = "";

    public void SetData(JsonNode? data)
    {
        (teamId, tier) = (JsonUtils.GetInt(data, "teamId"), JsonUtils.GetInt(data, "tier"));
        (teamName, badgeCode) = (JsonUtils.GetText(data, "teamName"), JsonUtils.GetText(data, "badgeCode"));
    }
}
