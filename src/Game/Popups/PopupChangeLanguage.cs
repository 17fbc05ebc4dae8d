namespace Game;

/// <summary>Chooses the language. Another one starts the game anew.</summary>
public sealed class PopupChangeLanguage : UIPopup
{
    enum LanguageToggleTag { TOGGLE_TAG_EN, TOGGLE_TAG_KO, TOGGLE_TAG_TW, TOGGLE_TAG_JA, TOGGLE_TAG_ES }

    [Node] KivRadio m_radioLanguage = null!;
    DeviceLanguage m_old, m_chosen;

    public static void create(bool isAccumulate) => Open<PopupChangeLanguage>("PopupSetting_Lang", isAccumulate).SetInfo();

    /// <summary>For previews.</summary>
    public void SetInfo(JsonNode data) => SetInfo();

    public void SetInfo()
    {
        m_old = m_chosen = LanguageManager.Instance.CurrentLangType;
        m_radioLanguage.SetToggle((int)(m_old switch
        {
            DeviceLanguage.Korean => LanguageToggleTag.TOGGLE_TAG_KO,
            DeviceLanguage.Chinese or DeviceLanguage.SimplifiedChinese or DeviceLanguage.TraditionalChinese => LanguageToggleTag.TOGGLE_TAG_TW,
            DeviceLanguage.Japanese => LanguageToggleTag.TOGGLE_TAG_JA,
            _ => LanguageToggleTag.TOGGLE_TAG_EN,
        }));
    }

    void onClickLanguage()
    {
        SoundPlayer.Instance.Play("EF_009");
        m_chosen = (DeviceLanguage)int.Parse(m_radioLanguage.PressedButtonKey);
    }

    void onClickOK()
    {
        if (m_chosen == m_old)
        {
            onCloseClick();
            return;
        }
        Popup.Instance.HideAll();
        Indicator.Instance.show();
        BGMPlayer.Instance.StopBGM();
        LanguageManager.Instance.saveLanguage(m_chosen);
        LanguageManager.Instance.loadAssetBundleToLangType();
        OffManager.Instance.AddFun(static _ => StartChange());
    }

    static void StartChange()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.ResetAllLabelParser();
        UILobby.Instance.StartTitle(LAYER_TYPE.CI);
        Popup.Instance.Hide();
        Indicator.Instance.hide();
    }

    public override void onBackBtnClick() => onCloseClick();
}
