namespace Game;

/// <summary>Fetches new resources while somebody plays.</summary>
public sealed class ResUpdatePopup : UIPopup
{
    [Node] Label m_lbStatus = null!;
    [Node] KivLabelChanger? m_lbChanger = null;
    [Node] Sprite m_sprLoadingBarProgress = null!;
    [Node] KivSpriteChanger _spriteChangerTitle = null!;
    readonly List<string> m_updateScripts = [];
    ResourceUpdateController m_resourceUpdateController = null!;
    bool m_bRestart;

    public static void create() => Open<ResUpdatePopup>("resUpdatePopup", isAccumulate: true).SetInfo();

    public void SetInfo()
    {
        m_bRestart = false;
        _spriteChangerTitle.SetSprite(TitleLoadingContentsLayer.TitleOf(LanguageManager.Instance.getCurrentLangType()));
        m_lbStatus.Node.Active = false;
        m_sprLoadingBarProgress.Fill = 0;
        m_resourceUpdateController = Templates.Current.Create(nameof(ResourceUpdateController)).Get<ResourceUpdateController>()!;
        m_resourceUpdateController.SetInfo(onMsg);
    }

    protected override void OnDestroy()
    {
        if (m_resourceUpdateController != null) m_resourceUpdateController.Node.Destroy();
        ConfigureManager.CurrentPatchState = PATCH_STATE.DONE;          // while a patch is under way, a lost request ends the game
        base.OnDestroy();
    }

    public void onMsg(Msg msg)
    {
        if (msg is ResUpdateProgressMsg progress) Show(progress);
        else if ((MSG_TYPE)msg.msgType == MSG_TYPE.RES_UPDATE_FINISHED) Finish();
    }

    void Show(ResUpdateProgressMsg progress)
    {
        ConfigureManager.CurrentPatchState = PATCH_STATE.DOWNLOADING;
        if (m_lbChanger != null) m_lbChanger.SetLabel((int)ResourceFile.GetMsg(progress.priority));
        updateStatus($"{(m_lbChanger != null ? m_lbStatus.Text : "")} ({progress.curr}/{progress.total})", progress.total < 1 ? 0 : (float)progress.curr / progress.total);
        m_bRestart |= progress.priority is ResourceFile.Interface or ResourceFile.InterfaceToo;
        if (progress.priority == ResourceFile.Script) m_updateScripts.Add(Path.GetFileName(progress.filename));
    }

    void Finish()
    {
        ConfigureManager.CurrentPatchState = PATCH_STATE.DONE;
        m_resourceUpdateController.getFileDownloadController().AutoStart = false;
        if (m_bRestart || TutorialManager.IsRunning)
        {
            RestartInfoPopup.create(true, false);
            return;
        }
        if (m_updateScripts.Count > 0)
        {
            var changed = new ScriptFileReloadMsg(m_updateScripts);
            if (InventoryScriptEngine.Instance is var inventory && inventory != null) inventory.onMsg(changed);
            TradeScriptEngine.Instance.onMsg(changed);
            if (LiveMentEngine.Instance is var live && live != null) live.onMsg(changed);
        }
        Hide();
        Indicator.Instance.hide();
    }

    void updateStatus(string text, float progress)
    {
        m_lbStatus.Node.Active = true;
        m_lbStatus.Text = text;
        m_sprLoadingBarProgress.Fill = progress;
    }

    // What is under way goes on.
    public override void onBackBtnClick() { }
}
