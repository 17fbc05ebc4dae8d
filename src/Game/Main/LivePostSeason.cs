namespace Game;

/// <summary>When the real leagues play their post season.</summary>
public sealed class LivePostSeason(JsonNode? data)
{
    public readonly ulong startTime = JsonUtils.GetULong(data, "startTime"), endTime = JsonUtils.GetULong(data, "endTime");

    public bool IsPostSeason() => startTime <= (ulong)GameData.Instance.ServerTime && (ulong)GameData.Instance.ServerTime <= endTime;
}
