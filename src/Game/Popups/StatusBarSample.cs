namespace Game;

/// <summary>Stands in for the status bar where there is none.</summary>
public sealed class StatusBarSample : Component
{
    protected override void OnCreate() => Node.Active = StatusBar.Instance == null;
}
