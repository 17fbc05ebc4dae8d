namespace Game;

/// <summary>Shakes its node, more and more, and puts it back.</summary>
public sealed class ObjectShaker : Component
{
    public enum ShakeType { X, Y, Z, XY, XYZ }
    public delegate void ShakingOver();

    public float shakeTime = .5f, shakeIntensity = .1f, shakeOnSpeed = 100;
    public ShakeType shakeType = ShakeType.XY;
    public float TestTime = .1f, TestIntensity = 2.5f, TestSpeed = 100;
    public ShakeType TestType = ShakeType.XY;

    float time, time2, intensity, shakeSpeed;
    double hitTime;                             // when the present swing began
    bool shaking;
    Vector3 originalPos;
    ShakingOver? callback;

    /// <summary>Not while it shakes. The speed is in radians a second.</summary>
    public void Shake(float duration, float intensity, float speed)
    {
        if (shaking) return;
        (time, time2, this.intensity, shakeSpeed) = (0, duration, intensity, speed);
        (hitTime, originalPos, shaking) = (Stage.Current.Time, Node.Shift, true);
    }

    public void Shake(float duration, float intensity, float speed, ShakeType type, ShakingOver? callback = null)
    {
        if (callback is not null) this.callback = callback;
        shakeType = type;
        Shake(duration, intensity, speed);
    }

    public void TestShake() => Shake(TestTime, TestIntensity, TestSpeed, TestType);

    /// <summary>Leaves the node where it is.</summary>
    public void shakeEnd() => shaking = false;

    protected override void OnUpdate()
    {
        if (!shaking) return;
        time += Stage.Current.Delta;
        if (time >= time2)
        {
            (Node.Shift, shaking) = (originalPos, false);
            callback?.Invoke();
            return;
        }
        float angle = (float)(Stage.Current.Time - hitTime) * shakeSpeed, strength = time / time2 * intensity;
        float sine = MathF.Sin(angle) * strength, cosine = MathF.Cos(angle) * strength;
        var place = originalPos + new Vector3(sine, cosine, sine);
        Node.Shift = shakeType switch                   // along the other axes it may move meanwhile
        {
            ShakeType.X => Node.Shift with { X = place.X },
            ShakeType.Y => Node.Shift with { Y = place.Y },
            ShakeType.Z => Node.Shift with { Z = place.Z },
            ShakeType.XY => place with { Z = Node.Shift.Z },
            _ => place,
        };
        if (angle > MathF.Tau) hitTime = Stage.Current.Time;
    }
}
