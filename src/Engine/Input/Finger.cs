namespace Engine;

public enum FingerPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>One finger on the screen, or the mouse.</summary>
public sealed class Finger(int id)
{
    internal Node? dragged;
    internal double lastClick = double.NegativeInfinity;
    internal Node? lastClicked;

    /// <summary>The mouse has -1.</summary>
    public int Id => id;
    public bool IsDown { get; internal set; }
    public FingerPhase Phase { get; internal set; } = FingerPhase.Stationary;

    /// <summary>In the scene's space: origin in the centre, y up.</summary>
    public Vector2 Position { get; internal set; }
    /// <summary>Moved since the press.</summary>
    public Vector2 Total { get; internal set; }
    public bool IsDragging { get; internal set; }
    /// <summary>Set by who scrolls: no click once the touch has moved past the threshold.</summary>
    public bool ClickByMovement { get; set; }

    /// <summary>What the press hit, until the release.</summary>
    public Node? Pressed { get; internal set; }
    /// <summary>What lies under it now.</summary>
    public Node? Over { get; internal set; }
    /// <summary>The point of the scene that it touched last.</summary>
    public Vector3 HitPoint { get; internal set; }
}
