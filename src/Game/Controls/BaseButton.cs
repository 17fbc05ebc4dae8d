namespace Game;

/// <summary>A button that tells its group or popup when it changes.</summary>
public abstract class BaseButton<T> : Component where T : BaseButton<T>
{
    public INotifier<T>? controller;

    public void NotifyToController()
    {
        if (Thing.Lives(controller)) controller!.Notify((T)this);
        else LegacyLog.LogWarning("NotifyToController controller is null~~!!");
    }
}
