using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The mouse and the fingers. Feed it positions on the stage, in units from the top left; it calls the touched node by name:
/// OnPress(bool), OnClick, OnDoubleClick, OnHover(bool), OnTooltip(bool). While something is pressed, each node that it enters or
/// leaves gets OnDragOver(Node) or OnDragOut(Node) with the pressed one, and where it is let go OnDrop(Node).
/// OnDragStart, OnDrag(Vector2), OnDragEnd and OnScroll(float) go to the first node from the touched one upwards that handles the
/// drag or the wheel, so that a list scrolls under its buttons; it also learns of presses on them, by OnPressBelow(bool).
/// </summary>
public sealed class Touch(Stage stage)
{
    public const int Mouse = -1;
    public const float DragThreshold = 10;
    const float SamePlace = 20;                 // between the presses of a double click
    const double DoubleClickTime = .35, TooltipDelay = 1, HoverPause = .1;     // seconds
    readonly Finger mouse = new(Mouse);
    readonly List<Finger> down = [];
    readonly object step = default(Vector2);    // of a drag: a new one each time would keep the collector busy
    Finger? now;
    Node? hovered;
    bool isHovering, hasTooltip;
    int hoveredState;
    double lastLook, lastMove;
    // of the last press, and whether something else has come since, where only that button may be pressed again at once
    Vector2 lastAt;
    string? lastName, again;
    double lastUp = double.NegativeInfinity;
    bool wasClick, isRenewed;

    // ---- state; the fingers' own and, in short, that of the one whose event came last

    public Finger Now => now ?? mouse;
    /// <summary>All that are down, and those that were let go since the last frame.</summary>
    public IReadOnlyList<Finger> Fingers => down;

    public Vector2 Position => Now.Position;
    public Vector2 Total => Now.Total;
    public Node? Pressed => Now.Pressed;

    public bool IsHeld => down.Exists(f => f.IsDown);
    /// <summary>Since the last frame, by the first finger.</summary>
    public bool WentDown { get; private set; }
    public bool WentUp { get; private set; }

    // ---- events

    public void Down(float x, float y, int finger = Mouse)
    {
        stage.LastInput = stage.RealTime;
        if (IsMeantForLast(x, y)) return;
        if (down.Exists(f => f.Id == finger && f.IsDown)) Cancel(finger);
        var f = now = finger == Mouse ? mouse : new(finger);
        down.Remove(f);
        WentDown |= !IsHeld;
        down.Add(f);
        HideTooltip();
        f.Position = InScene(x, y);
        (f.IsDown, f.Phase, f.Total, f.IsDragging, f.ClickByMovement) = (true, FingerPhase.Began, default, false, false);
        f.Pressed = f.Over = Look(f, x, y);
        (lastAt, lastName, isRenewed) = (f.Position, NameOf(f.Pressed), false);
        stage.Keyboard.Focus = f.Pressed;
        f.dragged = HandlerOf("OnDrag", typeof(Vector2), f.Pressed);
        Tell(f.Pressed, "OnPress", true);
        if (f.dragged != f.Pressed) Tell(f.dragged, "OnPressBelow", true);
    }

    public void Move(float x, float y, int finger = Mouse)
    {
        stage.LastInput = stage.RealTime;
        var f = finger == Mouse ? mouse : null;
        foreach (var other in down) if (other.Id == finger) f = other;
        if (f is null) return;
        now = f;
        var delta = InScene(x, y) - f.Position;
        f.Position += delta;
        if (f.IsDown) Drag(f, x, y, delta); else if (f == mouse) Hover(x, y);
    }

    /// <summary>The release reaches the pressed node even when its collider is gone by now.</summary>
    public void Up(int finger = Mouse) => End(finger, FingerPhase.Ended);

    /// <summary>The system took the touch away: a release without a click.</summary>
    public void Cancel(int finger = Mouse) => End(finger, FingerPhase.Cancelled);

    public void CancelAll()
    {
        foreach (var f in down.ToArray()) Cancel(f.Id);
    }

    public void Tap(float x, float y, int finger = Mouse)
    {
        Down(x, y, finger);
        Up(finger);
    }

    public void Scroll(float x, float y, float steps)
    {
        stage.LastInput = stage.RealTime;
        now = mouse;
        mouse.Position = InScene(x, y);
        HideTooltip();
        Tell(HandlerOf("OnScroll", typeof(float), Look(mouse, x, y)), "OnScroll", steps);
    }

    /// <summary>
    /// Something else lies under the fingers now, which the second press of a double click isn't meant for, unless it presses the
    /// button of that name again. Where the pressed node has given way to one of another name, that is known without it.
    /// </summary>
    public void Renew(string? again = null) => (isRenewed, this.again) = (true, again);

    /// <summary>Arrow keys are a wheel, too: for what the mouse points at, or else for what lies in the middle.</summary>
    internal void Scroll(Key key)
    {
        const int Page = 6;
        int steps = key switch { Key.Up or Key.Left => 1, Key.Down or Key.Right => -1, Key.PageUp => Page, Key.PageDown => -Page, _ => 0 };
        if (steps == 0) return;
        now = mouse;
        Node? At(Vector2 place) => HandlerOf("OnScroll", typeof(float), Look(mouse, place.X + stage.Width / 2, Stage.Height / 2 - place.Y));
        var scrolled = At(mouse.Position);
        Tell(scrolled != null ? scrolled : At(default), "OnScroll", (float)steps);
    }

