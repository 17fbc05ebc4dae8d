using SkiaSharp;

namespace Game;

/// <summary>One curve of an effect: what it changes, in which directions and how far.</summary>
[Authored]
public sealed class CurveInfo
{
    public const float overDraw = .2f;
    const int Samples = 20;
    static readonly string[] axes = ["X", "Y", "Z", "World"], colours = ["R", "G", "B", "A"];

    public bool Enabled = true;
    public string CurveName = "";
    public Curve AniCurve = new("");
    public APPLY_TYPE ApplyType = APPLY_TYPE.POSITION;
    /// <summary>x, y, z and "in the scene's directions", or red, green, blue and alpha.</summary>
    public List<bool> ApplyOption = [false, true, false, false];
    /// <summary>Colours everything below the object too.</summary>
    public bool Recursively;
    public bool isRandomScale;
    public float RandomScaleMin = 1, RandomScaleMax = 1, ValueScale = 1;
    public Vector3 OriginalScale = Vector3.One;
    public Colour FromColor = new(1, 1, 1), ToColor = new(1, 1, 1);
    public int Tag, SortGroup;
    /// <summary>When the curve ends or begins again, and how high it is edited.</summary>
    public float CurveWidth = 1, CurveHeight = 2;

    // where it started and what it has changed so far
    public Vector4 OriginalValue, BeforeValue, OriginalColor = Vector4.One;
    public List<Vector4> ChildOriginalColorValues = [], ChildBeforeColorValues = [];
    public float ElapsedTime;

    public bool IsEnabled() => Enabled;
    public void SetEnabled(bool flag) => Enabled = flag;
    public string GetCurveName() => CurveName;

    public CurveInfo GetClone()
    {
        var clone = new CurveInfo { CurveName = CurveName };
        CopyTo(clone);
        return clone;
    }

    /// <summary>All that was written, but not its name.</summary>
    public void CopyTo(CurveInfo target)
    {
        (target.Enabled, target.AniCurve, target.ApplyType, target.ApplyOption, target.Recursively) = (Enabled, AniCurve, ApplyType, [.. ApplyOption], Recursively);
        (target.ValueScale, target.isRandomScale, target.RandomScaleMin, target.RandomScaleMax) = (ValueScale, isRandomScale, RandomScaleMin, RandomScaleMax);
        (target.FromColor, target.ToColor, target.Tag, target.SortGroup, target.ElapsedTime) = (FromColor, ToColor, Tag, SortGroup, ElapsedTime);
    }

    // ---- for editing

    string[] Channels => ApplyType switch
    {
        APPLY_TYPE.POSITION or APPLY_TYPE.ROTATION => axes,
        APPLY_TYPE.SCALE => axes[..3],
        APPLY_TYPE.TEXTUREUV => axes[..2],
        APPLY_TYPE.MATERIAL_COLOR or APPLY_TYPE.MESH_COLOR => colours,
        APPLY_TYPE.CTRL_ALPHA => colours[3..],
        _ => [],
    };

    public int GetValueCount() => Channels.Length;
    public string GetValueName(int index) => Channels.ElementAtOrDefault(index) ?? "";

    public void SetDefaultValueScale() => ValueScale = ApplyType switch
    {
        APPLY_TYPE.POSITION or APPLY_TYPE.SCALE or APPLY_TYPE.CTRL_ALPHA => 1,
        APPLY_TYPE.ROTATION => 360,
        APPLY_TYPE.TEXTUREUV => 10,
        _ => ValueScale,
    };

    // Rectangles have their lower edge at the top, as values grow upwards.

    public SKRect GetFixedDrawRange() => new(-overDraw, -1 - overDraw, 1 + overDraw, 1 + overDraw);

    public SKRect GetVariableDrawRange()
    {
        var values = AniCurve.Keys.Select(k => k.Value).Concat(Enumerable.Range(0, Samples).Select(i => AniCurve.Evaluate(i / (float)Samples))).Append(0).ToList();
        static (float From, float To) Widen(float from, float to)
        {
            from -= (to - from) * overDraw;
            return (from, to + (to - from) * overDraw);
        }
        var ((left, right), (low, high)) = (Widen(0, 1), Widen(values.Min(), values.Max()));
        return new(left, low, right, high);
    }

    public SKRect GetEditRange() => new(0, 0, CurveWidth, CurveHeight);

    /// <summary>Moves keys that lie outside of the time from 0 to 1 to its edges.</summary>
    public void NormalizeCurveTime() => AniCurve = new(AniCurve.Keys.Select(k => k with { Time = Math.Clamp(k.Time, 0, 1) }), AniCurve.Loops);
}
