using Engine;
using Server;

namespace Desktop;

/// <summary>What happens when the game can't use its files: the player decides about a copy of his clubs, and is told of everything else.</summary>
/// <param name="ask">Gets the question and the answers, and brings the number of the chosen one: the last, where the player only closes it.</param>
public sealed class Rescue(Func<string, string, string> text, Func<string, string[], int> ask, Action<string> tell)
{
    /// <summary>Whether the game may begin with the data folder. A game that runs with it takes the link.</summary>
    public bool Enter(Device device, string? link = null)
    {
        try
        {
            if (!device.Claim())
            {
                if (link is null) tell(text("Startup_Running", ""));
                else new GameLinks(device.DataFolder).Leave(link);
                return false;
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            tell(text("Startup_NoFolder", e.Message));
            return false;
        }
        // Without them the game would take the player for a new one.
        if ((device.Settings.Check() ?? device.SettingsOf("account").Check()) is not { } unreadable) return true;
        tell(text("Startup_NoFolder", unreadable));
        return false;
    }

    /// <summary>Whether to start again. Nothing that may still have clubs in it is thrown away.</summary>
    public bool Mend(Exception fault)
    {
        try
        {
            return fault switch
            {
                DamagedDataException { CopyMade: { } day, IsReadable: false } damage => Choose("Startup_Damaged", $"{day:yyyy-MM-dd HH:mm}", ("Startup_UseCopy", damage.UseCopy)),
                DamagedDataException { CopyMade: { } day } damage => Choose("Startup_Missing", $"{day:yyyy-MM-dd HH:mm}", ("Startup_UseCopy", damage.UseCopy), ("Startup_WithoutCopy", damage.GoOnWithout)),
                DamagedDataException damage => Choose("Startup_NoCopy", "", ("Startup_BeginAnew", damage.GoOnWithout)),
                UnauthorizedAccessException => Choose("Startup_ReadOnly", fault.Message, ("Popup_Retry", () => { })),
                _ => Choose(GameServer.CannotSave(fault) ? "Startup_DiskFull" : "Startup_NoStart", fault.Message, ("Popup_Retry", () => { })),
            };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return Mend(new IOException(e.Message));
        }
    }

    bool Choose(string question, string value, params (string Answer, Action Act)[] ways)
    {
        int choice = ask(text(question, value), [.. ways.Select(w => text(w.Answer, "")), text("Startup_Quit", "")]);
        if (choice >= ways.Length) return false;
        ways[choice].Act();
        return true;
    }
}
