namespace Game;

/// <summary>Shows an effect within the rectangle of its node: it plays far from everything else, before a camera of its own.</summary>
public sealed class KivClippedEffect : Component
{
    const float Width_Gap_Cap = 2500;

    sealed class Lanes
    {
        public int cam_count = 1;
    }

    /// <summary>The template of the effect.</summary>
    public Node? Effect;
    Node? effect;
    /// <summary>On the node or below it.</summary>
    Camera? connectedCamera;

    public bool Active
    {
        get;
        set
        {
            field = value;
            if (connectedCamera != null) connectedCamera.Enabled = value;
            if (effect != null) effect.Active = value;
        }
    }

    protected override void OnStart()
    {
        connectedCamera = Node.GetBelow<Camera>();
        if (connectedCamera == null) return;
        var lanes = Stage.Current.One<Lanes>();
        connectedCamera.Node.LocalPosition = new Vector3(lanes.cam_count++ * Width_Gap_Cap + Width_Gap_Cap, 0, 0) - Node.LocalPosition;
        var corner = Node.ToWorld(new(-Node.Box.Pivot.X * Node.Width, (Node.Box.Pivot.Y - 1) * Node.Height, 0));
        float x = corner.X + Stage.Current.Width / 2, y = corner.Y + Stage.Height / 2;
        connectedCamera.ScreenRect = new(x, y, x + Node.Width, y + Node.Height);
        if (Effect == null) Stage.Log("Warning: Effect of Kiv Clipped Effect is null.");
        effect = Effect == null ? new Node("effect") : Effect.Copy();
        if (connectedCamera.Layers.Count > 0) effect.Layer = connectedCamera.Layers[0];
        effect.Position = connectedCamera.Node.Position;
        Active = true;
    }

    protected override void OnDestroy()
    {
        if (effect != null) effect.Destroy();
    }
}
