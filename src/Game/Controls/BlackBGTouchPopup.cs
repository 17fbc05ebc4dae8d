namespace Game;

/// <summary>A popup's dark background: a tap on it closes the popup. What another layer hides from a tap gets it from here.</summary>
public sealed class BlackBGTouchPopup : Component
{
    const string PopupCamera = "CameraDepth40", MirrorCamera = "CameraDepth40_notch_mirror";

    /// <summary>Between the press and the click that are passed on.</summary>
    public float delayTime = .1f;
    public UIPopup? uIPopup;
    Camera? rayCamera;
    long firstFrame;

    protected override void OnStart()
    {
        firstFrame = Stage.Current.Frame;
        if (uIPopup == null) uIPopup = Node.GetAbove<UIPopup>();
        var node = Stage.Current.Root.Find(PopupCamera);
        if (node == null) node = Stage.Current.Root.Find(MirrorCamera);
        rayCamera = node == null ? null : node.Get<Camera>();
    }

    void OnClick()
    {
        if (uIPopup != null) uIPopup.onCloseClick();
    }

    protected override void OnUpdate()
    {
        var touch = Stage.Current.Touch;
        // the tap that opened the popup presses nothing in it
        if (!touch.WentUp || Stage.Current.Frame == firstFrame || rayCamera == null || IsBlocked(touch.Now.Over)) return;
        var hit = rayCamera.Hit(touch.Position + new Vector2(Stage.Current.Width, Stage.Height) / 2);
        // what the touch reached by itself isn't pressed twice
        if (hit == null || hit == Node || hit == touch.Now.Over) return;
        var trigger = hit.Get<EventTrigger>();
        if (trigger != null) UITrigger(trigger).Forget(this);
    }

    public async Task UITrigger(EventTrigger trigger)
    {
        trigger.Node.Send("OnPress", true);
        await Seconds(delayTime);
        trigger.Node.Send("OnPress", false);
        Touch.Click(trigger.Node);
    }

    static bool IsBlocked(Node? over) => over != null && (over.Get<KivUICollider>() != null || over.Get<Indicator>() != null);
}
