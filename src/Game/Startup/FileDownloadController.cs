namespace Game;

/// <summary>Fetches the files of a patch, several at once, and puts everything in its place.</summary>
public sealed partial class FileDownloadController : SingletonBehaviour<FileDownloadController>
{
    const int maxDownloadPool = 5, minDownloadPool = 2, FailuresForSmallerPool = 5, MostTries = 4;
    const float Pause = .5f;                    // seconds before a failed file is tried again, longer each time

    ResourceUpdateController.OnMsgCallback? m_onMsg;
    int downloadedFileCount, downLoadFailCount;

    public bool AutoStart { get; set; }

    static ResUpdateList List => ResUpdateList.Instance;

    static List<ResourceFile> Files => [.. Enumerable.Range(0, List.GetTotalCnt()).Select(i => List.GetResourceFile(i)!)];

    public void Init()
    {
        AutoStart = true;
        backgroundHandler = new();
        backgroundHandler.SetDownloadPath(Stage.Current.Device.DataFolder + BackgroundFolder);
    }

    public void SetOnMsg(ResourceUpdateController.OnMsgCallback? callback) => m_onMsg = callback;

    /// <summary>Fetches all that waits. What fails again and again stays in the list, and the player is asked what to do.</summary>
    public async Task StartForegroundDownload()
    {
        if (StartupController.Instance is var title && title != null) title.StartTitleRolling();
        var files = Files;
        var indexQueue = new Queue<ResourceFile>(files.Where(f => !f.IsDownloaded));
        var tries = new Dictionary<ResourceFile, int>();
        var downloadTasks = new Dictionary<Task<Delivery.Outcome>, ResourceFile>();
        (downloadedFileCount, downLoadFailCount) = (files.Count - indexQueue.Count, 0);
        while (indexQueue.Count > 0 || downloadTasks.Count > 0)
        {
            while (indexQueue.Count > 0 && downloadTasks.Count < Math.Max(maxDownloadPool - downLoadFailCount / FailuresForSmallerPool, minDownloadPool))
            {
                var next = indexQueue.Dequeue();
                downloadTasks.Add(DownloadSingleFile(next, tries.GetValueOrDefault(next) * Pause), next);
            }
            var done = await Own(Task.WhenAny(downloadTasks.Keys));
            downloadTasks.Remove(done, out var file);
            var outcome = await done;
            if (outcome == Delivery.Outcome.Done) continue;
            LegacyLog.Log("i download fail");
            downLoadFailCount++;
            tries[file!] = tries.GetValueOrDefault(file!) + 1;
            if (outcome == Delivery.Outcome.Missing && file!.priority != ResourceFile.Bundle) List.Postpone(file);
            else if (tries[file!] < MostTries && outcome != Delivery.Outcome.DiskFault) indexQueue.Enqueue(file!);
            else
            {
                if (downloadTasks.Count > 0) await Own(Task.WhenAll(downloadTasks.Keys));       // what is on its way may still arrive
                ResourceUpdateController.Instance.Tell(outcome);
                return;
            }
        }
        downloadedFileCount = 0;
        await TakeOver(UnCompressAssetBundles, StartCaching);
    }

    // All files are here: the client takes over the server's manifest and texts, and unpacks what is packed.
    async Task TakeOver(Func<Task> unpack, ResourceUpdateController.DecompressCallback end)
    {
        var bundles = AssetBundleUpdateManager.Instance;
        if (bundles != null && !await bundles.OnUpdateLocalManifestFile())
        {
            ResourceUpdateController.Instance.Tell(Delivery.Outcome.NoAnswer);
            return;
        }
        LegacyLog.Log("DownloadComplete ");
        DataParser.Instance.ParseData();
        if (bundles != null) bundles.ClearNeedDownloadAssetBundleList();
        if (ConfigureManager.UseAssetBundleCustomCompress) await unpack();
        List.WaitListClear();
        List.Flush(true);
        KivUtils.UnusedAssets();
        if (FileIOManager.CheckResoruces() is { Count: > 0 } jobs) await ResourceUpdateController.Instance.FileDecompressPhase(jobs, end);
        else end();
    }

    static string PlaceOf(ResourceFile file) =>
        file.priority == ResourceFile.Bundle ? $"assetBundle/{ConfigureManager.CurrentPlatformName}/{file.filename}" : file.filename;

    async Task<Delivery.Outcome> DownloadSingleFile(ResourceFile file, float pause)
    {
        if (pause > 0) await RealSeconds(pause);
        bool isBundle = file.priority == ResourceFile.Bundle;
        var name = PlaceOf(file);
        var delivery = new Delivery(file.URL, AppContext.Instance.ResPath, name)
        {
            Size = file.filesize, BundleHash = isBundle ? AssetBundleUpdateManager.Instance.HashOf(file.filename) : null,
        };
        var outcome = await Own(Stage.Current.Work(delivery.Run()));
        if (outcome != Delivery.Outcome.Done)
        {
            Stage.Log($"{file.URL}: {outcome}, {delivery.Fault}");
            return outcome;
        }
        LegacyLog.Log("Download : " + name);
        downloadedFileCount++;
        file.IsDownloaded = ConfigureManager.ReStartApp = true;
        m_onMsg?.Invoke(new ResUpdateProgressMsg(downloadedFileCount, List.GetTotalCnt(), file.priority, file.filename));
        if (isBundle) return outcome;           // they aren't in the list's file
        try
        {
            List.Flush();
            return outcome;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Stage.Log(e.Message);
            return Delivery.Outcome.DiskFault;
        }
    }

    /// <summary>Unpacks bundles that still are as they were served, one a frame.</summary>
    public async Task UnCompressAssetBundles()
    {
        if (List.Empty) return;
        ConfigureManager.CurrentPatchState = PATCH_STATE.UNCOMPRESS;
        string folder = ConfigureManager.AssetBundlesLocalPath, back = folder + "/back";
        for (int i = 0; i < List.GetTotalCnt(); i++)
        {
            var file = List.GetResourceFile(i)!;
            if (file.priority != ResourceFile.Bundle || new FileInfo($"{folder}/{file.filename}") is not { Exists: true } bundle) continue;
            if (FileIOManager.IsPlain(bundle.FullName)) continue;
            FileIOManager.DeCompressLZMAfromFileInfo(bundle, back);
            m_onMsg?.Invoke(new ResUpdateProgressMsg(i, List.GetTotalCnt(), ResourceFile.Unpacking, file.filename));
            await NextFrame();
        }
        FileIOManager.DeleteDirectory(back, true);
    }

    /// <summary>After a patch at the start the game begins anew by itself; while somebody plays, he is told first.</summary>
    public void StartCaching()
    {
        ConfigureManager.CurrentPatchState = PATCH_STATE.DONE;
        Indicator.Instance.hide();
        var title = StartupController.Instance;
        if (ConfigureManager.ReStartApp && title != null) Stage.Current.Device.Restart();
        else if (ConfigureManager.ReStartApp) RestartInfoPopup.create(true, false);
        else if (title != null) title.StartCaching();
        else m_onMsg?.Invoke(new(MSG_TYPE.RES_UPDATE_FINISHED));
    }
}
