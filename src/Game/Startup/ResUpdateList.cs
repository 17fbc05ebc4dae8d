using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>
/// The resource files that are still to be fetched. They are kept in a small file, so that a patch that was cut off goes on with
/// the next start.
/// </summary>
public sealed class ResUpdateList
{
    const int HashLength = 8;
    const string Wait = "[wait]", Fail = "[fail]";

    readonly List<ResourceFile> m_waitFiles = [], m_failFiles = [];
    string m_version = "0", m_urlStorage = "";
    bool m_isFirst;

    public ResUpdateList() => Load();

    public static ResUpdateList Instance => Stage.Current.One<ResUpdateList>();

    /// <summary>There was no list before this run.</summary>
    public bool IsFirst => m_isFirst;
    public bool Empty => m_waitFiles.Count == 0;

    public string getVersion() => m_version;
    public int GetTotalCnt() => m_waitFiles.Count;
    public ResourceFile? GetResourceFile(int index) => m_waitFiles.ElementAtOrDefault(index);
    public List<string> GetUpdateURLs() => m_waitFiles.ConvertAll(f => f.URL);
    public List<string> GetUpdateHashes() => m_waitFiles.ConvertAll(f => f.hash);

    public int WaitListAdd(ResourceFile file)
    {
        m_waitFiles.Add(file);
        return m_waitFiles.Count;
    }

    public void WaitListClear() => m_waitFiles.Clear();

    /// <summary>Whole mebibytes, at least one.</summary>
    public int GetTotalMegaBytes()
    {
        long total = m_waitFiles.Sum(f => (long)f.filesize);
        if (AssetBundleUpdateManager.Instance is var bundles && bundles != null) total += bundles.GetAssetBundleDownloadLength(bundles.m_NeedDownloadAssetBundleNamesList);
        return (int)Math.Max(1, total >> 20);
    }

    /// <summary>Takes over the server's list when it is another one. What was still to be fetched follows it.</summary>
    public void Sync(JsonNode? list)
    {
        var version = JsonUtils.GetULong(list, "version").ToString(CultureInfo.InvariantCulture);
        bool overwrite = JsonUtils.GetBool(list, "overwrite");
        m_waitFiles.RemoveAll(f => f.priority == ResourceFile.Bundle);          // they are compared anew
        if (overwrite)
        {
            m_waitFiles.Clear();
            m_failFiles.Clear();
        }
        if (JsonUtils.IsNotNull(list, "urlStorage")) m_urlStorage = JsonUtils.GetString(list, "urlStorage");
        if (overwrite || version != m_version)
        {
            m_failFiles.AddRange(m_waitFiles);
            m_waitFiles.Clear();
            foreach (var data in JsonUtils.GetArray(list, "files") ?? [])
            {
                string filename = JsonUtils.GetString(data, "filename"), ver = JsonUtils.GetString(data, "ver");
                m_waitFiles.RemoveAll(f => f.filename == filename);         // two at once would write over each other
                Add(m_waitFiles, new(JsonUtils.GetInt(data, "priority"), filename, JsonUtils.GetInt(data, "filesize"), ver,
                    filename.Contains(".zip", StringComparison.OrdinalIgnoreCase) ? filename : $"{ver}_{filename}", UrlOf(filename, ver)));
            }
            m_version = version;                // of a list that was read to its end
        }
        else foreach (var data in JsonUtils.GetArray(list, "files") ?? [])
        {
            string filename = JsonUtils.GetString(data, "filename"), ver = JsonUtils.GetString(data, "ver");
            var file = new ResourceFile(JsonUtils.GetInt(data, "priority"), filename, JsonUtils.GetInt(data, "filesize"), ver, $"{ver}_{filename}", UrlOf(filename, ver));
            if (IsDamaged(file) && !m_waitFiles.Exists(f => f.filename == filename)) Add(m_waitFiles, file);
        }
        // A file that is listed anew must not be followed by its older self, and the server may have moved.
        m_waitFiles.AddRange(m_failFiles.Where(old => !m_waitFiles.Exists(f => f.filename == old.filename)).ToList());
        m_failFiles.Clear();
        foreach (var file in m_waitFiles) file.URL = UrlOf(file.filename, file.ver);
        AppContext.Instance.setUrlStorage(m_urlStorage);
        Flush();
    }

