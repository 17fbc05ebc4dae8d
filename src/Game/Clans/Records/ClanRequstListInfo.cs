namespace Game;

/// <summary>The applications that the club has sent.</summary>
public sealed class ClanRequstListInfo(JsonNode? data)
{
    public readonly List<ClanWaitInfo> info = JsonUtils.GetNode(data, "waitInfos") is JsonArray all ? [.. all.Select(w => new ClanWaitInfo(w))] : [];
    public readonly int maxApplicantCnt = JsonUtils.GetInt(data, "maxApplicantCnt");
}
