namespace Game;

/// <summary>A player's season in the league or on the ladder, by the names of its records.</summary>
public sealed class PlayerRecord
{
    public static readonly string[] g_fielderRecordNames =
    [
        "batG", "batAb", "batAvg", "batObp", "batSlg", "batOps", "batRisp", "batHit", "bat2b", "bat3b", "batHr",
        "batSh", "batRbi", "batR", "batSo", "batBb", "batBbPerK", "batSb", "batCs", "batE", "batGdp"
    ];
    public static readonly string[] g_fielderRecordLabels =
    [
        "경기", "타수", "타율", "출루율", "장타율", "OPS", "RISP", "안타", "2루타", "3루타", "홈런",
        "희생타", "타점", "득점", "삼진", "4구", "BB/K", "도루", "도루자", "실책", "병살타"
    ];
    public static readonly string[] g_fielderRecordFormats =
    [
        "%d", "%d", "%.3f", "%.3f", "%.3f", "%.3f", "%.3f", "%d", "%d", "%d", "%d",
        "%d", "%d", "%d", "%d", "%d", "%.2f", "%d", "%d", "%d", "%d"
    ];
    public static readonly string[] g_pitcherRecordNames =
    [
        "pitG", "pitEra", "pitIp", "pitW", "pitL", "pitH", "pitS", "pitR", "pitEr", "pitK", "pitBb",
        "pitHit", "pitHr", "pitWhip", "pitQs", "pitOavg", "pitOslg", "pitOrisp", "pitKPerG", "pitBbPerG", "pitBs"
    ];
    public static readonly string[] g_pitcherRecordLabels =
    [
        "경기", "방어율", "이닝", "승", "패", "홀드", "세이브", "실점", "자책점", "탈삼진", "4구",
        "피안타", "피홈런", "WHIP", "QS", "OAVG", "OSLG", "ORISP", "K/9", "BB/9", "BS"
    ];
    public static readonly string[] g_pitcherRecordFormats =
    [
        "%d", "%.2f", "%.1f", "%d", "%d", "%d", "%d", "%d", "%d", "%d", "%d",
        "%d", "%d", "%.3f", "%d", "%.3f", "%.3f", "%.3f", "%.2f", "%.2f", "%d"
    ];

    public int playerId;
    public readonly Dictionary<string, string> strValues = [];
    public readonly Dictionary<string, int> intValues = [];
    public readonly Dictionary<string, float> floatValues = [];
    /// <summary>In the order in which they were added.</summary>
    public readonly List<string> floatKeys = [];

    public PlayerRecord() { }

    public PlayerRecord(JsonNode? data)
    {
        void Ints(params ReadOnlySpan<string> keys)
        {
            foreach (var key in keys) addIntValueIfExist(data, key);
        }
        void Floats(params ReadOnlySpan<string> keys)
        {
            foreach (var key in keys) addFloatValueIfExist(data, key);
        }

        playerId = JsonUtils.GetInt(data, "playerId");
        Ints("batG", "batAb");
        Floats("batAvg", "batObp", "batSlg", "batOps", "batRisp");
        Ints("batHit", "bat2b", "bat3b", "batHr", "batSh", "batSf", "batRbi", "batR");
        int strikeouts = addIntValue(data, "batSo"), walks = addIntValue(data, "batBb");
        addFloatValue("batBbPerK", strikeouts < 1 ? 0 : (float)walks / strikeouts);
        Ints("batSb", "batCs", "batE", "batGdp", "pitG");
        Floats("pitEra");
        int outs = JsonUtils.GetInt(data, "pitIp");
        addFloatValue("pitIp", (float)(outs / 3 + outs % 3 * .1));          // 20 outs are shown as 6.2 innings
        Ints("pitW", "pitL", "pitH", "pitS", "pitR", "pitEr", "pitK", "pitBb", "pitHit", "pitHr");
        Floats("pitWhip");
        Ints("pitQs");
        Floats("pitOavg", "pitOslg", "pitOrisp", "pitKPerG", "pitBbPerG");
        Ints("pitBs");
    }

    public int addIntValue(JsonNode? data, string key) => intValues[key] = JsonUtils.GetInt(data, key);
    public void addIntValueIfExist(JsonNode? data, string key) => addIntValue(data, key);
    public void addIntValue(string key, int value) => intValues[key] = value;

    public float addFloatValue(JsonNode? data, string key)
    {
        float value = JsonUtils.GetFloat(data, key);
        addFloatValue(key, value);
        return value;
    }

    public void addFloatValueIfExist(JsonNode? data, string key) => addFloatValue(data, key);

    public void addFloatValue(string key, float value)
    {
        floatValues[key] = value;
        floatKeys.Add(key);
    }

    public bool isFloatValue(string key) => floatKeys.Contains(key);
}
