namespace Game;

/// <summary>Something that plays: a tween or a sequence of them.</summary>
public abstract class SwoopRun
{
    public SwoopUpdate UpdateType { get; protected init; }
    /// <summary>Since it was started; none before its first frame.</summary>
    internal double? Time { get; set; }

    /// <summary>Shows a moment; true when it is over.</summary>
    internal abstract bool Show(double time);
    /// <summary>True when nothing is left of it.</summary>
    internal abstract bool Kill(int id);
}
