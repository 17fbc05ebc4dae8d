using System.Globalization;

namespace Game;

/// <summary>The player's language: kept between runs, at first that of the device.</summary>
public sealed class LanguageManager : SingletonBehaviour<LanguageManager>
{
    public const string LangKOStr = "KO", LangTWStr = "TW", LangJAStr = "JA", LangESStr = "ES", LangENStr = "EN";
    const string Key = "lang", PicturePrefix = "lang_";

    DeviceLanguage currentLangType = DeviceLanguage.Unknown;
    Node? currentLangTypeObj;

    public static new LanguageManager Instance => GetOrCreateInstance();

    public DeviceLanguage CurrentLangType { get => currentLangType; set => currentLangType = value; }
    /// <summary>Stands for the pictures that the language has for itself.</summary>
    public Node? CurrentLangTypeObejct { get => currentLangTypeObj; set => currentLangTypeObj = value; }

    // the fonts of each script
    public static string NotoSansKrBold => "NotoSansKR-Bold";
    public static string NotoSansKrRegular => "NotoSansKR-Regular";
    public static string RobotoCondensedBold => "RobotoCondensed-Bold";
    public static string RobotoCondensedRegular => "RobotoCondensed-Regular";
    public static string NotoSansTcBold => "NotoSansTC-Bold";
    public static string NotoSansTcRegular => "NotoSansTC-Regular";
    public static string NotoSansJpBold => "NotoSansJP-Bold";
    public static string NotoSansJpRegular => "NotoSansJP-Regular";

    protected override void OnCreate()
    {
        base.OnCreate();
        setCurrentLang();
    }

    /// <summary>Begins with the language chosen before, else with the device's.</summary>
    public void setCurrentLang()
    {
        var kept = KivUserDefault.Instance.GetStringForKey(Key);
        var language = kept == "" ? Stage.Current.Device.Language : getLangTypeByStringLang(kept);
        saveLanguage(language == DeviceLanguage.Spanish ? DeviceLanguage.English : language);
    }

    public static DeviceLanguage getLangTypeByStringLang(string code) => code switch
    {
        LangKOStr => DeviceLanguage.Korean, LangTWStr => DeviceLanguage.Chinese, LangJAStr => DeviceLanguage.Japanese, _ => DeviceLanguage.English
    };

    public static string getLangTypeBySystemLang(DeviceLanguage language) => language switch
    {
        DeviceLanguage.Korean => LangKOStr,
        DeviceLanguage.Chinese or DeviceLanguage.SimplifiedChinese or DeviceLanguage.TraditionalChinese => LangTWStr,
        DeviceLanguage.Japanese => LangJAStr,
        _ => LangENStr
    };

    /// <summary>What stands between two texts that are joined; Japanese and Chinese have no gaps.</summary>
    public string Gap => getCurrentLangType() is LangJAStr or LangTWStr ? "" : " ";

    /// <summary>Changes the language of every text on screen, and keeps it.</summary>
    public void saveLanguage(DeviceLanguage language)
    {
        currentLangType = language;
        Stage.Current.Content.SetLanguage(getCurrentLangType());
        KivUserDefault.Instance.SetStringForKey(Key, getCurrentLangType());
    }

    /// <summary>How names are sorted.</summary>
    public CompareInfo Collation => CultureInfo.GetCultureInfo(getCurrentLangType() == LangTWStr ? "zh-TW" : getCurrentLangType()).CompareInfo;

    public string getCurrentLangType() => getLangTypeBySystemLang(currentLangType);

    /// <summary>Brings the pictures that the language has for itself.</summary>
    public void loadAssetBundleToLangType()
    {
        var code = getCurrentLangType();
        currentLangTypeObj = AssetLoader.GetOrCreateInstance().LoadFromFile(code);
    }

    /// <summary>Shows the language's own picture of that name, which begins with "lang_".</summary>
    public void replaceSpriteByLang(Sprite? sprite, string spriteName)
    {
        if (currentLangTypeObj == null || sprite == null) return;
        sprite.SpriteName = $"lang/{getCurrentLangType()}/{spriteName[PicturePrefix.Length..]}";
        var size = Stage.Current.Content.Look.NaturalSize(sprite.SpriteName, sprite.Bundle);
        sprite.SetSize((int)size.X, (int)size.Y);
    }
}
