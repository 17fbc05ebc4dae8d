namespace Game;

/// <summary>Where a challenge stands, as the server said last.</summary>
public sealed class LiveEventCurrent(JsonNode? data)
{
    public enum Status { NONE, NOT_AVAILABLE, NO_MATCHES, CREATING, NOT_CREATED, CREATED, PLAYING, FINISHED, REWARD }

    public readonly string key = JsonUtils.GetString(data, "scId");
    public readonly Status status = LiveEventNames.Read<Status>(data, "status");
    /// <summary>Seconds until the server is asked again.</summary>
    public readonly int checkDelay = Math.Max(1, JsonUtils.GetInt(data, "checkDelay"));

    public int ChallengeId => int.TryParse(key, out int id) ? id : 0;
    public bool HasNoMatches => status is Status.NO_MATCHES or Status.NOT_CREATED;
}
