using System.Text.Json;

namespace Game;

// The update, once a start: asks for the versions of all tables, reads those that are kept and still current, and fetches the
// others one after the other. Each language keeps its own.
partial class MetaInfoManager
{
    const string Unsupported = "UNSUPPORTED_META";

    readonly List<MetaInfo> _metaVersionList = [];
    /// <summary>Still to fetch; the first one is on its way.</summary>
    readonly List<string> _requestMetaList = [];
    Action? m_finished;
    int m_run;                                  // another language begins anew; what comes for the old one is dropped

    public void LoadMeta(Action? finished = null)
    {
        m_finished = finished;
        _metaVersionList.Clear();
        _requestMetaList.Clear();
        m_run++;
        GetMetaVersion();
    }

    void GetMetaVersion() => Ask((success, error, onMsg) => KivNetAPI.GetMetaVersion(this, success, error, onMsg), ProcessMetaVersion);

    void Ask(Action<KivNetAPI.SuccessCallback, KivNetAPI.ErrorCallback, KivNetAPI.OnMsgCallback> request, Action<JsonNode> process)
    {
        int run = m_run;
        request(data =>
        {
            if (run == m_run) process(data);
        }, (errorCode, _) => run != m_run || ProcessError(errorCode), _ =>
        {
            if (run == m_run) Ask(request, process);
        });
    }

    void ProcessMetaVersion(JsonNode data)
    {
        _metaVersionList.AddRange(JsonUtils.GetList(data, v => new MetaInfo(v)));
        CheckMetaVersion();
        Proceed();
    }

    // Guide missions are always fetched: what they ask for changes without a new version.
    void CheckMetaVersion()
    {
        foreach (var version in _metaVersionList)
        {
            var kept = ReadMeta(version.metaKey);
            if (kept is null) LegacyLog.Log("meta is null. add requestList. key : " + version.metaKey);
            if (kept is not null && new MetaInfo(kept).metaHash == version.metaHash && version.metaKey != METAINFO_KEY_GUIDE_MISSION) ParseMeta(version.metaKey, kept);
            else _requestMetaList.Add(version.metaKey);
        }
    }

    void Proceed()
    {
        LegacyLog.LogWarning(_requestMetaList.Count > 0 ? "Fetching the latest meta info from the server." : "There is no new meta info to fetch.");
        if (_requestMetaList is [var key, ..]) RequestMetaInfo(key);
        else if (m_finished is { } finished) finished();
        else if (StartupController.Instance != null) StartupController.Instance.onMsg(new(MSG_TYPE.RES_META_UPDATE_FINISHED));
    }

    void RequestMetaInfo(string key) => Ask((success, error, onMsg) => KivNetAPI.GetMetaInfo(this, key, success, error, onMsg), ProcessMetaInfo);

    // An answer without a key belongs to no table and would come again and again.
    void ProcessMetaInfo(JsonNode data)
    {
        var key = JsonUtils.GetText(data, "key");
        if (key != "")
        {
            WriteMeta(key, data);
            ParseMeta(key, data);
        }
        RemoveAtFrontRequestMetaList();
        Proceed();
    }

    bool ProcessError(string errorCode)
    {
        if (errorCode != Unsupported) return false;
        RemoveAtFrontRequestMetaList();
        Proceed();
        return true;
    }

    void RemoveAtFrontRequestMetaList()
    {
        if (_requestMetaList.Count > 0) _requestMetaList.RemoveAt(0);
        else LegacyLog.LogWarning("_requestMetaList.Count is 0 !!! ");
    }

    // ---- kept tables

    public string GetKeyAddedLanguage(string key) => key + GetStrLanguage();
    public string GetStrLanguage() => "_" + LanguageManager.Instance.getCurrentLangType();

    // They are long, so they have a file of their own.
    static Settings Kept => Stage.Current.Device.SettingsOf("tables");

    /// <summary>Keeps a table's answer as it came, with its key and version.</summary>
    public void WriteMeta(string key, JsonNode data) => Kept.Set(GetKeyAddedLanguage(key), data.ToJsonString());

    /// <summary>Makes the table from what is kept.</summary>
    public void ParseMeta(string key)
    {
        if (ReadMeta(key) is { } kept) ParseMeta(key, kept);
    }

    // A table that cannot be read leaves the one before in place, and the next start fetches it.
    void ParseMeta(string key, JsonNode data)
    {
        try
        {
            if (Build(key, data) is { } table) tables[key] = table;
        }
        catch (Exception e) when (e is FormatException or ArgumentException or InvalidOperationException or OverflowException)
        {
            Forget(key, e);
        }
    }

    JsonNode? ReadMeta(string key)
    {
        KivUserDefault.Instance.Clear(GetKeyAddedLanguage(key));             // where older versions kept it
        if (Kept.GetText(GetKeyAddedLanguage(key)) is not { Length: > 0 } text) return null;
        try
        {
            return JsonNode.Parse(text);
        }
        catch (JsonException e)
        {
            Forget(key, e);
            return null;
        }
    }

    void Forget(string key, Exception e)
    {
        Kept.Delete(GetKeyAddedLanguage(key));
        Stage.Log($"the table {key} cannot be read: {e.Message}");
    }
}
