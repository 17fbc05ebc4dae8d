using Server;

namespace Desktop;

/// <summary>What happens when the game's own server doesn't start: the player decides about a copy of his clubs, and is told of everything else.</summary>
public sealed class Rescue(Func<string, string, string> text, Func<string, string, string, bool> ask, Action<string> tell)
{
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
