namespace Game;

/// <summary>The clans to choose from, and how many applications are out.</summary>
public sealed class ClanViewData
{
    public readonly List<Clan> clans = [];
    public int applicantCnt, maxApplicantCnt;

    public void loadClans(JsonNode? list)
    {
        clans.Clear();
        if (list is JsonArray all) clans.AddRange(all.Select(c => new Clan(c)));
    }

    public void loadRecommandInfo(JsonNode? data)
    {
        if (JsonUtils.GetNode(data, "recommends") is JsonArray recommended) loadClans(recommended);
        (applicantCnt, maxApplicantCnt) = (JsonUtils.GetInt(data, "applicantCnt"), JsonUtils.GetInt(data, "maxApplicantCnt"));
    }
}
