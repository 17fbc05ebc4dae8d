namespace Game;

/// <summary>Which day of the clans' league it is, and until when.</summary>
public sealed class CvCHeaderInfo(JsonNode? data)
{
    public readonly int year = JsonUtils.GetInt(data, "year"), seasonNo = JsonUtils.GetInt(data, "seasonNo"), weekNo = JsonUtils.GetInt(data, "weekNo"), matchNo = JsonUtils.GetInt(data, "matchNo");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate"), nowDate = JsonUtils.GetULong(data, "nowDate");
    public readonly bool isplayAvailableTime = JsonUtils.GetBool(data, "playAvailableTime");
}
