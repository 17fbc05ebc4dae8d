namespace Game;

/// <summary>A place for one card in training.</summary>
public sealed class InstructSlot
{
    public readonly int slotNo, playerId;
    public readonly ulong endDate, finishableDate;
    public readonly string status;
    public readonly InstructResult? instructResult;
    public readonly int version;

    public InstructSlot(JsonNode? data)
    {
        (slotNo, status) = (JsonUtils.GetInt(data, "slotNo"), data.GetOrDefault("status", InstructInfo.INSTRUCT_SLOT_STATUS_EMPTY));
        version = Math.Max(1, JsonUtils.GetInt(data, "version"));
        if (status is not (InstructInfo.INSTRUCT_SLOT_STATUS_DOING or InstructInfo.INSTRUCT_SLOT_STATUS_INSTRUCTED)) return;
        playerId = JsonUtils.GetInt(data, "playerId");
        (endDate, finishableDate) = (JsonUtils.GetULong(data, "endDate"), JsonUtils.GetULong(data, "finishableDate"));
        if (JsonUtils.GetNode(data, "result") is { } result) instructResult = new(result);
    }

    public override string ToString() =>
        $"[InstructSlot] :  / slotNo : {slotNo} / playerId : {playerId} / endDate : {endDate} / finishableDate : {finishableDate} / instructResult : {instructResult} / version : {version}";
}
