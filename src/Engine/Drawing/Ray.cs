namespace Engine;

/// <summary>A line from a camera into the scene.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>Where it meets a plane, if it does.</summary>
    public Vector3? Meet(Plane plane)
    {
        float approach = Plane.DotNormal(plane, Direction);
        float distance = -Plane.DotCoordinate(plane, Origin) / approach;
        return float.IsFinite(distance) && distance >= 0 ? Origin + Direction * distance : null;
    }
}
