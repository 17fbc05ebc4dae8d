namespace Game;

/// <summary>Tells a new club that its first week is on, and how long.</summary>
public sealed class NewcomersEvent : Component
{
    [Node] KivRemainTimer newcomersTimer = null!;

    protected override void OnStart()
    {
        Node.Active = !TutorialManager.IsRunning && GameContext.Instance.IsNoobUserEventEnable();
        if (Node.Active) newcomersTimer.SetInfo(GameContext.Instance.GetNoobUserEventEndTime(), () => Node.Active = false);
    }
}
