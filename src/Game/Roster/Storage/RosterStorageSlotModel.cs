namespace Game;

/// <summary>A locker for a line-up: full, empty, or one to buy.</summary>
public sealed class RosterStorageSlotModel(JsonNode? data)
{
    public const string ROSTER_STORAGE_SLOT_STATUS_OK = "OK", ROSTER_STORAGE_SLOT_STATUS_EMPTY = "EMPTY", ROSTER_STORAGE_SLOT_STATUS_EXTENDABLE = "EXTENDABLE";

    public readonly int no = JsonUtils.GetInt(data, "no"), extendCash = JsonUtils.GetInt(data, "extendCash");
    /// <summary>The note on it.</summary>
    public readonly string name = TextOf(data, "name"), status = TextOf(data, "status");
    public readonly Deck deck = new() { year = JsonUtils.GetInt(data, "deckYear"), teamCode = TextOf(data, "deckTeamCode"), grade = TextOf(data, "deckGrade") };

    public static List<RosterStorageSlotModel> getList(JsonNode? data) => data is JsonArray slots ? [.. slots.Select(s => new RosterStorageSlotModel(s))] : [];

    static string TextOf(JsonNode? data, string key) => JsonUtils.GetString(data, key) is var text and not "null" ? text : "";
}
