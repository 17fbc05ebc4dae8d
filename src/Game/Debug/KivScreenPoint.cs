namespace Game;

/// <summary>Shows the figures of the screen on a label that can be dragged about. From the place where it is held it grows towards the middle.</summary>
public sealed class KivScreenPoint : Component
{
    Label label = null!;
    string shown = "";

    protected override void OnCreate()
    {
        label = Node.Get<Label>()!;
        Node.LocalPosition = default;
    }

    void OnDrag(Vector2 delta) => Node.LocalPosition = new(Stage.Current.Touch.Position, 0);

    protected override void OnUpdate()
    {
        var (stage, at) = (Stage.Current, Node.LocalPosition);
        var pivot = new Vector2(at.X > 0 ? 1 : 0, at.Y < 0 ? 1 : 0);
        if (Node.Box.Pivot != pivot) Node.Box.Pivot = pivot;
        var screen = stage.Root.GetBelow<CommonLayer>();
        var camera = stage.CameraOf(screen != null ? screen.Node : Node);
        var contents = screen == null ? "" : $"""
            [Contents]
            contentSize = {Bounds.Of(screen.Node).Size.X:0}


            """;
        var text = $"""
            [Screen]
            Screen.width = {stage.Width}, Screen.height = {Stage.Height}

            [Camera]
            _camera.pixelRect = {camera.ScreenRect}
            _camera.rect = {camera.Viewport}
            _camera.orthographicSize = {(camera.HalfHeight > 0 ? camera.HalfHeight : Stage.Height / 2)}

            [Root]
            _root.manualWidth = {stage.Width}, _root.manualHeight = {Stage.Height}
            _root.activeHeight = {Stage.Height}
            _root.fitWidth = {false}
            _root.fitHeight = {true}

            {contents}[KivViewport]
            SystemInfo.deviceModel = {stage.Device.Model}

            [This Label]
            uiPosition = {camera.ToScreen(Node.Position)}
            """;
        if (text != shown) label.Text = shown = text;
    }
}
