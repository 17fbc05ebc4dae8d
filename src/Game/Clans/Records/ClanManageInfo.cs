namespace Game;

/// <summary>What the master may change.</summary>
public sealed class ClanManageInfo(JsonNode? data)
{
    public readonly Clan clan = new(JsonUtils.GetNode(data, "clan"));
    public readonly int changeNameCash = JsonUtils.GetInt(data, "changeNameCash"), changeStadiumCash = JsonUtils.GetInt(data, "changeStadiumCash"), stadiumId = JsonUtils.GetInt(data, "stadiumId"),
        applicantCnt = JsonUtils.GetInt(data, "applicantCnt");
    public readonly List<Stadium> stadiums = JsonUtils.GetList(data, "stadiums", s => new Stadium(s));
}
