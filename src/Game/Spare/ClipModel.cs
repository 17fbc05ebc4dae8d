namespace Game;

/// <summary>Tells a picture's material, which does its own clipping, the window of the panel around it.</summary>
public sealed class ClipModel : Component
{
    const float HardEdge = 1000;
    Panel? _panel;
    Material? _material;

    protected override void OnStart()
    {
        _panel = Node.GetAbove<Panel>();
        var picture = Node.Get<PictureWidget>();
        _material = picture == null ? null : picture.Material;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (_panel == null || !_panel.Clips || _material is null) return;
        var screen = new Vector2(GameData.Instance.Width, GameData.Instance.Height);
        Vector2 size = _panel.ClipSize, soft = _panel.Softness, corner = (screen / 2 + _panel.ClipCentre - size / 2) / screen;
        _material.SetFloat("_PanelSizeX", size.X / screen.X);
        _material.SetFloat("_PanelSizeY", size.Y / screen.Y);
        _material.SetVector("_PanelOffsetAndSharpness", new(corner, soft.X > 0 ? size.X / soft.X : HardEdge, soft.Y > 0 ? size.Y / soft.Y : HardEdge));
        var place = Node.Position;
        _material.SetVector("_Place", new(screen.X / 2 + place.X, screen.Y / 2 + place.Y, screen.X, screen.Y));
    }
}
