namespace Game;

/// <summary>The clubs that would like to join.</summary>
public sealed class ClanApplicantList(JsonNode? data)
{
    public readonly List<ClanApplicant> applicants = JsonUtils.GetList(data, "applicants", a => new ClanApplicant(a));
    public readonly Clan clan = new(JsonUtils.GetNode(data, "clan"));
}
