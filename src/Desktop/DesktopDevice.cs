using System.Globalization;
using Engine;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The player's machine.</summary>
sealed class DesktopDevice(string dataFolder) : Device(dataFolder)
{
    readonly CultureInfo culture = CultureInfo.InstalledUICulture;

    public override DeviceLanguage Language => LanguageOf(culture.TwoLetterISOLanguageName, Region);
    public override string Region => culture.Name.Split('-') is [_, .., { Length: 2 } region] ? region : "";
    public override string Name => Environment.MachineName;

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override bool IsKeptAwake
    {
        get => !SDL_ScreenSaverEnabled();
        set
        {
            if (value) SDL_DisableScreenSaver(); else SDL_EnableScreenSaver();
        }
    }

    protected override void Browse(Uri address) => SDL_OpenURL(address.AbsoluteUri);
}
