namespace Engine;

/// <summary>
/// The size that a layout was designed for, and how it fits the screen. The stage itself has its own rule: 640 units high.
/// </summary>
public sealed class UiRoot : Component
{
    public int ManualWidth { get; set; } = 960;
    public int ManualHeight { get; set; } = 640;
    public bool FitHeight { get; set; }
    /// <summary>In pixels.</summary>
    public Vector2 Screen { get; set; } = new(Stage.Current.Width, Stage.Height);
}
