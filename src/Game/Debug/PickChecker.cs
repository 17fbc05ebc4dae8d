namespace Game;

/// <summary>Logs what a press hits, and whatever it is dragged over.</summary>
public sealed class PickChecker : Component
{
    Node? last;

    protected override void OnUpdate()
    {
        var touch = Stage.Current.Touch;
        if (touch.WentDown) LegacyLog.Log("Hit Collider : " + NameOf(touch.Now.Over));
        var over = touch.IsHeld ? touch.Now.Over : null;
        if (over == last) return;
        last = over;
        if (over != null) LegacyLog.Log("[PICK CHECKER] objectHit " + NameOf(over));
    }

    static string NameOf(Node? node) => node == null ? "none" : node.Name;
}
