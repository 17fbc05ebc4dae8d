namespace Game;

/// <summary>Where the game's files lie, and what happens when the player comes back to it.</summary>
public sealed class AppContext : SingletonBehaviour<AppContext>
{
    public enum RES_TYPE { RES_TYPE_IPHONE, RES_TYPE_IPHONE_RETINA }

    string m_urlStorage = "";
    float m_aniSpeed;

    public static new AppContext Instance => GetOrCreateInstance();

    public RES_TYPE ResType { get; set; }
    public string ResDirName { get; set; } = "";
    public string ResTypeName { get; set; } = "";
    /// <summary>The folder of downloaded resources and save files, with a slash at its end.</summary>
    public string ResPath { get; set; } = "";
    public string? Location { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetResType(RES_TYPE.RES_TYPE_IPHONE_RETINA);
    }

    // The session may have ended meanwhile.
    protected override void OnPause(bool paused)
    {
        if (!paused && !GameContext.Instance.isPreventAuthRefresh()) GameContext.Instance.setAuthRefresh(true);
    }

    public void SetResType(RES_TYPE resType)
    {
        ResType = resType;
        (ResDirName, ResTypeName) = resType switch
        {
            RES_TYPE.RES_TYPE_IPHONE => ("iphone", "IPHONE"),
            RES_TYPE.RES_TYPE_IPHONE_RETINA => ("iphonehd", "IPHONE_RETINA"),
            _ => (ResDirName, ResTypeName),
        };
        ResPath = GetPathForDocuments() + ResDirName + "/";
    }

    /// <summary>The folder that holds the device's data folder, with a slash at its end.</summary>
    public string GetPathForDocuments()
    {
        var folder = Stage.Current.Device.DataFolder;
        return folder[..(folder.LastIndexOf('/') + 1)];
    }

    public string GetFullResPath(string path) => ResPath + path;
    public string GetResourcePath(string fullPathWithFileName) => ResPath + fullPathWithFileName;

    /// <summary>For names that may come from a server: an error when they lead out of the resource folder.</summary>
    public string GetInnerPath(string path) =>
        InnerPath.Of(ResPath, path) ?? throw new UnauthorizedAccessException($"\"{path}\" leads out of the resource folder");

    public string GetPathForStreamingAssets() => Stage.Current.Content.Folder.Replace('\\', '/') + "/";

    public string LoadStreamingAssets(string path) => LoadFileWWW(path);

    /// <summary>The text of a file or an address, which the game waits for; empty when it can't be had.</summary>
    public string LoadFileWWW(string path)
    {
        try
        {
            if (!Uri.TryCreate(path, UriKind.Absolute, out var address) || address.IsFile) return File.ReadAllText(address?.LocalPath ?? path);
            using var limit = new CancellationTokenSource(KivUtils.downloadLimit);
            using var answer = Web.Client.Send(new(HttpMethod.Get, address), limit.Token);
            using var text = new StreamReader(answer.EnsureSuccessStatusCode().Content.ReadAsStream());
            return text.ReadToEnd();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or HttpRequestException or OperationCanceledException or NotSupportedException)
        {
            LegacyLog.LogError(e.Message);
            return "";
        }
    }

    public void setUrlStorage(string url) => m_urlStorage = url;
    public string getUrlStorage() => m_urlStorage;
    public void setAniSpeed(float speed) => m_aniSpeed = speed;
    public float getAniSpeed() => m_aniSpeed;
}
