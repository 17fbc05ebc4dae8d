namespace Game;

/// <summary>The publisher's boards of notices and events.</summary>
public sealed class QuillonManager : SingletonBehaviour<QuillonManager>
{
    public static new QuillonManager Instance => GetOrCreateInstance();

    public void initialize() => LegacyLog.Log("boards: begin");
}
