namespace Game;

/// <summary>Chooses the language. Another one shows at once.</summary>
public sealed class PopupChangeLanguage : UIPopup
{
    enum LanguageToggleTag { TOGGLE_TAG_EN, TOGGLE_TAG_KO, TOGGLE_TAG_TW, TOGGLE_TAG_JA, TOGGLE_TAG_ES }

    [Node] KivRadio m_radioLanguage = null!;
    DeviceLanguage m_old, m_chosen;

    public static void create(bool isAccumulate) => Open<PopupChangeLanguage>("PopupSetting_Lang", isAccumulate).SetInfo();

    public void ShowSample(JsonNode data) => SetInfo();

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

    void onClickLanguage() => m_chosen = (DeviceLanguage)int.Parse(m_radioLanguage.PressedButtonKey);

    void onClickOK()
    {
        onCloseClick();
        if (LanguageManager.getLangTypeBySystemLang(m_chosen) != LanguageManager.getLangTypeBySystemLang(m_old)) UILobby.Instance.ChangeLanguage(m_chosen);
    }
}
