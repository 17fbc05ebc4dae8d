namespace Game;

/// <summary>Moves its node on and on.</summary>
public sealed class ObjectMover : Component
{
    public enum Space { World, Self }

    /// <summary>Units a second.</summary>
    public float Speed = 1;
    public Vector3 Direction = Vector3.UnitY;
    public bool UseFixedUpdate = true;
    public Space spaceTo;

    protected override void OnFixedUpdate()
    {
        if (UseFixedUpdate) Move(Stage.FixedDelta);
    }

    protected override void OnUpdate()
    {
        if (!UseFixedUpdate) Move(Stage.Current.Delta);
    }

    void Move(float seconds)
    {
        var way = Direction * Speed * seconds;
        Node.Position += spaceTo == Space.World ? way : Vector3.TransformNormal(way, Matrix4x4.CreateRotationZ(WorldAngle));
    }

    // The node's own scale doesn't count.
    float WorldAngle => Node.Matrix is var m ? MathF.Atan2(m.M12, m.M11) : 0;
}
