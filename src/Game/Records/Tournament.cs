namespace Game;

/// <summary>A tournament's timetable. Dates are milliseconds of the server's clock, periods seconds.</summary>
public sealed class Tournament
{
    static readonly string[] members = ["year", "no", "baseDate", "totalStartDate", "totalEndDate", "firstApplyTime", "firstApplyPeriod", "secondApplyTime", "playingPeriod", "roundPeriod", "maxRoundNo", "typeName", "today", "tmTypeCode"];

    public int year, no;
    /// <summary>When the first round begins.</summary>
    public long baseDate;
    public long totalStartDate, totalEndDate;
    /// <summary>The first application begins with the tournament, the second ends with the first round.</summary>
    public int firstApplyTime, firstApplyPeriod, secondApplyTime;
    /// <summary>A round's games are played in its first part.</summary>
    public int playingPeriod, roundPeriod;
    public int maxRoundNo;
    public string typeName = "", tmTypeCode = "";
    public bool isToday, isPrevDay;
    /// <summary>The own club has entered, or has voted for the winner.</summary>
    public bool applied, voted;

    public Tournament() { }

    public Tournament(JsonNode? data) => SetData(data);

    public void SetData(JsonNode? data)
    {
        int Int(string key) => JsonUtils.GetInt(data, key);
        long Date(string key) => (long)JsonUtils.GetULong(data, key);

        (year, no, baseDate, totalStartDate, totalEndDate) = (Int("year"), Int("no"), Date("baseDate"), Date("totalStartDate"), Date("totalEndDate"));
        (firstApplyTime, firstApplyPeriod, secondApplyTime) = (Int("firstApplyTime"), Int("firstApplyPeriod"), Int("secondApplyTime"));
        (playingPeriod, roundPeriod, maxRoundNo) = (Int("playingPeriod"), Int("roundPeriod"), Int("maxRoundNo"));
        (typeName, tmTypeCode) = (JsonUtils.GetText(data, "typeName"), JsonUtils.GetText(data, "tmTypeCode"));
        (isToday, isPrevDay) = (JsonUtils.GetBool(data, "today"), JsonUtils.GetBool(data, "prevDay"));
        (applied, voted) = (JsonUtils.GetBool(data, "applied"), JsonUtils.GetBool(data, "voted"));
    }

    /// <summary>Whether nothing is missing that its screens need.</summary>
    public static bool IsWhole(JsonNode? data) => data is JsonObject tournament && members.All(tournament.ContainsKey);

    /// <summary>Which cup it is played for.</summary>
    public string Cup => tmTypeCode.Split('_')[0].ToUpperInvariant();

    public int GetMaxTeamCnt() => 1 << maxRoundNo;

    /// <summary>How many clubs a round has.</summary>
    public int GetMaxSlotNo(int roundNo) => 1 << (maxRoundNo - roundNo + 1);

    /// <summary>From 1; the last one stays when all is over. -1 before the first.</summary>
    public int GetRoundNo(long time) => time < baseDate ? -1 : (int)Math.Min(maxRoundNo, 1 + (roundPeriod == 0 ? 0 : (time - baseDate) / (roundPeriod * 1000L)));

    /// <summary>When the next opponents are known: with the draw, and as each round is decided; 0 after the last one.</summary>
    public long GetNextDecision(long time) =>
        Enumerable.Range(0, Math.Clamp(maxRoundNo, 0, 30)).Select(round => baseDate + (round * (long)roundPeriod + playingPeriod) * 1000).Prepend(baseDate).FirstOrDefault(decision => decision > time);

    public TmStatus GetStatus(long time)
    {
        if (time < totalStartDate) return TmStatus.TM_STATUS_FIRST_APPLY_WAIT;
        if (time >= totalEndDate) return TmStatus.TM_STATUS_FINISHED;
        if (time < baseDate)
            return time >= baseDate - secondApplyTime * 1000L ? TmStatus.TM_STATUS_SECOND_APPLY
                : time < totalStartDate + firstApplyPeriod * 1000L ? TmStatus.TM_STATUS_FIRST_APPLY : TmStatus.TM_STATUS_SECOND_APPLY_WAIT;
        long round = roundPeriod * 1000L, since = time - baseDate;
        if (since >= round * maxRoundNo) return TmStatus.TM_STATUS_REWARD;
        return since % round < playingPeriod * 1000L ? TmStatus.TM_STATUS_PLAYING : TmStatus.TM_STATUS_ROUND_END;
    }

    public override string ToString() => $"[Tournament] :  / year : [{year}] / no : [{no}] / baseDate : [{baseDate}] / totalStartDate : [{totalStartDate}] / totalEndDate : [{totalEndDate}]"
        + $" / firstApplyTime : [{firstApplyTime}] / firstApplyPeriod : [{firstApplyPeriod}] / secondApplyTime : [{secondApplyTime}] / playingPeriod : [{playingPeriod}]"
        + $" / roundPeriod : [{roundPeriod}] / maxRoundNo : [{maxRoundNo}] / typeName : [{typeName}] / isToday : [{isToday}] / isPrevDay : [{isPrevDay}] / tmTypeCode : [{tmTypeCode}]";
}
