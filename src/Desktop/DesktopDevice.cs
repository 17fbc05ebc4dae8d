using Engine;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The player's own machine, through SDL.</summary>
public sealed class DesktopDevice(string dataFolder) : Device(dataFolder)
{
    readonly (string Language, string Region) locale = FirstLocale();

    public Speaker Speaker { get; } = new();
    /// <summary>What the window draws with, once there is one.</summary>
    public Hardware Graphics { get; set; } = new();

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override DeviceLanguage Language => LanguageOf(locale.Language, locale.Region);
    public override string Region => locale.Region;
    public override string Name => Environment.MachineName;

    public override Hardware Hardware
    {
        get
        {
            var (name, megahertz) = Processor();
            return Graphics with { Processor = name, Megahertz = megahertz, Memory = SDL_GetSystemRAM() };
        }
    }

    public override unsafe bool HasTouchScreen
    {
        get
        {
            using var screens = SDL_GetTouchDevices();
            return screens is { Count: > 0 };
        }
    }

    public override bool IsKeptAwake
    {
        get => !SDL_ScreenSaverEnabled();
        set => _ = value ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    }

    public override unsafe void CallPlayer()
    {
        using var windows = SDL_GetWindows();
        if (windows is { Count: > 0 }) SDL_FlashWindow(windows[0], SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    protected override void Browse(Uri address) => SDL_OpenURL(address.AbsoluteUri);

    protected override Voice Play(AudioClip clip, bool loop, float volume, float pitch) => Speaker.Play(clip, loop, volume, pitch);

    static (string Name, int Megahertz) Processor()
    {
        if (System.OperatingSystem.IsWindows())
        {
            using var first = Microsoft.Win32.Registry.LocalMachine.OpenSubKey(@"HARDWARE\DESCRIPTION\System\CentralProcessor\0");
            return ($"{first?.GetValue("ProcessorNameString")}".Trim(), first?.GetValue("~MHz") as int? ?? 0);
        }
        const string Facts = "/proc/cpuinfo";
        var lines = File.Exists(Facts) ? File.ReadAllLines(Facts) : [];
        string Fact(string name) => lines.FirstOrDefault(l => l.StartsWith(name, StringComparison.Ordinal))?.Split(':')[^1].Trim() ?? "";
        return (Fact("model name"), (int)(float.TryParse(Fact("cpu MHz"), out float megahertz) ? megahertz : 0));
    }

    static unsafe (string, string) FirstLocale()
    {
        using var all = SDL_GetPreferredLocales();
        return all is { Count: > 0 } ? (Text(all[0].language), Text(all[0].country)) : ("", "");
        static string Text(byte* text) => text == null ? "" : System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)text)!;
    }

    public override void FinishRestart()
    {
        Speaker.StopAll();                      // the old stage can't
        base.FinishRestart();
    }

    public override void Dispose()
    {
        Speaker.Dispose();
        base.Dispose();
    }
}
