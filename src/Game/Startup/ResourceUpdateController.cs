namespace Game;

/// <summary>Brings the resources up to date: asks for the list, compares the bundles, lets the player agree to a large download, and has it fetched.</summary>
public sealed class ResourceUpdateController : SingletonBehaviour<ResourceUpdateController>
{
    public delegate void OnMsgCallback(Msg msg);
    public delegate void DecompressCallback();

    const int FewFiles = 2;

    OnMsgCallback? m_onMsg;
    FileDownloadController m_fileDownloadController = null!;
    UpdateInfo? m_pUpdateInfo;
    bool m_bResListReceived, areBundlesCompared, isUpdating;

    static ResUpdateList List => ResUpdateList.Instance;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_fileDownloadController = Node.Add<FileDownloadController>();
    }

    protected override void OnStart()
    {
        ActiveUser.Instance.requestStoragePermission();
        ActiveUser.Instance.initActiveUser(OnAgreed);
    }

    void OnAgreed()
    {
        NativeManager.Instance.SignIn();
        PatchStart();
    }

    public void SetInfo(OnMsgCallback callback)
    {
        m_onMsg = callback;
        m_fileDownloadController.SetOnMsg(callback);
    }

    public FileDownloadController getFileDownloadController() => m_fileDownloadController;

    // ---- the list

    public void PatchStart()
    {
        m_fileDownloadController.Init();
        m_fileDownloadController.AutoStart = false;
        m_bResListReceived = areBundlesCompared = false;
        RequestList();
    }

    void RequestList() => KivNetAPI.GetUpdateResources(this, List.getVersion(), PrepareServerPatchList, onMsg);

    public void PrepareServerPatchList(JsonNode data) => Try(() => TakeList(data)).Forget(this);

    async Task TakeList(JsonNode data)
    {
        ConfigureManager.CurrentPatchState = PATCH_STATE.PREPARE;
        m_pUpdateInfo = JsonUtils.GetNode(data, "updateInfo") is JsonObject { Count: > 0 } info ? new(info) : null;
        List.Sync(JsonUtils.GetNode(data, "resList"));
        if (JsonUtils.IsNotNull(data, "clientResUrl")) ConfigureManager.AssetBundlesResURL = JsonUtils.GetString(data, "clientResUrl");
        if (JsonUtils.GetNode(data, "buildData") is { } build && JsonUtils.IsNotNull(build, "dist")) ConfigureManager.BuildNumberString = JsonUtils.GetString(build, "dist");
        m_bResListReceived = true;
        if (m_pUpdateInfo is null) await PrepareClientPatchList();
        else UpdateInfoPopup.create(m_pUpdateInfo, onMsg, true);
    }

    // ---- what has to be fetched

    public async Task PrepareClientPatchList()
    {
        if (AssetBundleUpdateManager.Instance == null) new Node(nameof(AssetBundleUpdateManager)).Add<AssetBundleUpdateManager>().m_onMsg = m_onMsg;
        if (!await AssetBundleUpdateManager.Instance!.PrepareUpdateAssetBundle(ConfigureManager.AssetBundleServerPath, ConfigureManager.AssetBundlesLocalPath, false))
        {
            Tell(Delivery.Outcome.NoAnswer);
            return;
        }
        areBundlesCompared = true;
        MergePatchList();
        bool asks = List.IsFirst || !m_fileDownloadController.AutoStart && NeedShowDownloadConfirm();
        ObserverCenter.Instance.Publish(asks ? MESSAGE_TYPE.TITLE_HAVE_DATA : MESSAGE_TYPE.TITLE_EMPTY_DATA);
        if (asks) showPatchDownloadConfirm(); else PatchFileUpdateStart();
    }

    public void MergePatchList()
    {
        ConfigureManager.CurrentPatchState = PATCH_STATE.MERGE;
        var bundles = AssetBundleUpdateManager.Instance;
        foreach (var (name, hash) in bundles.m_NeedDownloadAssetBundleNamesList.Zip(bundles.m_NeedDownloadAssetBundleHashList))
            List.WaitListAdd(new(ResourceFile.Bundle, name, 0, Build.CLIENT_VER, hash, $"{ConfigureManager.AssetBundleServerPath}/{name}"));
    }

    public bool NeedShowDownloadConfirm() => List.GetTotalCnt() > FewFiles || AssetBundleUpdateManager.Instance.m_NeedDownloadAssetBundleNamesList.Count > 0;

    public void showPatchDownloadConfirm() => ResDownloadConfirm.create(PatchFileUpdateStart, true, List.GetTotalMegaBytes().ToString());

    // ---- fetching it

    /// <summary>While a run is under way, another one would write the same files.</summary>
    public void PatchFileUpdateStart()
    {
        if (!isUpdating) Try(UpdateOnce).Forget(this);
    }

    async Task UpdateOnce()
    {
        isUpdating = true;
        try
        {
            await Update();
        }
        finally
        {
            isUpdating = false;
        }
    }

    async Task Update()
    {
        if (ConfigureManager.OnBackgroundDownloadModule)
        {
            m_fileDownloadController.StartBackgroundDownLoad(List.GetUpdateURLs(), List.GetUpdateHashes());
            return;
        }
        if (!List.Empty)
        {
            await m_fileDownloadController.StartForegroundDownload();
            return;
        }
        List.Flush();
        if (AssetBundleUpdateManager.Instance is var bundles && bundles != null) await bundles.OnUpdateLocalManifestFile();
        DataParser.Instance.ParseData();
        if (FileIOManager.CheckResoruces() is { Count: > 0 } jobs)
        {
            if (StartupController.Instance is var title && title != null) title.StartTitleRolling();
            await FileDecompressPhase(jobs, null);
            return;
        }
        ConfigureManager.CurrentPatchState = PATCH_STATE.DONE;
        StartCaching();
    }

    /// <summary>Unpacks the bundles, one a frame.</summary>
    public async Task FileDecompressPhase(Dictionary<FileInfo, string> jobs, DecompressCallback? callback)
    {
        int done = 0;
        foreach (var (file, back) in jobs)
        {
            if (StartupController.Instance is var title && title != null) title.updateStatus(LoadType.CONFIRM_UPDATE_RESOURCE, done, jobs.Count);
            FileIOManager.DeCompressLZMAfromFileInfo(file, back);
            done++;
            await NextFrame();
        }
        if (callback is not null) callback(); else StartCaching();
    }

    public void StartCaching()
    {
        if (StartupController.Instance is var title && title != null) title.StartCaching();
        else m_onMsg?.Invoke(new(MSG_TYPE.RES_UPDATE_FINISHED));
    }

    // ---- when something fails

    /// <summary>Runs a step that can be tried again.</summary>
    internal async Task Try(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Stage.Log(e.Message);
            Tell(Delivery.Outcome.DiskFault);
        }
        catch (Exception e) when (e is InvalidDataException or FormatException or InvalidOperationException)         // the last two for lists
        {
            Stage.Log(e.Message);
            Tell(Delivery.Outcome.Damaged);
        }
    }

    /// <summary>Says what the player can do: make room, or see to the connection. Then the rest is fetched. The popup of an update while somebody plays stays open below: the update ends with it.</summary>
    internal void Tell(Delivery.Outcome outcome)
    {
        Indicator.Instance.hide();
        if (outcome == Delivery.Outcome.DiskFault) DefaultErrorPopup.create(Texts.Of("Startup_DiskFull"), false, m => onMsg(m), null, true);
        else DownloadErrorPopup.create(false, m => onMsg(m), true);
    }

    /// <summary>Goes on after a notice, or tries again what has failed.</summary>
    public void onMsg(Msg msg)
    {
        if (this == null) ResUpdatePopup.create();              // while somebody played, the notice took its place
        else if ((MSG_TYPE)msg.msgType == MSG_TYPE.CLIENT_UPDATE_CANCEL) PatchFileUpdateStart();
        else if ((MSG_TYPE)msg.msgType != MSG_TYPE.SERVER_ERROR) return;
        else if (!m_bResListReceived) RequestList();
        else if (!areBundlesCompared) Try(PrepareClientPatchList).Forget(this);
        else PatchFileUpdateStart();
    }
}
