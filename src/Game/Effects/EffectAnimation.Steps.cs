using System.Runtime.InteropServices;

namespace Game;

// What the curves do to the object at a moment.
public sealed partial class EffectAnimation
{
    const float ClearAlpha = .1f, AlphaForClear = .5f;
    static readonly string[] colourNames = ["Main Color", "_TintColor", "_Color", "_EmisColor", "_GlowColor"];
    string? ColorName;
    List<PictureWidget> ChildRenderers = [];
    List<string?> ChildColorNames = [];
    List<Mesh> MainMeshes = [], ChildMeshes = [];           // the object's own, and all from there down
    EffectUVAnimation? UvAnimation;

    // ---- the beginning: the values that the curves start from; later runs go back to those of the first

    void Initialize()
    {
        if (isPrepared) return;
        (isPrepared, ElapsedRate) = (true, 0);
        foreach (var curve in CurveInfoList)
        {
            if (!curve.Enabled) continue;
            if (curve.isRandomScale && curve.ApplyType is APPLY_TYPE.POSITION or APPLY_TYPE.ROTATION or APPLY_TYPE.SCALE)
                curve.ValueScale = float.Lerp(curve.RandomScaleMin, curve.RandomScaleMax, Stage.Current.Random.NextSingle());
            switch (curve.ApplyType)
            {
                case APPLY_TYPE.SCALE: curve.OriginalValue = curve.BeforeValue = new(Node.LocalScale, 0); break;
                case APPLY_TYPE.MATERIAL_COLOR when curve.Recursively: PrepareChildColours(curve); break;
                case APPLY_TYPE.MATERIAL_COLOR: PrepareColour(curve); break;
                case APPLY_TYPE.TEXTUREUV: PrepareScrolling(curve); break;
                case APPLY_TYPE.MESH_COLOR:
                    if (curve.Recursively) ChildMeshes = Node.All<Mesh>(); else MainMeshes = [.. Node.Components.OfType<Mesh>()];
                    ColourMeshes(curve, curve.AniCurve.Evaluate(0));
                    break;
                default: curve.OriginalValue = curve.BeforeValue = default; break;
            }
        }
        SavedOriginalValue = true;
    }

    void PrepareColour(CurveInfo curve)
    {
        var material = MaterialOf(ThisRender);
        ColorName = GetMaterialColorName(material);
        curve.BeforeValue = default;
        if (ColorName is null) return;
        if (SavedOriginalValue) material!.SetVector(ColorName, curve.OriginalColor);
        else curve.OriginalColor = Visible(material!.GetVector(ColorName));
    }

    static Vector4 Visible(Vector4 colour) => colour.W <= ClearAlpha ? colour with { W = AlphaForClear } : colour;

    void PrepareChildColours(CurveInfo curve)
    {
        if (!SavedOriginalValue)
        {
            ChildRenderers = Node.All<PictureWidget>();
            ChildColorNames = ChildRenderers.ConvertAll(r => GetMaterialColorName(MaterialOf(r)));
            curve.ChildOriginalColorValues = [.. ChildRenderers.Select((r, i) => ChildColorNames[i] is { } name ? r.Material!.GetVector(name) : default)];
        }
        else for (int i = 0; i < ChildRenderers.Count; i++)
            if (ChildColorNames[i] is { } name) ChildRenderers[i].Material!.SetVector(name, curve.ChildOriginalColorValues[i]);
        curve.ChildBeforeColorValues = [.. new Vector4[ChildRenderers.Count]];
    }

    void PrepareScrolling(CurveInfo curve)
    {
        if (UvAnimation == null) UvAnimation = Node.Get<EffectUVAnimation>();
        if (UvAnimation != null)
        {
            if (SavedOriginalValue) (UvAnimation.ScrollSpeedX, UvAnimation.ScrollSpeedY) = (curve.OriginalValue.X, curve.OriginalValue.Y);
            else curve.OriginalValue = new(UvAnimation.ScrollSpeedX, UvAnimation.ScrollSpeedY, 0, 0);
        }
        curve.BeforeValue = curve.OriginalValue;
    }

    // ---- a moment

