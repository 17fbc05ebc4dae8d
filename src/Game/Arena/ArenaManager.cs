namespace Game;

/// <summary>The state of the arena.</summary>
public sealed class ArenaManager : SingletonBehaviour<ArenaManager>
{
    public static new ArenaManager Instance => GetOrCreateInstance();

    public ArenaList? ArenaList { get; set; }
    public int CurrentArenaId { get; set; }

    public SimpleGameInfo GetSimpleGameInfo() => new();
}
