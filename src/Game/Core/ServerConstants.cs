namespace Game;

/// <summary>The tuning values as the server sent them, and the lists made from them.</summary>
sealed class ServerConstants
{
    static readonly int[] defaultFilterOveralls = [40, 50, 55, 60, 65, 70, 75, 80];
    static readonly string[] defaultFilterTeamCodes = ["BAL", "BOS", "CHW", "CLE", "DET", "NYY", "TB", "TOR"];
    static readonly int[] defaultFilterYears = [.. Enumerable.Range(2003, 14)];

    readonly JsonObject everSent = [];
    readonly Dictionary<string, int> numbers = [];             // already parsed: overall ratings ask for them all the time
    JsonNode? latest;

    public readonly List<int> filterOveralls = [], filterYears = [], filterSeasonYear = [], skillMileage = [], upgradeProbs = [];
    public readonly List<string> filterTeamCodes = [];
    public FamilyTeamCodes? familyTeamCodes;
    public FilterTeamYears? filterTeamYears;
    public readonly Dictionary<string, string> communityUrls = [];
    public readonly Dictionary<int, string> potentialGradeInfos = [], potentialGradeInfos_ultimate = [];
    public readonly Dictionary<int, (int price, int prob)> potentialCostProbInfos = [], potentialCostProbInfos_ultimate = [];
    public float weightScale, injuryOverall;
    public int previewStartYear = 2020;
    public bool isResetReportPopupCreate = true;
    public string agreedReportTicket = "";

    /// <summary>What the last answer says, where a missing member counts as 0; until the first answer the given value holds.</summary>
    public int Sent(string key, int first) => latest is null ? first : Number(latest, key);

    /// <summary>What any answer said last; until one has the member the given value holds.</summary>
    public int Kept(string key, int first) => everSent.ContainsKey(key) ? Number(everSent, key) : first;

    public string KeptText(string key) => JsonUtils.GetText(everSent, key);

    /// <summary>None until the first answer.</summary>
    public JsonNode? Latest => latest;

    int Number(JsonNode data, string key) => numbers.TryGetValue(key, out int n) ? n : numbers[key] = JsonUtils.GetInt(data, key);

    /// <summary>An answer without any leaves those of the session as they are.</summary>
    public void Read(JsonNode? data)
    {
        if (data is null && latest is not null) return;
        latest = data ?? new JsonObject();
        numbers.Clear();
        foreach (var (key, value) in latest.AsObject()) if (value is not null) everSent[key] = value.DeepClone();

        weightScale = JsonUtils.GetFloat(data, "weightScale");
        injuryOverall = JsonUtils.GetFloat(data, "injuryOverall");
        if (JsonUtils.GetInt(data, "previewStartYear") is not 0 and var year) previewStartYear = year;

        ReadFilter(filterOveralls, defaultFilterOveralls, "filterOveralls", JsonUtils.GetInts);
        ReadFilter(filterTeamCodes, defaultFilterTeamCodes, "filterTeamCodes", (all, key) => JsonUtils.GetList(all, key, code => $"{code}"));
        ReadFilter(filterYears, defaultFilterYears, "filterYears", JsonUtils.GetInts);
        if (JsonUtils.IsNotNull(data, "filterYears")) filterYears.Reverse();           // the newest first
        if (JsonUtils.IsNotNull(data, "filterSeasonYears")) Replace(filterSeasonYear, JsonUtils.GetInts(data, "filterSeasonYears"));
        if (JsonUtils.GetNode(data, "familyTeamCodes") is { } families) familyTeamCodes = new(families, filterTeamCodes);
        if (JsonUtils.GetNode(data, "filterTeamYears") is { } teamYears) filterTeamYears = new(teamYears, filterTeamCodes);
        if (JsonUtils.IsNotNull(data, "skillMileage")) Replace(skillMileage, JsonUtils.GetCounts(data, "skillMileage").Values);
        if (JsonUtils.IsNotNull(data, "upgradeProbs")) Replace(upgradeProbs, JsonUtils.GetInts(data, "upgradeProbs"));

        communityUrls.Clear();
        foreach (var (language, key) in new[] { ("JA", "communityUrlJa"), ("EN", "communityUrlEn"), ("KO", "communityUrlKo"), ("TW", "communityUrlTw") })
            communityUrls[language] = JsonUtils.GetText(data, key);

        ReadPotential(JsonUtils.GetNode(data, "potentialStats"), potentialGradeInfos, potentialCostProbInfos);
        ReadPotential(JsonUtils.GetNode(data, "ultimatePotentialStats"), potentialGradeInfos_ultimate, potentialCostProbInfos_ultimate);
    }

    // A list as long as the first one counts as that one.
    void ReadFilter<T>(List<T> list, T[] first, string key, Func<JsonNode?, string, List<T>> read)
    {
        if (JsonUtils.IsNotNull(latest, key))
        {
            Replace(list, read(latest, key));
            list.Sort();
        }
        else if (list.Count != first.Length)
        {
            list.Clear();
            list.AddRange(first);
        }
    }

    static void Replace<T>(List<T> list, IEnumerable<T> values)
    {
        list.Clear();
        list.AddRange(values);
    }

    // What the new data doesn't name stays.
    static void ReadPotential(JsonNode? data, Dictionary<int, string> grades, Dictionary<int, (int, int)> costs)
    {
        if (JsonUtils.GetArray(data, "grades") is { Count: > 0 } sent)
        {
            foreach (var grade in sent)
                if (JsonUtils.GetString(grade, "grade") is not "null" and var name) grades[JsonUtils.GetInt(grade, "statCnt")] = name;
            grades[0] = nameof(GameConstant.PotentialGrade.un).ToUpperInvariant();
        }
        foreach (var stat in JsonUtils.GetArray(data, "stats") ?? [])
            costs[JsonUtils.GetInt(stat, "statNo")] = (JsonUtils.GetInt(stat, "price"), JsonUtils.GetInt(stat, "prob"));
    }
}
