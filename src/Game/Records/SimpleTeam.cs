namespace Game;

/// <summary>A club as schedules, results and rankings show it.</summary>
public sealed class SimpleTeam
{
    public int teamId;
    public string? teamName, badgeCode;
    public int tier;

    public SimpleTeam() { }

    public SimpleTeam(JsonNode? data)
    {
        teamId = JsonUtils.GetInt(data, "teamId");
        teamName = JsonUtils.GetString(data, "teamName");
        badgeCode = JsonUtils.GetString(data, "badgeCode");
        tier = JsonUtils.GetInt(data, "tier");
    }

    public override string ToString() => $"[SimpleTeam] :  / teamID : {teamId} / teamName : {teamName} / badgeCode : {badgeCode} /  tier : {tier} ";
}
