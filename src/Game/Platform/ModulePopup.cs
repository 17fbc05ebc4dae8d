namespace Game;

/// <summary>A window that a module of the platform shows over the game. However it goes, the module hears of it once.</summary>
public abstract class ModulePopup : UIPopup
{
    Action<bool>? m_closed;

    /// <summary>Whether the player agreed.</summary>
    protected bool IsAccepted { get; private set; }

    protected static T Open<T>(string name, Action<bool> closed) where T : ModulePopup
    {
        var popup = Open<T>(name, isAccumulate: true);
        popup.m_closed = closed;
        return popup;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        m_closed?.Invoke(IsAccepted);
    }

    public void OnClickAccept()
    {
        IsAccepted = true;
        Hide();
    }
}
