namespace Game;

/// <summary>Today's auction.</summary>
public sealed class PsBoard(JsonNode? data)
{
    public const string BIDDING = "BIDDING", FINISHED = "FINISHED", CLOSED = "CLOSED", PREV = "PREV", SUCCESS = "SUCCESS", FAILED = "FAILED", NONE = "NONE";

    public readonly string status = JsonUtils.GetString(data, "status");
    public readonly ulong endTime = JsonUtils.GetULong(data, "endTime");
    public readonly List<PsPlayer> psPlayers = JsonUtils.GetList(data, "psPlayers", p => new PsPlayer(p));
}