    // Scripts and texts, without which nobody gets in. Their version begins their hash.
    static bool IsDamaged(ResourceFile file)
    {
        if (file.priority is not (ResourceFile.Script or ResourceFile.Other) || file.filename.Contains(".zip", StringComparison.OrdinalIgnoreCase)) return false;
        if (InnerPath.Of(AppContext.Instance.ResPath, file.filename) is not { } path) return false;
        if (!File.Exists(path)) return true;
        var data = File.ReadAllBytes(path);
        return file.filesize > 0 && data.Length != file.filesize
            || file.ver.Length == HashLength && !Convert.ToHexStringLower(SHA256.HashData(data)).StartsWith(file.ver, StringComparison.Ordinal);
    }

    string UrlOf(string filename, string ver) => $"{m_urlStorage}/{ver}/{filename}";

    /// <summary>For a file that the server hasn't got now: this start goes on without it, the next one asks again.</summary>
    public void Postpone(ResourceFile file)
    {
        m_waitFiles.Remove(file);
        m_failFiles.Add(file);
    }

    // ---- the file: version, address, "0", then four lines for each file

    public string getResListFilename(string typeName)
    {
        var context = AppContext.Instance;
        return $"{context.ResPath}resUpdateList_{(typeName == "" ? context.ResTypeName : typeName)}_v3.dat";
    }

    /// <summary>Without what has arrived, and without bundles, which every start compares anew.</summary>
    public void Flush(bool isForced = false)
    {
        var text = new StringBuilder($"{m_version}\n{m_urlStorage}\n0\n{Wait}\n");
        void Write(ResourceFile file) => text.Append(CultureInfo.InvariantCulture, $"{file.priority}\n{file.filename}\n{file.filesize}\n{file.ver}\n");
        foreach (var file in m_waitFiles) if (file.priority != ResourceFile.Bundle && !file.IsDownloaded) Write(file);
        text.Append(Fail + "\n");
        foreach (var file in m_failFiles) Write(file);
        FileIOManager.FileSave(getResListFilename(""), text.ToString());
    }

    void Load()
    {
        var path = getResListFilename("");
        var lines = File.Exists(path) ? File.ReadAllLines(path) : null;
        if (lines is null) ConfigureManager.ReStartApp = m_isFirst = true;
        if (lines is not { Length: >= 3 }) return;
        (m_version, m_urlStorage, m_isFirst) = (lines[0], lines[1], lines[2] == "1");
        var section = m_failFiles;
        for (int i = 3; i < lines.Length; i++)
        {
            if (lines[i] == "") continue;
            if (lines[i] is Wait or Fail) section = lines[i] == Wait ? m_waitFiles : m_failFiles;
            else if (i + 3 < lines.Length)
            {
                if (int.TryParse(lines[i], out int priority) && int.TryParse(lines[i + 2], out int size))
                    Add(section, new(priority, lines[i + 1], size, lines[i + 3], lines[i + 1], UrlOf(lines[i + 1], lines[i + 3])));
                else m_version = "0";           // damaged: the server's list counts as new
                i += 3;
            }
        }
        AppContext.Instance.setUrlStorage(m_urlStorage);
    }

    // A name that leads out of the resource folder is no resource.
    static void Add(List<ResourceFile> files, ResourceFile file)
    {
        if (InnerPath.Of(AppContext.Instance.ResPath, file.filename) is not null) files.Add(file);
        else Stage.Log($"\"{file.filename}\" leads out of the resource folder and is refused");
    }
}
