namespace Game;

/// <summary>Shows the figures of the screen on a label that can be dragged about. It grows towards the middle.</summary>
public sealed class KivScreenPoint : Component
{
    Label label = null!;
    string shown = "";

    protected override void OnCreate() => label = Node.Get<Label>()!;

    void OnDrag(Vector2 delta) => Node.LocalPosition += new Vector3(delta, 0);

    protected override void OnUpdate()
    {
        var (stage, at) = (Stage.Current, Node.LocalPosition);
        var pivot = new Vector2(at.X > 0 ? 1 : 0, at.Y < 0 ? 1 : 0);
        if (Node.Box.Pivot != pivot) Node.Box.Pivot = pivot;
        var camera = stage.CameraOf(stage.Root.GetBelow<CommonLayer>() is var screen && screen != null ? screen.Node : Node);
        var text = $"""
            [Screen]
            Screen.width = {stage.Width}, Screen.height = {Stage.Height}, next width = {stage.NextWidth}

            [Camera]
            {camera.Node.Name}: pixelRect = {camera.ScreenRect}, fieldOfView = {camera.FieldOfView}

            [Root]
            _root.activeHeight = {Stage.Height}

            [Contents]
            {(screen == null ? "none" : $"{screen.GetType().Name}: {screen.Node.Width} × {screen.Node.Height}")}, widgets drawn = {stage.Canvas.Drawn}

            [KivViewport]
            SystemInfo.deviceModel = {stage.Device.Model}

            [This Label]
            uiPosition = {at.X:0}, {at.Y:0}
            """;
        if (text != shown) label.Text = shown = text;
    }
}
