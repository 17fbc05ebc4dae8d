namespace Game;

/// <summary>Sorts curves by where they start, then by where they end, the higher ones first.</summary>
public sealed class CurveComparer : IComparer<CurveInfo>
{
    const float EqualRange = .03f, Divisor = 5, Start = EqualRange / Divisor;

    public int Compare(CurveInfo? a, CurveInfo? b)
    {
        float Difference(float time) => a!.AniCurve.Evaluate(time) - b!.AniCurve.Evaluate(time);
        float start = Difference(Start), end = -Difference(1 - Start);
        return MathF.Abs(start) >= EqualRange ? (int)(start * 1000) : MathF.Abs(end) < EqualRange ? 0 : (int)(end * 1000);
    }

    /// <summary>1 for one that starts below zero, 2 around it, 3 above.</summary>
    public static int GroupOf(CurveInfo curve) => curve.AniCurve.Evaluate(Start) switch { < -EqualRange => 1, > EqualRange => 3, _ => 2 };
}
