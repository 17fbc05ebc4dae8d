namespace Game;

/// <summary>The week of the clans' league, day by day.</summary>
public sealed class CvCMatchClosedInfo(JsonNode? data)
{
    public readonly List<CvCHistoryInfo> histories = JsonUtils.GetList(data, "histories", h => new CvCHistoryInfo(h));
    public readonly int clanId = JsonUtils.GetInt(data, "clanId"), rank = JsonUtils.GetInt(data, "rank");
    public readonly ulong lastChatTime = JsonUtils.GetULong(data, "lastChatTime");
    public bool reward = JsonUtils.GetBool(data, "reward"), hasSeasonReward = JsonUtils.GetBool(data, "seasonReward");
    public readonly CvCHeaderInfo header = new(JsonUtils.GetNode(data, "header"));
    public readonly string clanName = JsonUtils.GetText(data, "clanName");
}
