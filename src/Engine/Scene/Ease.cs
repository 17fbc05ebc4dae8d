namespace Engine;

/// <summary>How something moves from its beginning to its end.</summary>
public enum Ease { Out, Linear, In, Back, Step }

public static class EaseExtensions
{
    /// <summary>How far it has come after a share of its time.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Out => 1 - MathF.Pow(1 - t, 3),
        Ease.In => t * t * t,
        Ease.Back => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2),
        Ease.Step => 0,
        _ => t,
    };
}
