using Engine;
using Server;

namespace Desktop;

/// <summary>What happens when the game can't use its files: the player decides about a copy of his clubs, and is told of everything else.</summary>
public sealed class Rescue(Func<string, string, string> text, Func<string, string, string, bool> ask, Action<string> tell)
{
    /// <summary>Whether the game may begin with the data folder.</summary>
    public bool Enter(Device device)
    {
        try
        {
            if (!device.Claim())
            {
                tell(text("Startup_Running", ""));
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

    /// <summary>Whether a new start may help.</summary>
    public bool Mend(Exception fault)
    {
        if (fault is not DamagedDataException { CopyMade: { } day } damage)
        {
            tell(text("Startup_NoStart", fault.Message));
            return false;
        }
        if (!ask(text("Startup_Damaged", $"{day:yyyy-MM-dd HH:mm}"), text("Startup_UseCopy", ""), text("Startup_Quit", ""))) return false;
        damage.Restore();
        return true;
    }
}
