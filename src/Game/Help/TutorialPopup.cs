namespace Game;

/// <summary>The help with pictures: a drawing that shows how something works.</summary>
public sealed class TutorialPopup : UIPopup
{
    [Node] TextureWidget m_texTutorial = null!;
    [Node] ScrollView m_scrollView = null!;
    Action? m_callback;

    /// <summary>Without a file there is nothing to show.</summary>
    public static void create(string fileName, Action? callback, bool isAccumulate)
    {
        if (fileName != "") Open<TutorialPopup>("tutorialPopup", isAccumulate).SetInfo(fileName, callback);
    }

    /// <summary>For previews: a file.</summary>
    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetText(data, "fileName"), null);

    void SetInfo(string fileName, Action? callback)
    {
        SetOption(POPUP_OPTION_HIGH_ORDER | POPUP_OPTION_PREVENT_HIDE_ALL);
        m_callback = callback;
        KivUtils.SetTexture(fileName, m_texTutorial, TEXTURE_TYPE.HELP);
        // As wide as its frame, and as high as it then is.
        if (m_texTutorial.Texture is { } picture) m_texTutorial.Node.SetSize(m_texTutorial.Width, m_texTutorial.Width * picture.Height / picture.Width);
        m_scrollView.ResetPosition();
    }

    void OnOkBtnClick()
    {
        Hide();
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
        TutorialPopup.create(fileName, OnClose, true);
    }

    void OnClose() => helpPopup!.Active = true;
}
