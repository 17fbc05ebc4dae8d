namespace Game;

/// <summary>What the daily pick's first page shows.</summary>
public sealed class DailyPickLobbyInfo(JsonNode? data)
{
    public readonly bool existReward = JsonUtils.GetBool(data, "existReward");
    public readonly DailyPickPredictStatusInfo wtpStatus = new(JsonUtils.GetNode(data, "wtp")), prpStatus = new(JsonUtils.GetNode(data, "prp"));
    public readonly int lp = JsonUtils.GetInt(data, "lp");
    public readonly DailyPickLobbyDateInfo date = new(JsonUtils.GetNode(data, "date"));
    public readonly ulong shopResetDate = JsonUtils.GetULong(data, "shopResetDate"), lastScheduleTime = JsonUtils.GetULong(data, "lastScheduleTime");
    /// <summary>When the results come, or the next day's games.</summary>
    public readonly ulong refreshDate = JsonUtils.GetULong(data, "refreshDate");
    public readonly DailyPickRankInfo wtpRank = new(JsonUtils.GetNode(data, "wtpRank"));
    public readonly DailyPickEventInfo events = new(data);
}

/// <summary>The day of the games, from Monday, 1, to Sunday, 7.</summary>
public sealed class DailyPickLobbyDateInfo(JsonNode? data)
{
    public readonly int year = JsonUtils.GetInt(data, "year"), month = JsonUtils.GetInt(data, "month"), day = JsonUtils.GetInt(data, "day"), dayOfWeek = JsonUtils.GetInt(data, "dayOfWeek");
}

/// <summary>Whether one of the picks is open, or has a result that nobody has seen.</summary>
public sealed class DailyPickPredictStatusInfo(JsonNode? data)
{
    public readonly string status = JsonUtils.GetString(data, "status");
    public readonly ulong endDate = JsonUtils.GetULong(data, "time");

    /// <summary>Until the last game begins.</summary>
    public bool IsAvailable => status == "AVAILABLE" && (endDate == 0 || !KivUtils.IsEndRemainTime(endDate));
    public bool IsResult => status == "RESULT";
    public bool IsEmpty => status == "EMPTY";

    public override string ToString() => $"[DailyPickPredictStatusInfo] :  / status : [{status}] / endDate : [{endDate}]";
}

public sealed class DailyPickRankInfo(JsonNode? data)
{
    public readonly int rank = JsonUtils.GetInt(data, "rank"), rankPer = JsonUtils.GetInt(data, "rankPer");

    public string GetRankType() => rank > 0 ? "TRUE" : rank == 0 && rankPer >= 1 ? "FALSE" : "NONE";
}

/// <summary>Days on which points count more.</summary>
public sealed class DailyPickEventInfo(JsonNode? data)
{
    readonly Dictionary<string, float> ratios = JsonUtils.GetList(data, "events", e => e).GroupBy(e => JsonUtils.GetString(e, "eventType")).ToDictionary(e => e.Key, e => JsonUtils.GetFloat(e.First(), "ratio"));

    /// <summary>In percent; 0 without an event.</summary>
    public float ClubRatio => ratios.GetValueOrDefault("WTP_SUCCESS");
}
