using Engine;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The player's own machine, through SDL.</summary>
public sealed class DesktopDevice(string dataFolder) : Device(dataFolder)
{
    readonly (string Language, string Region) locale = FirstLocale();

    public Speaker Speaker { get; } = new();

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override DeviceLanguage Language => LanguageOf(locale.Language, locale.Region);
    public override string Region => locale.Region;
    public override string Name => Environment.MachineName;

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
