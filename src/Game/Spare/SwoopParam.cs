namespace Game;

/// <summary>Where one property of an object goes.</summary>
[Authored]
public sealed class SwoopParam
{
    public SwoopControl ControlType;
    /// <summary>Along the object's own axis, for forward, right and up.</summary>
    public float Distance;
    public Vector3 ControlVector;
    /// <summary>Counted from where it is.</summary>
    public bool IsRelative;

    public SwoopParam() { }
    public SwoopParam(SwoopControl controlType, Vector3 controlVector, bool isRelative) => (ControlType, ControlVector, IsRelative) = (controlType, controlVector, isRelative);
    public SwoopParam(SwoopControl controlType, float distance, bool isRelative) => (ControlType, Distance, IsRelative) = (controlType, distance, isRelative);
}
