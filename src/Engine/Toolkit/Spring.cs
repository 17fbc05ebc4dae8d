namespace Engine;

/// <summary>Motion that eases out, at the same pace whatever the frame rate.</summary>
public static class Spring
{
    const float FrameRate = 60;                 // momentum is travel per frame at this rate

    /// <summary>The share of the way that is covered in that time.</summary>
    public static float Share(float strength, float seconds) => 1 - MathF.Exp(-strength * seconds);

    public static float Lerp(float from, float to, float strength, float seconds) => from + (to - from) * Share(strength, seconds);

    /// <summary>Lets the momentum die out and returns how far it led in that time.</summary>
    public static Vector3 Dampen(ref Vector3 momentum, float strength, float seconds)
    {
        var travel = momentum * (FrameRate * Share(strength, seconds) / strength);
        momentum *= 1 - Share(strength, seconds);
        return travel;
    }
}