    /// <summary>The mouse has left the window.</summary>
    public void Leave()
    {
        isHovering = false;
        Hover(null);
    }

    // ---- what they lead to

    void Drag(Finger f, float x, float y, Vector2 delta)
    {
        if (delta == default) return;
        if (f.Phase != FingerPhase.Began) f.Phase = FingerPhase.Moved;
        f.Total += delta;
        if (!f.IsDragging && f.Total.Length() > DragThreshold)
        {
            f.IsDragging = true;
            Tell(f.dragged, "OnDragStart");
        }
        if (f.IsDragging)
        {
            Unsafe.Unbox<Vector2>(step) = delta;
            Tell(f.dragged, "OnDrag", step);
        }
        var (before, over) = (f.Over, Look(f, x, y));
        if (over == before) return;
        f.Over = over;
        if (f.Pressed == null) return;
        Tell(before, "OnDragOut", f.Pressed);
        Tell(over, "OnDragOver", f.Pressed);
    }

    void End(int finger, FingerPhase how)
    {
        if (down.Find(f => f.Id == finger && f.IsDown) is not { } f) return;
        now = f;
        var (pressed, over, dragged) = (f.Pressed, f.Over, f.dragged);
        bool wasDragging = f.IsDragging, isClick = how == FingerPhase.Ended && pressed != null && over == pressed && !(f.ClickByMovement && wasDragging);
        WentUp |= f == down[0];
        (f.IsDown, f.Phase, lastUp, wasClick) = (false, how, stage.RealTime, isClick);
        Tell(pressed, "OnPress", false);
        if (dragged != pressed) Tell(dragged, "OnPressBelow", false);
        if (wasDragging) Tell(dragged, "OnDragEnd");
        if (isClick) Click(f, pressed!);
        else if (wasDragging && how == FingerPhase.Ended && pressed != null && over != pressed) Tell(over, "OnDrop", pressed);
        (f.Pressed, f.dragged, f.IsDragging) = (null, null, false);
    }

    /// <summary>Clicks a node as a finger does, with the sound of the press.</summary>
    public static void Click(Node node)
    {
        if (node.Get<EventTrigger>() is { Sound: not PressSound.None, TakesClicks: true } pressed) Stage.Current.Content.PlayPress?.Invoke(pressed);
        Tell(node, "OnClick");
    }

    void Click(Finger f, Node node)
    {
        bool isSecond = node == f.lastClicked && stage.RealTime - f.lastClick <= DoubleClickTime;
        (f.lastClicked, f.lastClick) = (isSecond ? null : node, stage.RealTime);
        Click(node);
        if (isSecond) Tell(node, "OnDoubleClick");
    }

    void Hover(float x, float y)
    {
        (isHovering, lastMove, lastLook, hoveredState) = (true, stage.RealTime, stage.RealTime, stage.Canvas.State);
        HideTooltip();
        Hover(mouse.Over = Look(mouse, x, y));
    }

    void Hover(Node? node)
    {
        if (node == hovered) return;
        HideTooltip();
        var before = hovered;
        hovered = node;
        Tell(before, "OnHover", false);
        Tell(node, "OnHover", true);
    }

    void HideTooltip()
    {
        if (!hasTooltip) return;
        hasTooltip = false;
        Tell(hovered, "OnTooltip", false);
    }

    /// <summary>What lies under a mouse that stands still may change, too.</summary>
    internal void EndFrame()
    {
        WentDown = WentUp = false;
        for (int i = down.Count - 1; i >= 0; i--) if (down[i].IsDown) down[i].Phase = FingerPhase.Stationary; else down.RemoveAt(i);
        if (!isHovering || mouse.IsDown) return;
        if (hoveredState != stage.Canvas.State && stage.RealTime - lastLook > HoverPause)
        {
            (lastLook, hoveredState) = (stage.RealTime, stage.Canvas.State);
            Hover(Look(mouse, mouse.Position.X + stage.Width / 2, Stage.Height / 2 - mouse.Position.Y));
        }
        if (hasTooltip || hovered == null || stage.RealTime - lastMove < TooltipDelay) return;
        hasTooltip = true;
        Tell(hovered, "OnTooltip", true);
    }

    // ---- helpers

    bool IsMeantForLast(float x, float y)
    {
        if (stage.RealTime - lastUp > DoubleClickTime || Vector2.Distance(InScene(x, y), lastAt) > SamePlace) return false;
        if (isRenewed) return again is null || again != lastName || again != NameOf(Look(mouse, x, y));
        return wasClick && lastName != NameOf(Look(mouse, lastAt.X + stage.Width / 2, Stage.Height / 2 - lastAt.Y));
    }

    static string? NameOf(Node? node) => node == null ? null : node.Name;

    Node? Look(Finger f, float x, float y)
    {
        stage.Enter();
        if (stage.Canvas.Touched(stage, new(x, y)) is not var (node, point)) return null;
        f.HitPoint = point;
        return node;
    }

    static void Tell(Node? node, string what)
    {
        if (node != null) node.Send(what);
    }

    static void Tell(Node? node, string what, object argument)
    {
        if (node != null) node.Send(what, argument);
    }

    static Node? HandlerOf(string method, Type argument, Node? node)
    {
        for (; node != null; node = node.Parent) foreach (var c in node.components) if (Calls.Has(c, method, argument)) return node;
        return null;
    }

    Vector2 InScene(float x, float y) => new(x - stage.Width / 2, Stage.Height / 2 - y);
}
