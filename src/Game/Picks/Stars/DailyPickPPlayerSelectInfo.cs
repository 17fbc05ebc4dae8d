namespace Game;

/// <summary>The player pick of one game and club: its candidates while choosing, and its four places.</summary>
public class DailyPickPPlayerSelectInfo(JsonNode? data)
{
    public const string Choosing = "PLAYER", Sent = "BETTING", Running = "PLAY", Result = "RESULT";
    public const int Slots = 4;

    public readonly string type = JsonUtils.GetString(data, "type"), status = JsonUtils.GetString(data, "status");
    public readonly List<DailyPickPFielder> players = DailyPickPPlayerList.Read(JsonUtils.GetNode(data, "players"));
    /// <summary>By their numbers; empty places hold none.</summary>
    public readonly DailyPickPSelectedFielder?[] slots = ReadSlots(data);
    public readonly DailyPickPitcher? vsSp = JsonUtils.GetNode(data, "vsSp") is { } pitcher ? new(pitcher) : null;
    public readonly ulong betFinishTime = JsonUtils.GetULong(data, "betFinishTime"), refreshDate = JsonUtils.GetULong(data, "refreshDate");
    public readonly DailyPickLobbyDateInfo date = new(JsonUtils.GetNode(data, "date"));
    public int gameNo = JsonUtils.GetInt(data, "gameNo");
    public string teamCode = "";

    public bool IsChoosing => type == Choosing;
    public bool IsCalculatingState => status is "FINISHED" or "CANCELED" or "SUSPENDED";
    public bool HasEmptyFielder => slots.Contains(null);
    public int SumOfDp => slots.Sum(s => s?.Dp ?? 0);
    /// <summary>Twice as much for each place after the first.</summary>
    public int Multiplier => slots.Count(s => s is not null) is > 0 and var filled ? 1 << filled - 1 : 0;

    static DailyPickPSelectedFielder?[] ReadSlots(JsonNode? data)
    {
        var places = new DailyPickPSelectedFielder?[Slots];
        foreach (var slot in JsonUtils.GetList(data, "slots", s => s))
            if (JsonUtils.GetInt(slot, "no") is >= 1 and <= Slots and var no)
                places[no - 1] = new(new(JsonUtils.GetNode(slot, "player")), JsonUtils.GetText(slot, "recordType"), JsonUtils.GetBool(slot, "success"));
        return places;
    }

    /// <summary>Nobody is picked twice for the same.</summary>
    public bool IsSelectedRecordType(int personId, string recordType) => slots.Any(s => s?.player.personId == personId && s.recordType == recordType);
}

/// <summary>A player in his place, and what he is picked for.</summary>
public sealed record DailyPickPSelectedFielder(DailyPickPFielder player, string recordType, bool isSuccess = false)
{
    public int Dp => player.GetSelectedRecordLp(recordType);
}

/// <summary>A pick whose evening is over.</summary>
public sealed class DailyPickPResult(JsonNode? data) : DailyPickPPlayerSelectInfo(data)
{
    public readonly int lp = JsonUtils.GetInt(JsonUtils.GetNode(data, "reward"), "lp"), originalLp = JsonUtils.GetInt(JsonUtils.GetNode(data, "reward"), "originalLp");
}
