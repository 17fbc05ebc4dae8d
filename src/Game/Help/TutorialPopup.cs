namespace Game;

/// <summary>The help with pictures: a drawing that shows how something works, or several of them behind tabs.</summary>
public sealed class TutorialPopup : UIPopup
{
    const string TAB_TYPE_LEAGUE = "league", TAB_TYPE_TRADE = "trade";

    [Node] TextureWidget m_texTutorial = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node(Optional = true)] KivSwitch? m_switchType;
    [Node(Optional = true)] KivRadio? m_radioLeague, m_radioTrade;
    KivRadio? m_radioSelect;                    // none without tabs
    string m_key = "", m_fileName = "";
    Action? m_callback;

    /// <summary>With tabs, the file names the group of them.</summary>
    public static void create(string fileName, bool withTab) => create("", fileName, null, withTab, true);

    /// <summary>Without a file there is nothing to show. The settings remember under the key that the player has seen it.</summary>
    public static void create(string key, string fileName, Action? callback, bool withTab, bool isAccumulate)
    {
        if (fileName != "") Open<TutorialPopup>(withTab ? "tutorialTabPopup" : "tutorialPopup", isAccumulate).SetInfo(key, fileName, callback);
    }

    /// <summary>For previews: a file.</summary>
    public void ShowSample(JsonNode data) => SetInfo("", JsonUtils.GetText(data, "fileName"), null);

    void SetInfo(string key, string fileName, Action? callback)
    {
        SetOption(POPUP_OPTION_HIGH_ORDER | POPUP_OPTION_PREVENT_HIDE_ALL);
        (m_key, m_callback) = (key, callback);
        if (m_switchType != null)
        {
            string type = fileName == TAB_TYPE_TRADE ? TAB_TYPE_TRADE : TAB_TYPE_LEAGUE;
            m_switchType.SetCase(type);
            m_radioSelect = type == TAB_TYPE_TRADE ? m_radioTrade! : m_radioLeague!;
            m_radioSelect.SetToggle(0);
            fileName = m_radioSelect.PressedButtonKey;
        }
        SetTexture(fileName);
    }

    void SetTexture(string fileName)
    {
        m_fileName = fileName;
        KivUtils.SetTexture(fileName, m_texTutorial, TEXTURE_TYPE.HELP);
        // As wide as its frame, and as high as it then is.
        if (m_texTutorial.Texture is { } picture) m_texTutorial.Node.SetSize(m_texTutorial.Width, m_texTutorial.Width * picture.Height / picture.Width);
        m_scrollView.ResetPosition();
    }

    void OnTabClick()
    {
        if (m_radioSelect!.PressedButtonKey != m_fileName) SetTexture(m_radioSelect.PressedButtonKey);
    }

    void OnOkBtnClick()
    {
        Hide();
        if (m_key != "") KivUserDefault.Instance.SetBoolForKey(m_key, true);
        m_callback?.Invoke();
    }

    public override void onCloseClick() => OnOkBtnClick();
    public override void onBackBtnClick() => OnOkBtnClick();
}

/// <summary>Leads from a topic of the help to its picture; the help waits meanwhile.</summary>
public sealed class HelpMainPopupSlot : Component
{
    string fileName = "";
    Node? helpPopup;

    /// <summary>A topic without a picture has none.</summary>
    public void SetInfo(string fileName)
    {
        this.fileName = fileName;
        Node.Active = fileName != "";
    }

    void OnClickSlot()
    {
        helpPopup = Node.GetAbove<HelpPopup>()!.Node;
        helpPopup.Active = false;
        TutorialPopup.create("", fileName, OnClose, false, true);
    }

    void OnClose() => helpPopup!.Active = true;
}
