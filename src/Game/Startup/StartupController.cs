namespace Game;

/// <summary>Leads from the title to the login: resources, bundles, tables, scripts, and the state of the account platform.</summary>
public sealed partial class StartupController : CommonLayer
{
    sealed class Registration
    {
        public StartupController? One;
    }

    bool m_bRestart, m_bUninstallWait, bStartUpdate;
    ResourceUpdateController? m_resourceUpdateController;
    TitleLoading m_titleLoading = null!;
    (LoadType Type, int Curr, int Total) status;

    /// <summary>None once the title has gone.</summary>
    public static StartupController Instance => Stage.Current.One<Registration>().One!;

    protected override void OnCreate()
    {
        base.OnCreate();
        Stage.Current.One<Registration>().One = this;
        m_titleLoading = Node.Get<TitleLoading>()!;
    }

    protected override void OnDestroy()
    {
        EndResourceUpdate();
        base.OnDestroy();
    }

    protected override void OnUpdate()
    {
        if (!bStartUpdate || !m_bUninstallWait) return;
        m_bUninstallWait = false;
        checkResourceUpdate();
    }

    public void SetInfo()
    {
        m_bRestart = m_bUninstallWait = bStartUpdate = false;
        status = (LoadType.CONFIRM_UPDATE_RESOURCE, 0, 0);
        m_titleLoading.SetLabelVer(GameContext.Instance.getClientVer() ?? "");
        AfterCheckModel();
    }

    /// <summary>For a loading panel that came later than the first step.</summary>
    internal void ShowStatus() => m_titleLoading.SetLabelConf(status.Type);

    // ---- an older game

    public void AfterCheckModel()
    {
        if (VersionCheckWrapper.isAppInstalled()) OldAppUninstallConfirm.create("oldAppUninstallConfirm", onOldAppUninstallConfirm, onOldAppUninstallCancel, true, false);
        else checkResourceUpdate();
    }

    void onOldAppUninstallConfirm()
    {
        m_bUninstallWait = bStartUpdate = true;
        VersionCheckWrapper.removeApp();
    }

    void onOldAppUninstallCancel() => checkResourceUpdate();

    // ---- resources

    public void checkResourceUpdate()
    {
        if (ResourceUpdateController.Instance == null) Templates.Current.Create(nameof(ResourceUpdateController));
        m_resourceUpdateController = ResourceUpdateController.Instance!;
        m_resourceUpdateController.SetInfo(onMsg);
    }

    public void onMsg(Msg msg)
    {
        switch ((MSG_TYPE)msg.msgType)
        {
            case MSG_TYPE.RES_UPDATE_PROGRESS when msg is ResUpdateProgressMsg progress:
                ConfigureManager.CurrentPatchState = PATCH_STATE.DOWNLOADING;
                updateStatus(ResourceFile.GetMsg(progress.priority), progress.curr, progress.total);
                if (!m_bRestart && progress.priority is ResourceFile.Interface or ResourceFile.InterfaceToo) ConfigureManager.ReStartApp = m_bRestart = true;
                break;
            case MSG_TYPE.RES_UPDATE_FINISHED:
                ConfigureManager.CurrentPatchState = PATCH_STATE.DONE;
                Indicator.Instance.hide();
                if (m_resourceUpdateController != null) m_resourceUpdateController.getFileDownloadController().AutoStart = false;
                StartCaching();
                break;
            case MSG_TYPE.RES_META_UPDATE_FINISHED: downloadFinish(); break;
            case MSG_TYPE.SERVER_ERROR: requestStartup(); break;
            case MSG_TYPE.BACK_BTN_CLICK: QuitConfirm.create(false); break;
        }
    }

    public void updateStatus(LoadType type, int curr, int total)
    {
        status = (type, curr, total);
        m_titleLoading.SetLabelConf(type, curr, total);
        m_titleLoading.SetProgress(total >= 1 ? Math.Max(0, (float)curr / total) : 0);
    }

    public void StartTitleRolling() => m_titleLoading.StartTitleRolling();

    void EndResourceUpdate()
    {
        if (m_resourceUpdateController == null) return;
        m_resourceUpdateController.StopRoutines();
        m_resourceUpdateController.Node.Destroy();
        m_resourceUpdateController = null;
    }

    // ---- bundles, tables and scripts

    public void StartCaching()
    {
        if (Stage.Current.Root.Find(nameof(AssetBundleManager)) == null) AssetLoader.Instance.Initialize();
        ConfigureManager.CurrentPatchState = PATCH_STATE.DONE;
        if (GameData.Instance.bCacheAssetBundle)
        {
            GameData.Instance.bCacheAssetBundle = false;
            if (AssetBundleCachingManager.instance == null) new Node(nameof(AssetBundleCachingManager)).Add<AssetBundleCachingManager>();
            AssetBundleCachingManager.instance!.StartAssetBundlesCaching(LoadMeta, CachingLoading);
        }
        else LoadMeta();
        GameContext.Instance.GenerateCardPackColorInfo();
    }

    void CachingLoading() => updateStatus(LoadType.CACHING_ASSET_BUNDLE, AssetBundleCachingManager.instance.GetCurrentIdx(), AssetBundleCachingManager.instance.GetMaxCnt());

    public void LoadMeta()
    {
        status = (LoadType.META_DOWNLOAD, 0, 0);
        m_titleLoading.SetLabelConf(LoadType.META_DOWNLOAD);
        MetaInfoManager.Instance.LoadMeta();
    }

    void downloadFinish()
    {
        EndResourceUpdate();
        bStartUpdate = true;
        if (InventoryScriptEngine.Instance is var inventory && inventory != null) inventory.loadFile("inventory.lua");
        TradeScriptEngine.Instance.loadFile("trade.lua");
        if (LiveMentEngine.Instance is var live && live != null) live.loadFiles(["live.lua", "ment.lua"]);
        updateStatus(LoadType.AUTH_USER, 1, 1);
        requestStartup();
    }

    public override void OnClickBack() => QuitConfirm.create(false);
}
