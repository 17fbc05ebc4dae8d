namespace Game;

/// <summary>Moves its node so that its content starts where centred content would, at the latest at the camera's left edge.</summary>
public sealed class KivResolutionAutoPosition : Component
{
    UiRoot? _root;
    Camera? _camera;

    protected override void OnStart()
    {
        _root = Node.GetAbove<UiRoot>();
        _camera = Stage.Current.CameraOf(Node);
        Refresh();
    }

    public void Refresh()
    {
        if (_camera == null) return;
        var view = _camera.ScreenRect;
        float width = Bounds.Of(Node, Node).Size.X * view.Height / (_root == null ? Stage.Height : _root.ManualHeight);
        var point = _camera.ToScreen(Node.Position);
        Node.Position = _camera.ToWorld(point with { X = view.Width > width ? (int)Stage.Current.Width / 2 - width / 2 : view.Left });
    }
}
