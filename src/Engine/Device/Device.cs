using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What the machine around the game offers. As it stands it reaches nothing outside its own folder and is the same everywhere,
/// as tests and previews want it; the window brings one that is real.
/// </summary>
public class Device : IDisposable
{
    static readonly string[] languages =
    [
        "af", "ar", "eu", "be", "bg", "ca", "", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "he", "hu", "is",
        "id", "it", "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "sr", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
    ];

    const int SharingViolation = unchecked((int)0x80070020);

    readonly string? temporary;
    readonly Dictionary<string, Settings> moduleSettings = [];
    FileStream? claim;

    /// <summary>Without a folder the data lies in a temporary one, which goes with the device.</summary>
    public Device(string? dataFolder = null)
    {
        if (dataFolder is null) temporary = TemporaryFolders.Make("game");
        DataFolder = Path.GetFullPath(dataFolder ?? Path.Combine(temporary!, "files")).Replace('\\', '/');
        Settings = new(Path.Combine(DataFolder, "settings.json"));
    }

    /// <summary>Where the game keeps its files, with forward slashes and none at the end. It may not exist yet.</summary>
    public string DataFolder { get; }
    public Settings Settings { get; }

    /// <summary>Those of a module beside the game, in a file of its own.</summary>
    public Settings SettingsOf(string module) =>
        moduleSettings.TryGetValue(module, out var settings) ? settings : moduleSettings[module] = new(Path.Combine(DataFolder, module + ".json"));

    /// <summary>Takes the data folder for this program alone; false while another one has it. A folder that can't be used is an exception.</summary>
    public bool Claim()
    {
        try
        {
            Directory.CreateDirectory(DataFolder);
            claim ??= new(DataFolder + "/running", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException e) when (e.HResult is SharingViolation or 11 or 35)          // as Windows, Linux and macOS say it
        {
            return false;
        }
    }

    public virtual string Clipboard { get; set; } = "";
    public virtual DeviceLanguage Language { get; init; } = DeviceLanguage.English;
    /// <summary>The country's two letters; empty when the device names none.</summary>
    public virtual string Region => "US";
    public virtual string Model => "Desktop";
    public virtual string Name => "Player's desktop";
    public virtual string OperatingSystem => RuntimeInformation.OSDescription;
    public virtual Hardware Hardware => new();
    public virtual bool HasTouchScreen => false;
    /// <summary>While it is set, the screen neither dims nor sleeps.</summary>
    public virtual bool IsKeptAwake { get; set; }

    /// <summary>The program ends after this frame.</summary>
    public bool HasQuit { get; private set; }
    public void Quit() => HasQuit = true;

    /// <summary>After this frame the game begins anew, in the same window.</summary>
    public void Restart() => IsRestarting = true;
    public bool IsRestarting { get; private set; }
    /// <summary>The game is going on after a restart of its own.</summary>
    public bool HasRestarted { get; private set; }

    /// <summary>For who runs the game: the program was started once more.</summary>
    public void Begin() => (HasQuit, IsRestarting, HasRestarted) = (false, false, false);

    /// <summary>For who runs the game: a new stage goes on with this device.</summary>
    public virtual void FinishRestart() => (IsRestarting, HasRestarted) = (false, true);

    /// <summary>Shows outside the window that something has happened in it.</summary>
    public virtual void CallPlayer() { }

    /// <summary>Begins to sound; nothing where there is no sound. `AudioSource` is what the game uses.</summary>
    protected internal virtual Voice? Play(AudioClip clip, bool loop, float volume, float pitch) => null;

    /// <summary>Shows an address in the browser. Anything but http and https could start a program and is refused.</summary>
    public void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https") Browse(uri);
        else Stage.Log("not opened: an address that is neither http nor https");
    }

    protected virtual void Browse(Uri address) { }

    /// <summary>The language of a locale such as "ko" and "KR".</summary>
    protected static DeviceLanguage LanguageOf(string language, string region) => language switch
    {
        "zh" => region is "TW" or "HK" or "MO" ? DeviceLanguage.TraditionalChinese : DeviceLanguage.SimplifiedChinese,
        "nb" or "nn" => DeviceLanguage.Norwegian,
        "hr" or "bs" or "sh" => DeviceLanguage.SerboCroatian,
        "" => DeviceLanguage.Unknown,
        _ => Array.IndexOf(languages, language) is >= 0 and var i ? (DeviceLanguage)i : DeviceLanguage.Unknown,
    };

    public virtual void Dispose()
    {
        foreach (var settings in moduleSettings.Values.Prepend(Settings)) settings.TryFlush(Stage.Log);
        claim?.Dispose();
        if (Directory.Exists(temporary)) TemporaryFolders.Remove(temporary);
        GC.SuppressFinalize(this);
    }
}
