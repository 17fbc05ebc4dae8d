using Game.BackgroundDownload;

namespace Game;

// The other way to fetch a patch: all files come into a folder first, and are then put in their places. `OnBackgroundDownloadModule`
// turns it on.
public sealed partial class FileDownloadController
{
    const string BackgroundFolder = "/download";

    BackgroundDownloadHandler backgroundHandler = new();
    bool isDownloadStarted;
    int mTotalFileCount, DownCount;

    protected override void OnUpdate()
    {
        if (isDownloadStarted) backgroundHandler.DownloadDataUpdate();
    }

    protected override void OnDestroy() => backgroundHandler.StopDownload();

    public void StartBackgroundDownLoad(List<string> Urls, List<string> Hashes)
    {
        LegacyLog.Log("StartBackgroundDownLoad Called");
        if (StartupController.Instance is var title && title != null) title.StartTitleRolling();
        (mTotalFileCount, DownCount) = (Urls.Count, 0);
        if (Urls.Count == 0 || Hashes.Count == 0)
        {
            LegacyLog.Log("there is nothing to fetch");
            if (FileIOManager.CheckResoruces() is { Count: > 0 } jobs) ResourceUpdateController.Instance.FileDecompressPhase(jobs, OnMsgSetUpdateFinished).Forget(this);
            else OnMsgSetUpdateFinished();
            return;
        }
        if (Urls.Count != Hashes.Count)
        {
            LegacyLog.LogError("Urls.Count != Hashes.Count Failed");
            return;
        }
        backgroundHandler.RemoveTempFile();
        backgroundHandler.DownloadStart(Urls, DelegateDownloadingFile, DelegateDownloadComplete, DelegateDownloadError, DelegateSessionComplete);
        isDownloadStarted = true;
    }

    void OnMsgSetUpdateFinished() => m_onMsg?.Invoke(new(MSG_TYPE.RES_UPDATE_FINISHED));

    void DelegateDownloadingFile(long written, long total) { }

    void DelegateDownloadComplete(string location, string fileName)
    {
        DownCount++;
        if (List.GetResourceFile(DownCount - 1) is not { } file) return;
        (file.IsDownloaded, ConfigureManager.ReStartApp) = (true, true);
        if (DownCount == mTotalFileCount) m_onMsg?.Invoke(new ResUpdateProgressMsg(1, 1, ResourceFile.Other, fileName));
        else m_onMsg?.Invoke(new ResUpdateProgressMsg(DownCount, mTotalFileCount, file.priority, file.filename));
    }

    void DelegateDownloadError(int errorCode)
    {
        KivUtils.StopDownloadTasks();
        isDownloadStarted = false;
        foreach (var file in Files) file.IsDownloaded = false;             // none is in its place yet
        DownloadErrorPopup.create(true, msg => ResourceUpdateController.Instance.onMsg(msg), true);
        Stage.Log($"the download ended: {(ErrorCodeSymbol)errorCode}");
    }

    void DelegateSessionComplete(bool isFinished)
    {
        LegacyLog.Log("DelegateSessionComplete :" + isFinished);
        if (isFinished) ResourceUpdateController.Instance.Try(AssetsMoveToCache).Forget(this);
        else LegacyLog.Log("the download was stopped.");
    }

    async Task AssetsMoveToCache()
    {
        Indicator.Instance.show();
        foreach (var path in Directory.GetFiles(backgroundHandler.GetDownloadPath()))
        {
            FileIOManager.FileCopy(path, AppContext.Instance.ResPath + PlaceOf(Path.GetFileName(path)));
            File.Delete(path);
            await NextFrame();
        }
        backgroundHandler.RemoveTempFile();
        await TakeOver(UnZipResources, AssetPatchCompleted);
    }

    // ZIP files wait together until they are extracted.
    static string PlaceOf(string name) =>
        name.Contains(".zip", StringComparison.OrdinalIgnoreCase) ? $"{AppContext.Instance.ResDirName}/{name}"
        : Files.Find(f => Path.GetFileName(f.filename) == name) is { } file ? PlaceOf(file) : throw new InvalidDataException($"nobody has asked for \"{name}\"");

    async Task UnZipResources()
    {
        await UnCompressAssetBundles();
        var (root, folder) = (AppContext.Instance.ResPath, AppContext.Instance.ResPath + AppContext.Instance.ResDirName);
        if (!Directory.Exists(folder)) return;
        ConfigureManager.CurrentPatchState = PATCH_STATE.UNCOMPRESS;
        var zips = Directory.GetFiles(folder).Where(f => f.Contains(".zip", StringComparison.OrdinalIgnoreCase)).ToList();
        for (int i = 0; i < zips.Count; i++)
        {
            ZipUtil.Unzip(zips[i], root);
            File.Delete(zips[i]);
            m_onMsg?.Invoke(new ResUpdateProgressMsg(i, zips.Count, ResourceFile.Unpacking, Path.GetFileName(zips[i])));
            await NextFrame();
        }
    }

    void AssetPatchCompleted()
    {
        LegacyLog.Log("Asset Patch Completed");
        isDownloadStarted = false;
        StartCaching();
    }
}
