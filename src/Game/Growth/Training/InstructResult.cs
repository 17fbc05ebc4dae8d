namespace Game;

/// <summary>What a training has done to a card, and whether it can be tried again.</summary>
public sealed class InstructResult(JsonNode? data)
{
    public readonly TeamPlayer oldPlayer = new(JsonUtils.GetNode(data, "oldPlayer")), newPlayer = new(JsonUtils.GetNode(data, "newPlayer"));
    public readonly List<string> listStat = [.. (JsonUtils.GetArray(data, "stats") ?? []).Where(s => s is not null).Select(s => s!.ToString())];
    public readonly int retryCash = JsonUtils.GetInt(data, "retryCash");
    public readonly int remainRetryCnt = JsonUtils.GetInt(data, "remainRetryCnt"), maxRetryCnt = JsonUtils.GetInt(data, "maxRetryCnt");
    public readonly int totalInstructStat = JsonUtils.GetInt(data, "totalInstructStat"), slotNo = JsonUtils.GetInt(data, "slotNo");

    public override string ToString() =>
        $"[InstructResult] :  / oldPlayer : {oldPlayer} / newPlayer : {newPlayer} / retryCash : {retryCash} / remainRetryCnt : {remainRetryCnt}"
        + $" / maxRetryCnt : {maxRetryCnt} / totalInstructStat : {totalInstructStat} / slotNo : {slotNo} ";
}
