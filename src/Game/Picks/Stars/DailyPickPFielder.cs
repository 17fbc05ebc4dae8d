using System.Globalization;

namespace Game;

/// <summary>A fielder who can be picked, with his last week, his last month, and what each of his deeds is worth.</summary>
public sealed class DailyPickPFielder(JsonNode? data) : DailyPickPlayer(data)
{
    /// <summary>What players are picked for, in the order of all lists.</summary>
    public static readonly string[] RecordTypes = ["HIT", "HR", "BB", "SB"];

    readonly JsonNode? worth = JsonUtils.GetNode(data, "recordValue");
    /// <summary>Deeds at which he is the best of those who play.</summary>
    public readonly HashSet<string> bestRecords = [];
    public readonly bool yesterdayAppeared = JsonUtils.GetBool(data, "yesterdayAppeared");
    public readonly DailyPickFielderRecord pRecord = new(JsonUtils.GetNode(data, "record")), pTotalRecord = new(JsonUtils.GetNode(data, "totalRecord"));

    public int GetSelectedRecordLp(string recordType) => RecordTypes.Contains(recordType) ? JsonUtils.GetInt(worth, recordType.ToLowerInvariant()) : 0;
}

public sealed class DailyPickFielderRecord(JsonNode? data)
{
    public readonly int game = JsonUtils.GetInt(data, "game"), ab = JsonUtils.GetInt(data, "ab"), rbi = JsonUtils.GetInt(data, "rbi");
    public readonly string avg = JsonUtils.GetText(data, "avg"), obp = JsonUtils.GetText(data, "obp"), slg = JsonUtils.GetText(data, "slg");
    readonly Dictionary<string, int> counts = DailyPickPFielder.RecordTypes.ToDictionary(t => t, t => JsonUtils.GetInt(data, t.ToLowerInvariant()));

    public int Of(string recordType) => counts[recordType];

    /// <summary>What decides between equals.</summary>
    public double RateOf(string recordType) => double.TryParse(recordType switch { "HIT" => avg, "HR" => slg, _ => obp }, CultureInfo.InvariantCulture, out double rate) ? rate : 0;
}

/// <summary>The candidates in the order in which they are offered: the best of each deed, who played yesterday, then the others.</summary>
public static class DailyPickPPlayerList
{
    const int LIMIT_LOW_RECORD = 2;

    public static List<DailyPickPFielder> Read(JsonNode? players)
    {
        var list = JsonUtils.GetList(players, p => new DailyPickPFielder(p)).OrderByDescending(p => p.yesterdayAppeared).ThenBy(p => PlayerUtils.getLastName(p.name), LanguageManager.Instance.Collation.GetStringComparer(CompareOptions.None)).ToList();
        foreach (var type in new[] { "BB", "SB", "HR", "HIT" })
        {
            var best = list.Where(p => p.yesterdayAppeared).OrderByDescending(p => p.pRecord.Of(type)).ThenByDescending(p => p.pRecord.RateOf(type)).ThenBy(p => p.pRecord.ab).ThenBy(p => p.personId).FirstOrDefault();
            if (best is null || best.pRecord.Of(type) < LIMIT_LOW_RECORD) continue;
            if (best.bestRecords.Count == 0)
            {
                list.Remove(best);
                list.Insert(0, best);
            }
            best.bestRecords.Add(type);
        }
        return list;
    }
}
