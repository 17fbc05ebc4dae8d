namespace Game;

/// <summary>Shows objects only while its node is held.</summary>
public sealed class KivUIPressState : Component
{
    public List<Node> childs = [];

    protected override void OnStart()
    {
        if (childs.Count == 0) childs.AddRange(Node.Tree(inactive: false));
        TriggerInit();
        childObjectActive(false);
    }

    public void TriggerInit() => ButtonTouch.Listen(Node, OnPressing, OnRelease, OnDragOut);

    public void childObjectActive(bool active)
    {
        foreach (var child in childs) if (child != null && child != Node) child.Active = active;
    }

    public void OnPressing() => childObjectActive(true);
    public void OnRelease() => childObjectActive(false);
    public void OnDragOut() => childObjectActive(false);
}
