/*
 * Blends the node's local scale linearly between two ends that both start at one, meaning
 * unscaled.
 */
namespace Engine;

public sealed class ScaleTween : Tween<Vector3>
{
    public ScaleTween() => From = To = Vector3.One;

    protected override Vector3 Value { get => Node.LocalScale; set => Node.LocalScale = value; }
    protected override Vector3 Mix(Vector3 from, Vector3 to, float factor) => from * (1 - factor) + to * factor;
}
