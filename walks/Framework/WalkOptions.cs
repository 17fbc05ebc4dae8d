namespace Walks;

/// <summary>How a walk is run.</summary>
public sealed record WalkOptions
{
    /// <summary>Where the pictures of the steps go; none are taken without it.</summary>
    public string? Folder { get; init; }
    /// <summary>Also takes pictures of the first two seconds of each screen and popup.</summary>
    public bool Films { get; init; }
    public string Language { get; init; } = "EN";
    public float Width { get; init; } = 1136;
    /// <summary>For walks that go at random: what they draw from, and how far they go, unless 0.</summary>
    public int Seed { get; init; } = 1;
    public int Steps { get; init; }
    /// <summary>For walks that live as several kinds of player: the only one wanted, counted from 1.</summary>
    public int Player { get; init; }
    public Action<string> Tell { get; init; } = _ => { };
    /// <summary>Walks of one process may share theirs.</summary>
    public Lazy<Server.World>? World { get; init; }
}
