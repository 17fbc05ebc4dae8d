namespace Game;

/// <summary>The fixed texts by name.</summary>
public static class KivCommonLocalizingId
{
    public static string GetLocalizeMsg(LOCALIZINGID id) => GetLocalizeMsg(id.ToString());

    public static string GetLocalizeMsg(string id) => DataParser.Instance.getStringById(id);

    public static string GetLocalizeMsgForceLanguage(LOCALIZINGID id, DeviceLanguage lang) => DataParser.Instance.getStringByIdForceLanguage(id.ToString(), lang);

    /// <summary>The text of an id, or nothing where the table lacks it, which it logs.</summary>
    internal static string? Find(string id) => DataParser.Instance.GetStringData(id) is null ? null : DataParser.Instance.getStringById(id);
}
