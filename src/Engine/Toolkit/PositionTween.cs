namespace Engine;

/// <summary>Moves its node: to places in its parent, or away from where the layout puts it.</summary>
public sealed class PositionTween : Tween<Vector3>
{
    /// <summary>The values are shifts from the node's place.</summary>
    public bool Shifts { get; set; }

    protected override Vector3 Value
    {
        get => Shifts ? Node.Shift : Node.LocalPosition;
        set
        {
            if (Shifts) Node.Shift = value; else Node.LocalPosition = value;
        }
    }

    protected override Vector3 Mix(Vector3 from, Vector3 to, float factor) => from * (1 - factor) + to * factor;
}
