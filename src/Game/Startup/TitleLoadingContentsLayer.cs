namespace Game;

/// <summary>The title's loading panel: what the start is busy with, how far it is, and pages to read meanwhile.</summary>
public sealed class TitleLoadingContentsLayer : Component, IObservable
{
    public enum SWITCH_POPUP { haveData, emptyData }

    const float BarLength = 560, BarStart = -273;

    [Node] List<Sprite> _sprLoadingBarProgress = [];
    [Node] List<Label> _lbConfs = [];
    [Node] List<KivLabelChangerParser> _loadStatusLabelChangerParsers = [];
    [Node(Optional = true)] Node? m_effctUIPanel;
    [Node] Node m_contentsRoot = null!;
    /// <summary>The templates of the pages.</summary>
    public List<Node> m_contentsList = [];
    [Node] List<Node> m_ActivePoints = [];
    [Node] KivSwitch _switchPopup = null!;
    [Node] KivSpriteChanger _spriteChangerTitle = null!;
    readonly List<Node> m_CreatedContentsList = [];
    int contentsIndex;
    bool isRolling;
    /// <summary>Seconds for each page.</summary>
    public float DelayTime = 2;

    public void SetInfo()
    {
        ObserverCenter.Instance.AddObserver(MESSAGE_TYPE.TITLE_HAVE_DATA, this);
        ObserverCenter.Instance.AddObserver(MESSAGE_TYPE.TITLE_EMPTY_DATA, this);
        OnNotify(MESSAGE_TYPE.TITLE_EMPTY_DATA);
        ChangeContents();
        _spriteChangerTitle.SetSprite(TitleOf(LanguageManager.Instance.getCurrentLangType()));
        SetProgress(0);
    }

    protected override void OnDestroy()
    {
        ObserverCenter.Instance.RemoveObserver(MESSAGE_TYPE.TITLE_HAVE_DATA, this);
        ObserverCenter.Instance.RemoveObserver(MESSAGE_TYPE.TITLE_EMPTY_DATA, this);
    }

    /// <summary>The game's name as each language writes it.</summary>
    public static string TitleOf(string language) => language switch
    {
        LanguageManager.LangKOStr => "ko",
        LanguageManager.LangTWStr => "tw",
        LanguageManager.LangJAStr => "jp",
        _ => "en",
    };

    public void OnNotify(MESSAGE_TYPE eMessageType) =>
        _switchPopup.SetCase((eMessageType == MESSAGE_TYPE.TITLE_HAVE_DATA ? SWITCH_POPUP.haveData : SWITCH_POPUP.emptyData).ToString());

    // ---- status and progress

    public void SetStatus(LoadType type, string counts)
    {
        if (_loadStatusLabelChangerParsers.Find(l => l.Node.ActiveInTree) is var status && status != null) status.SetLabel((int)type);
        if (counts != "" && _lbConfs.Find(l => l.Node.ActiveInTree) is var label && label != null) label.Text += " " + counts;
    }

    public void SetProgress(float fill)
    {
        if (_sprLoadingBarProgress.Find(s => s.Node.ActiveInTree) is var bar && bar != null) bar.Fill = fill;
        if (m_effctUIPanel != null) m_effctUIPanel.LocalPosition = new((int)(fill * BarLength + BarStart), 0, 0);
    }

    // ---- pages

    public void StartRolling()
    {
        if (isRolling) return;
        isRolling = true;
        Repeat(DelayTime, DelayTime, ChangeContents);
    }

    void ChangeContents()
    {
        if (m_contentsList.Count == 0) return;
        if (contentsIndex == m_CreatedContentsList.Count) m_CreatedContentsList.Add(m_contentsList[contentsIndex].Copy(m_contentsRoot));
        for (int i = 0; i < m_CreatedContentsList.Count; i++) m_CreatedContentsList[i].Active = i == contentsIndex;
        for (int i = 0; i < m_ActivePoints.Count; i++) m_ActivePoints[i].Active = i == contentsIndex;
        contentsIndex = (contentsIndex + 1) % m_contentsList.Count;
    }
}
