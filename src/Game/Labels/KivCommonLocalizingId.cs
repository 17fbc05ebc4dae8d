namespace Game;

/// <summary>The fixed texts by name.</summary>
public static class KivCommonLocalizingId
{
    public static string GetLocalizeMsg(LOCALIZINGID id) => DataParser.Instance.getStringById(id.ToString());
}
