namespace Game;

/// <summary>The fixed texts by name.</summary>
public static class KivCommonLocalizingId
{
    public static string GetLocalizeMsg(LOCALIZINGID id) => Texts.Of(id);

    public static string GetLocalizeMsg(string id) => Texts.Of(id);

    public static string GetLocalizeMsgForceLanguage(LOCALIZINGID id, DeviceLanguage lang) => DataParser.Instance.getStringByIdForceLanguage(id.ToString(), lang);
}
