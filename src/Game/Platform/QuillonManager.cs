namespace Game;

/// <summary>The publisher's boards of notices and events.</summary>
public sealed class QuillonManager : SingletonBehaviour<QuillonManager>
{
    public static new QuillonManager Instance => GetOrCreateInstance();

    public void initialize() => LegacyLog.Log("boards: begin");

    // There is no board on this machine: it counts as closed at once.
    public void ShowQuillonForNotice(Action<bool> closed) => closed(true);
    public void ShowQuillonForEvent(Action<bool> closed) => closed(true);
    public void showCustomBoard() => LegacyLog.Log("boards: the game's own");
}
