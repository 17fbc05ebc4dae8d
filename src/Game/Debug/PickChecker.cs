namespace Game;

/// <summary>Logs what a press hits, and whatever it is dragged over.</summary>
public sealed class PickChecker : Component
{
    Node? last;

    protected override void OnUpdate()
    {
        var touch = Stage.Current.Touch;
        if (touch.WentDown && touch.Now.Over is var hit && hit != null) LegacyLog.Log("Hit Collider : " + hit.Name);
        var over = touch.IsHeld ? touch.Now.Over : null;
        if (over == last) return;
        last = over;
        if (over != null) LegacyLog.Log("[PICK CHECKER] objectHit " + over.Name);
    }
}
