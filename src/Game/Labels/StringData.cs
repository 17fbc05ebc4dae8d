namespace Game;

/// <summary>A text by its id in five languages.</summary>
public sealed class StringData
{
    public const string idStr = "ID", koStr = "KO", twStr = "TW", jaStr = "JA", esStr = "ES", enStr = "EN";

    public readonly string? ID, KO, TW, JA, ES, EN;

    public StringData() { }

    public StringData(JsonNode? row) : this(column => JsonUtils.GetText(row, column)) { }

    internal StringData(Func<string, string?> column) =>
        (ID, KO, TW, JA, ES, EN) = (column(idStr), column(koStr), column(twStr), column(jaStr), column(esStr), column(enStr));

    /// <summary>Its text in a language; Spanish is shown as English.</summary>
    public string In(DeviceLanguage language) => LanguageManager.getLangTypeBySystemLang(language) switch
    {
        LanguageManager.LangKOStr => KO, LanguageManager.LangTWStr => TW, LanguageManager.LangJAStr => JA, _ => EN
    } ?? "";
}
