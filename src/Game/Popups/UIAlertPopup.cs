namespace Game;

/// <summary>A message whose text stands in the popup's template; code fills its places and picks its cases.</summary>
public class UIAlertPopup : UIPopup
{
    public delegate void Callback();

    const string DefaultType = "DEFAULT", PhotoPrefix = "welcome_photo_";

    public Callback? selector;
    public KivSwitch? m_switch, m_switchAmount;
    public TextureWidget? m_texImg;
    public ScrollView? m_scrollView;
    public Label? m_lb, m_lb2, m_lbFirst, m_lbTime;
    public KivSpriteChanger? m_sprChangerPhoto;
    KivLabelChangerParser? m_lbChangeParser;

    // ---- opening

    public static void create(string name, string? imgName, bool isTexture, Callback? selector, bool isAccumulate) =>
        Open<UIAlertPopup>(name, isAccumulate).SetInfo(selector, DefaultType, imgName);

    public static void create(string name, Callback? selector, bool isAccumulate) => Open<UIAlertPopup>(name, isAccumulate).SetInfo(selector, DefaultType);

    public static void create(string name, string msgType, Callback? selector, bool isAccumulate) => Open<UIAlertPopup>(name, isAccumulate).SetInfo(selector, msgType);

    public static Node create(string name, string? addStr, int count, Callback? selector, bool isAccumulate)
    {
        var popup = Open<UIAlertPopup>(name, isAccumulate);
        popup.SetInfo(selector, DefaultType, null, addStr);
        popup.SetBuysLabelChange(addStr, count);
        return popup.Node;
    }

    public static Node create(string name, string? addStr1, string? addStr2, Callback? selector, bool isAccumulate)
    {
        var popup = Open<UIAlertPopup>(name, isAccumulate);
        popup.SetInfo(selector, DefaultType, null, addStr1, addStr2);
        return popup.Node;
    }

    public static Node create(string name, string? productName, string? firstBonusAmount, string? bonusAmount, Callback? selector, bool isAccumulate)
    {
        var popup = Open<UIAlertPopup>(name, isAccumulate);
        popup.SetInfo(selector, DefaultType, null, null, null, productName, firstBonusAmount, bonusAmount);
        return popup.Node;
    }

    protected override void OnAuthor()
    {
        base.OnAuthor();
        if (m_switch != null) return;
        m_switch = Below<KivSwitch>("kivSwitch");
        m_texImg = Below<TextureWidget>("texture_alertImg");
        m_scrollView = Below<ScrollView>("Panel_list");
        m_lb = Below<Label>("Label_Value");
        m_lb2 = Below<Label>("Label_Value2");
        m_switchAmount = Below<KivSwitch>("kivSwitch_isFirstBonus");
        m_lbFirst = Below<Label>("Label_First");
        m_lbTime = Below<Label>("Label_Time");
        m_sprChangerPhoto = Below<KivSpriteChanger>("Sprite_photo");
    }

    T? Below<T>(string name) where T : Component => Node.Find(name) is var found && found != null ? found.Get<T>() : null;

    // ---- filling

    public void SetInfo(Callback? selector, string msgType, string? imgName = null, string? addStr = null, string? addStr2 = null,
        string? productName = null, string? firstBonusAmount = null, string? bonusAmount = null)
    {
        this.selector = selector;
        if (m_lb != null) m_lbChangeParser = m_lb.Node.Get<KivLabelChangerParser>();
        FillMain(addStr);
        Fill(m_lb2, addStr2);
        FillMain(productName);
        ShowBonus(firstBonusAmount, "true", m_lbFirst);
        ShowBonus(bonusAmount, "false", m_lbTime);
        if (m_switch != null) m_switch.SetCase(msgType);
        if (m_texImg != null)
        {
            ShowImage(imgName);
            if (imgName is null || m_scrollView == null) return;
            m_scrollView.relativePositionOnReset = default;
            m_scrollView.ResetPosition();
        }
        if (m_sprChangerPhoto != null) m_sprChangerPhoto.SetSprite(PhotoPrefix + GameContext.Instance.getSelectedTeamCode());
    }

    void FillMain(string? text)
    {
        if (text is null || m_lb == null) return;
        if (m_lbChangeParser != null) m_lbChangeParser.SetLabel(0, text); else Fill(m_lb, text);
    }

    static void Fill(Label? label, string? text)
    {
        if (text is not null && label != null) label.Text = TextFormat.Fill(label.Text, text);
    }

    void ShowBonus(string? amount, string isFirst, Label? label)
    {
        if (amount is null) return;
        if (m_switchAmount != null) m_switchAmount.SetCase(isFirst);
        Fill(label, amount);
    }

    void ShowImage(string? imgName)
    {
        m_texImg!.Node.Active = imgName is not null;
        if (imgName is null) return;
        KivUtils.SetTexture(imgName, m_texImg);
        // As wide as its place: it may have more pixels, for large windows.
        if (m_texImg.Texture is { } image) m_texImg.SetSize(m_texImg.Width, m_texImg.Width * image.Height / image.Width);
    }

    /// <summary>Several of an item are told with their number.</summary>
    public void SetBuysLabelChange(string? itemName, int count)
    {
        if (count > 1 && m_lbChangeParser != null) m_lbChangeParser.SetLabel(1, itemName ?? "", count.ToString());
    }

    public void onOkBtnClick()
    {
        Popup.Instance.Hide();
        selector?.Invoke();
    }

    public override void onBackBtnClick() => onOkBtnClick();
}