    void Step(float rate)
    {
        ElapsedRate = rate;
        if (float.IsNaN(rate)) return;
        foreach (var curve in CurveInfoList)
        {
            if (!curve.Enabled) continue;
            float value = curve.AniCurve.Evaluate(curve.ElapsedTime = TimeOf(curve, rate));
            if (curve.ApplyType == APPLY_TYPE.MESH_COLOR) ColourMeshes(curve, value);
            else if (curve.ApplyType != APPLY_TYPE.MATERIAL_COLOR) Change(curve, value * curve.ValueScale);
            else if (curve.Recursively) ColourChildren(curve, value);
            else if (ColorName is not null && ThisRender != null) Colour(ThisRender.Material, ColorName, curve, ref curve.BeforeValue, curve.OriginalColor, value);
        }
    }

    // Before its width a curve ends with the number of its keys.
    static float TimeOf(CurveInfo curve, float rate)
    {
        float end = curve.CurveWidth >= 1 && rate >= curve.CurveWidth ? curve.CurveWidth : curve.AniCurve.Keys.Count;
        return rate < end || end == 0 ? rate : curve.AniCurve.Loops ? rate % end : end;
    }

    void Change(CurveInfo curve, float value)
    {
        switch (curve.ApplyType)
        {
            case APPLY_TYPE.POSITION: Move(Gain(curve, ref curve.BeforeValue, new(value)).AsVector3(), inWorld: curve.ApplyOption[3]); break;
            case APPLY_TYPE.ROTATION: Node.Turn(Gain(curve, ref curve.BeforeValue, new(value)).AsVector3()); break;
            case APPLY_TYPE.SCALE: Node.LocalScale += Gain(curve, ref curve.BeforeValue, (value + 1) * curve.OriginalValue).AsVector3(); break;
            case APPLY_TYPE.TEXTUREUV when UvAnimation != null:
                var speed = Gain(curve, ref curve.BeforeValue, new(value));
                UvAnimation.ScrollSpeedX += speed.X;
                UvAnimation.ScrollSpeedY += speed.Y;
                break;
            case APPLY_TYPE.CTRL_ALPHA when MaterialOf(ThisRender) is { } material && material.Has("_CtrlAlpha"): material.SetFloat("_CtrlAlpha", value); break;
        }
    }

    void Move(Vector3 way, bool inWorld)
    {
        if (inWorld && Node.Parent != null) way = Node.Parent.ToLocal(Node.Parent.Position + way);
        Node.Shift += way;
    }

    /// <summary>What the channels that are switched on gain with their next value.</summary>
    static Vector4 Gain(CurveInfo curve, ref Vector4 before, Vector4 next)
    {
        var gain = Vector4.Zero;
        for (int k = 0; k < 4; k++)
        {
            if (!curve.ApplyOption[k]) continue;
            gain[k] = next[k] - before[k];
            before[k] = next[k];
        }
        return gain;
    }

    // ---- colours

    /// <summary>The name under which a material keeps its colour.</summary>
    public static string? GetMaterialColorName(Material? material) => material is null ? null : Array.Find(colourNames, material.Has);

    static void Colour(Material? material, string name, CurveInfo curve, ref Vector4 before, Vector4 original, float value) =>
        material?.SetVector(name, material.GetVector(name) + Gain(curve, ref before, value * (VectorOf(curve.ToColor) - original)));

    static Vector4 VectorOf(Colour colour) => new(colour.Red, colour.Green, colour.Blue, colour.Alpha);

    void ColourChildren(CurveInfo curve, float value)
    {
        var before = CollectionsMarshal.AsSpan(curve.ChildBeforeColorValues);
        for (int i = 0; i < before.Length; i++)
            if (ChildColorNames[i] is { } name && ChildRenderers[i] != null) Colour(ChildRenderers[i].Material, name, curve, ref before[i], curve.ChildOriginalColorValues[i], value);
    }

    void ColourMeshes(CurveInfo curve, float value)
    {
        var c = Vector4.Lerp(VectorOf(curve.FromColor), VectorOf(curve.ToColor), Math.Clamp(value, 0, 1));
        foreach (var mesh in curve.Recursively ? ChildMeshes : MainMeshes) ChangeMeshColor(mesh, new(c.X, c.Y, c.Z, c.W));
    }

    public static void ChangeMeshColor(Mesh? mFilter, Colour tarColor)
    {
        if (mFilter != null) mFilter.SetColour(tarColor);
    }
}
