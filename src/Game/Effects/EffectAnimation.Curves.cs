namespace Game;

// Editing the list of curves.
public sealed partial class EffectAnimation
{
    public static readonly IReadOnlyList<string> TypeName = ["None", "Position", "Rotation", "Scale", "MaterialColor", "TextureUV", "MeshColor", "ControlAlpha"];

    /// <summary>Replaces the other's curves by copies of these.</summary>
    public void CopyTo(EffectAnimation target, bool bCurveOnly)
    {
        var copies = CurveInfoList.ConvertAll(c => c.GetClone());
        target.CurveInfoList = copies;
        if (!bCurveOnly) (target.DelayTime, target.DurationTime) = (DelayTime, DurationTime);
    }

    public void AppendTo(EffectAnimation target, bool bCurveOnly)
    {
        target.CurveInfoList.AddRange(CurveInfoList.ConvertAll(c => c.GetClone()));
        if (!bCurveOnly) (target.DelayTime, target.DurationTime) = (DelayTime, DurationTime);
    }

    public CurveInfo? GetCurveInfo(int index) => CurveInfoList.ElementAtOrDefault(index);
    public CurveInfo? GetCurveInfo(string name) => CurveInfoList.Find(c => c.CurveName == name);
    public int GetCurveInfoCount() => CurveInfoList.Count;

    /// <summary>Gives the curve that stood there.</summary>
    public CurveInfo? SetCurveInfo(int index, CurveInfo curve)
    {
        var before = GetCurveInfo(index);
        if (before is not null) CurveInfoList[index] = curve;
        return before;
    }

    /// <summary>Adds a straight one and gives its number.</summary>
    public int AddCurveInfo() => AddCurveInfo(new CurveInfo { AniCurve = new("0 0 1, 1 1 1") });

    public int AddCurveInfo(CurveInfo curve)
    {
        CurveInfoList.Add(curve.GetClone());
        return CurveInfoList.Count - 1;
    }

    public void DeleteCurveInfo(int index)
    {
        if (GetCurveInfo(index) is not null) CurveInfoList.RemoveAt(index);
    }

    public void ClearAllCurveInfo() => CurveInfoList.Clear();

    public void SortCurveInfo()
    {
        CurveInfoList.Sort(new CurveComparer());
        foreach (var curve in CurveInfoList) curve.SortGroup = CurveComparer.GroupOf(curve);
    }

    public bool CheckInvalidOption() => false;
    public bool CheckInvalidOption(int index) => false;
}
