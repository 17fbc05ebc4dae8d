namespace Game;

/// <summary>The title: shows the game's name, then what the start is busy with.</summary>
public sealed class TitleLoading : CommonLayer
{
    [Node] Label m_lbVer = null!, m_lbBuildVersion = null!, m_lbYear = null!;
    [Node] Node m_goBottomLeft = null!, m_goBottomRight = null!;
    [Node] KivSwitch m_switchTitle = null!;
    /// <summary>Seconds from the end of the title's clip to the loading panel.</summary>
    public float DelayTime = 6;
    /// <summary>The template of the loading panel.</summary>
    public Node? m_goLoadingContents;
    StartupController m_startupController = null!;
    Node? m_titleLoadingContentsLayer;
    TitleLoadingContentsLayer? m_loadingContentsLayer;

    ClipPlayer m_animSp => Node.Get<ClipPlayer>()!;
    static string Language => LanguageManager.Instance.getCurrentLangType();

    protected override void OnCreate()
    {
        base.OnCreate();
        m_startupController = Node.Get<StartupController>()!;
    }

    protected override void OnStart()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TITLE);
        BGMPlayer.Instance.SetBGM(BGMPlayer.MUSIC_BGM_001, 0, true);
        m_switchTitle.SetCase(Language);
        m_lbBuildVersion.Text = BuildNumber.BUILD_NUMBER + " DIST";
        m_lbBuildVersion.Node.Active = false;
        SetLabelVer(GameContext.Instance.getClientVer() ?? "");
        m_lbYear.Fill(Clock.Now.Year);
        if (Stage.Current.Device.HasRestarted) AfterPGS(); else OnFadeInAnimFinished();
    }

    protected override void OnDestroy()
    {
        if (m_titleLoadingContentsLayer != null) m_titleLoadingContentsLayer.Destroy();
        base.OnDestroy();
    }

    // ---- called by the title's clips

    public void OnFadeInAnimFinished() => m_animSp.Play("fade_in_title_" + Language.ToLowerInvariant());
    public void OnLoopTitle() => m_animSp.Play("fade_in_TitleReplay_" + Language.ToLowerInvariant());

    [FromClip] public async Task OnEnterLogoFinished()
    {
        await Seconds(DelayTime);
        AfterPGS();
    }

    public void AfterPGS()
    {
        m_startupController.SetInfo();
        m_switchTitle.Node.Active = m_goBottomLeft.Active = m_goBottomRight.Active = false;
        m_titleLoadingContentsLayer = m_goLoadingContents!.Copy(Node);
        m_loadingContentsLayer = m_titleLoadingContentsLayer.Get<TitleLoadingContentsLayer>()!;
        m_loadingContentsLayer.SetInfo();
        m_startupController.ShowStatus();
    }

    // ---- what the start tells

    public void SetLabelConf(LoadType type, int curr, int total)
    {
        if (m_loadingContentsLayer != null) m_loadingContentsLayer.SetStatus(type, $"({curr}/{total})");
    }

    public void SetLabelConf(LoadType type)
    {
        if (m_loadingContentsLayer != null) m_loadingContentsLayer.SetStatus(type == LoadType.META_DOWNLOAD ? LoadType.RESOURCE_UNZIP : type, "");
    }

    public void SetLabelVer(string version) => m_lbVer.Fill(version);

    public void SetProgress(float fill)
    {
        if (m_loadingContentsLayer != null) m_loadingContentsLayer.SetProgress(fill);
    }

    public void StartTitleRolling()
    {
        if (m_loadingContentsLayer != null) m_loadingContentsLayer.StartRolling();
    }
}
