using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using System.Security;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using Game;
using Microsoft.Win32;

namespace Desktop;

/// <summary>Links that open the game: the system learns which program does it, and a game that runs takes them over from a new start.</summary>
public sealed class GameLinks(string dataFolder)
{
    const int Pause = 500;                      // milliseconds between two looks
    readonly string file = Path.Combine(dataFolder, "link");
    long nextLook;

    /// <summary>For the game that runs with the same folder.</summary>
    public void Leave(string link) => WholeFile.Write(file, stream => stream.Write(Encoding.UTF8.GetBytes(link)), isPrivate: true);

    /// <summary>What another start has left, once.</summary>
    public string? Take()
    {
        if (Environment.TickCount64 < nextLook) return null;
        nextLook = Environment.TickCount64 + Pause;
        if (!File.Exists(file)) return null;
        try
        {
            var link = File.ReadAllText(file);
            File.Delete(file);
            return link;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;                        // a virus scanner has it; the next look finds it again
        }
    }

    /// <summary>Makes this copy the one that the player's links open, for him alone. A copy that was moved only has to be started once. On macOS the program's own list says it.</summary>
    public static void Register(string title)
    {
        var program = Environment.ProcessPath!;
        try
        {
            if (OperatingSystem.IsWindows()) RegisterInWindows(title, program);
            else if (OperatingSystem.IsLinux()) RegisterInLinux(title, program);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SecurityException or Win32Exception)
        {
            Console.Error.WriteLine($"links don't open the game: {e.Message}");
        }
    }

    [SupportedOSPlatform("windows")]
    static void RegisterInWindows(string title, string program)
    {
        using var scheme = Registry.CurrentUser.CreateSubKey(@"Software\Classes\" + GameActivity.Scheme);
        using var command = scheme.CreateSubKey(@"shell\open\command");
        var wanted = $"\"{program}\" --link \"%1\"";
        if (command.GetValue("") as string == wanted) return;
        scheme.SetValue("", title);
        scheme.SetValue("URL Protocol", "");
        using var icon = scheme.CreateSubKey("DefaultIcon");
        icon.SetValue("", $"\"{program}\",0");
        command.SetValue("", wanted);
    }

    // The desktop's menu and its bar of windows find the game's name and icon here, too.
    static void RegisterInLinux(string title, string program)
    {
        var type = "x-scheme-handler/" + GameActivity.Scheme;
        var name = GameActivity.Scheme + ".desktop";
        var path = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "applications", name);
        // Quoted once for the command and once for the file; not without need, as where no desktop runs, xdg-open takes the quotes for a part of the name.
        var command = Regex.IsMatch(program, @"^[\w/.+-]+$") ? program : $"\"{Regex.Replace(program, "[\"`$\\\\]", "\\$0").Replace("\\", @"\\").Replace("%", "%%")}\"";
        var entry = $"""
            [Desktop Entry]
            Type=Application
            Name={title}
            Exec={command} --link %u
            Icon={GameWindow.IconFile.Replace("\\", @"\\")}
            Categories=Game;SportsGame;
            MimeType={type};
            StartupWMClass={GameActivity.Scheme}

            """;
        if (File.Exists(path) && File.ReadAllText(path) == entry) return;
        WholeFile.Write(path, stream => stream.Write(Encoding.UTF8.GetBytes(entry)));
        using var told = Process.Start(new ProcessStartInfo("xdg-mime", ["default", name, type]) { RedirectStandardError = true, RedirectStandardOutput = true });
    }
}
