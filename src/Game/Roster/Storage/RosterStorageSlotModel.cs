namespace Game;

/// <summary>A locker for a line-up: full, empty, or one to buy.</summary>
public sealed class RosterStorageSlotModel(JsonNode? data)
{
    public const string ROSTER_STORAGE_SLOT_STATUS_OK = "OK", ROSTER_STORAGE_SLOT_STATUS_EMPTY = "EMPTY", ROSTER_STORAGE_SLOT_STATUS_EXTENDABLE = "EXTENDABLE";

    public readonly int no = JsonUtils.GetInt(data, "no"), extendCash = JsonUtils.GetInt(data, "extendCash");
    /// <summary>What the club would have with it.</summary>
    public readonly int overall = JsonUtils.GetInt(data, "overall");
    /// <summary>The note on it.</summary>
    public readonly string name = JsonUtils.GetText(data, "name"), status = JsonUtils.GetText(data, "status");
    /// <summary>One of its players has gone, so it can't be used any more.</summary>
    public readonly bool isOver = JsonUtils.GetBool(data, "isOver");
    /// <summary>The club plays with it already.</summary>
    public readonly bool isInUse = JsonUtils.GetBool(data, "isInUse");
    public readonly Deck deck = new() { year = JsonUtils.GetInt(data, "deckYear"), teamCode = JsonUtils.GetText(data, "deckTeamCode"), grade = JsonUtils.GetText(data, "deckGrade") };

    public static List<RosterStorageSlotModel> getList(JsonNode? data) => data is JsonArray slots ? [.. slots.Select(s => new RosterStorageSlotModel(s))] : [];
}
