namespace Game;

/// <summary>Hides a part of a screen that exists in some languages only.</summary>
public sealed class DependLanguageUIControl : Component
{
    public List<DeviceLanguage> AllowLanguages = [];

    // By code, as one code may stand for several languages of the device.
    protected override void OnStart()
    {
        var language = LanguageManager.Instance.getCurrentLangType();
        if (!AllowLanguages.Exists(l => LanguageManager.getLangTypeBySystemLang(l) == language)) Node.Active = false;
    }
}
