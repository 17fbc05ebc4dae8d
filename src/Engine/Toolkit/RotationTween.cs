namespace Engine;

/// <summary>Turns its node, in degrees about x, y and z.</summary>
public sealed class RotationTween : Tween<Vector3>
{
    protected override Vector3 Value { get => Node.LocalAngles; set => Node.LocalAngles = value; }
    protected override Vector3 Mix(Vector3 from, Vector3 to, float factor) => from * (1 - factor) + to * factor;
}
