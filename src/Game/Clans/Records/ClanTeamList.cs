namespace Game;

/// <summary>The members as their master sees them.</summary>
public sealed class ClanTeamList(JsonNode? data)
{
    public readonly Clan clan = new(JsonUtils.GetNode(data, "clan"));
    public readonly List<ClanTeam> teams = JsonUtils.GetList(data, "teams", t => new ClanTeam(t));
    public readonly int applicantCnt = JsonUtils.GetInt(data, "applicantCnt");

    public int subMasterCnt => teams.Count(t => t.managerType == ClanTeam.TYPE_SUBMASTER);
}
