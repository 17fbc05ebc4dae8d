namespace Game;

// The pages that tell odds and rules, each in the player's language.
public sealed partial class KivUtils
{
    public static string GetProbUrl(PROB_URL_TYPE type) => type switch
    {
        PROB_URL_TYPE.SCOUT => InLanguage(GameConstant.scoutPorbUrl),
        PROB_URL_TYPE.SKILL => InLanguage(GameConstant.skillProbUrl),
        PROB_URL_TYPE.UPGRADE => InLanguage(GameConstant.upgradeProbUrl),
        PROB_URL_TYPE.POLICY => GameConstant.policybUrl,
        PROB_URL_TYPE.TRAINING => InLanguage(GameConstant.trainingProbUrl),
        PROB_URL_TYPE.LIVE => InLanguage(GameConstant.liveProbUrl),
        PROB_URL_TYPE.PLAYER_KOREA => InLanguage(GameConstant.korCommonProbUrl),
        _ => "",
    };

    static string InLanguage(string url) => url == "" ? "" : GetSplitUrl(url.Split('.'));

    /// <summary>Puts the language before the last dot: scout.html becomes scout_ja.html.</summary>
    public static string GetSplitUrl(string[] url) => string.Join('.', url[..^1]) + GetLanguageUrl() + "." + url[^1];

    public static string GetLanguageUrl() => LanguageManager.Instance.getCurrentLangType() switch
    {
        LanguageManager.LangTWStr => "_zh-hant",
        LanguageManager.LangJAStr => "_ja",
        LanguageManager.LangESStr => "_es",
        LanguageManager.LangENStr => "_en",
        _ => "",
    };
}
