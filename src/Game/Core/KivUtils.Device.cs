namespace Game;

// The machine that the game runs on.
public sealed partial class KivUtils
{
    // In the order of the device's languages; every later one counts as English.
    static readonly string[] languageCodes =
    [
        "AF", "AR", "EU", "BY", "BG", "CA", "ZH", "CS", "DA", "NL", "EN", "ET", "FO", "FI", "FR", "DE", "EL", "IW", "HU", "IS",
        "IN", "IT", "JA", "KO", "LV", "LT", "NO", "PL", "PT", "RO", "RU", "SH", "SK", "SL", "ES", "SV", "TH", "TR", "UK", "VI",
    ];

    static Device Device => Stage.Current.Device;

    public static string GetModel() => Device.Model;
    public static string GetOsVersion() => Device.OperatingSystem.Split('/')[0];
    public static string GetLanguage() => Get2LetterISOCodeFromSystemLanguage();
    public static string Get2LetterISOCodeFromSystemLanguage() => languageCodes.ElementAtOrDefault((int)Device.Language) ?? "EN";
    public static string GetCountry() => Device.Region is { Length: > 0 } region ? region : "KR";
    public static bool IsIOSBigScreen() => false;

    public static void openURL(string url) => Device.Open(url);
    public static void quit() => Device.Quit();
    public static void setKeepScreenOn(bool on) => Device.IsKeptAwake = on;

    /// <summary>Ends all work of the patch and its downloads.</summary>
    public static void StopDownloadTasks()
    {
        if (FileDownloadController.Instance != null) FileDownloadController.Instance.StopRoutines();
        if (ResourceUpdateController.Instance != null) ResourceUpdateController.Instance.StopRoutines();
    }
}
