namespace Game;

/// <summary>
/// The game's texts by id. They came with the game and are the same that labels show; a downloaded table is laid over them, so
/// that an old one never hides the texts of a newer game.
/// </summary>
public sealed class DataParser : SingletonBehaviour<DataParser>
{
    const string LabelFile = "labels/labels.json", LiveMentFile = "liveMent/LiveMent.json";
    static readonly string[] columns = [StringData.koStr, StringData.twStr, StringData.jaStr, StringData.esStr, StringData.enStr];

    readonly List<StringData> _liveMentStringDataList = [];
    bool hasDownloaded;

    public static new DataParser Instance => GetOrCreateInstance();

    /// <summary>The commentary, in the order of its file.</summary>
    public IReadOnlyList<StringData> LiveMentList => _liveMentStringDataList;

    static LabelTable Table => Stage.Current.Content.Labels;

    protected override void OnStart() => ParseData();

    /// <summary>Reads what was downloaded, again after each download.</summary>
    public void ParseData()
    {
        ParseStringData();
        parsingLiveMentData();
    }

    /// <summary>The text in the current language; the id itself if there is none.</summary>
    public string getStringById(string id) => Table.Find(id) ?? id;

    public string getStringByIdForceLanguage(string id, DeviceLanguage language) => Table.Find(id, LanguageManager.getLangTypeBySystemLang(language)) ?? id;

    /// <summary>All languages of a text, or nothing.</summary>
    public StringData? GetStringData(string id)
    {
        if (Table.Find(id) is not null) return new(column => column == StringData.idStr ? id : Table.Find(id, column));
        LegacyLog.LogWarning("String ID null : " + id);
        return null;
    }

    public string GetStringByStringData(StringData data) => data.In(getCurrentLangType());

    public DeviceLanguage getCurrentLangType() => LanguageManager.Instance.CurrentLangType;

    public StringData? getLiveMentDataById(string id) => _liveMentStringDataList.Find(m => m.ID == id);
    public string getLiveMentLocalizeById(string id) => getLiveMentDataById(id)?.In(LanguageManager.Instance.CurrentLangType) ?? id;

    public void Debug_StringData() => LegacyLog.Log($"string Datas count : {Table.Ids.Count()} {string.Join(", ", Table.Ids)}");

    void ParseStringData()
    {
        var rows = Download(LabelFile);
        if (hasDownloaded) Stage.Current.Content.ResetLabels();
        hasDownloaded = rows is not null;
        if (rows is not null) Table.Set(columns, rows.Select(r => (string[])[r.ID!, r.KO!, r.TW!, r.JA!, r.ES!, r.EN!]));
    }

    void parsingLiveMentData()
    {
        AppContext.Instance.SetResType(AppContext.RES_TYPE.RES_TYPE_IPHONE_RETINA);
        if (Download(LiveMentFile) is not { } rows) return;
        _liveMentStringDataList.Clear();
        _liveMentStringDataList.AddRange(rows);
    }

    // Nothing if it wasn't downloaded or cannot be read: then the texts stay as they are.
    static List<StringData>? Download(string file)
    {
        var path = AppContext.Instance.ResPath + file;
        if (!File.Exists(path)) return null;
        try
        {
            return [.. JsonNode.Parse(ScrambledText.Read(File.ReadAllBytes(path)))!.AsArray().Select(r => new StringData(r))];
        }
        catch (Exception e) when (e is IOException or System.Text.Json.JsonException or InvalidOperationException)
        {
            Stage.Log($"{file} cannot be read: {e.Message}");
            return null;
        }
    }
}
