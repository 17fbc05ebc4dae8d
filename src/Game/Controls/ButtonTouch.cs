namespace Game;

/// <summary>What all buttons do with the touches of their node.</summary>
static class ButtonTouch
{
    public static void Listen(Node button, Action press, Action release, Action dragOut)
    {
        var trigger = button.GetOrAdd<EventTrigger>();
        trigger.Press.SafeAddListener(press);
        trigger.Release.SafeAddListener(release);
        trigger.DragOut.SafeAddListener(dragOut);
    }

    public static void Enable(Node button, bool isEnabled)
    {
        foreach (var collider in button.All<BoxCollider>()) collider.Enabled = isEnabled;
    }

    /// <summary>Takes touches where the look has its picture; without one, on the whole button.</summary>
    public static void FitTo(Node button, Node? look)
    {
        var collider = button.Get<BoxCollider>();
        if (collider == null) return;
        var picture = look == null ? null : look.Get<PictureWidget>();
        collider.Size = picture == null ? default : new(picture.Width, picture.Height);
        collider.Centre = (new Vector2(.5f) - button.Box.Pivot) * new Vector2(1, -1) * collider.Size;
    }
}
