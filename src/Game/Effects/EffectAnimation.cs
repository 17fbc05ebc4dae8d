namespace Game;

/// <summary>
/// Moves, turns, scales and colours its object along curves. Each curve adds what it has changed since the last frame, so that other
/// curves and other code can move the same object.
/// </summary>
public sealed partial class EffectAnimation : EffectBehaviour
{
    public List<CurveInfo> CurveInfoList = [];
    /// <summary>Seconds before it begins, during which its picture is hidden.</summary>
    public float DelayTime;
    /// <summary>Seconds in which the curves go from 0 to 1; with 0 they count seconds.</summary>
    public float DurationTime = .6f;
    public bool AutoDestruct;
    double StartTime;                           // 0 until it has started
    float ElapsedRate;
    (Vector3 Shift, Vector3 Angles, Vector3 Scale)? TransformSnapshot;
    bool isPrepared, SavedOriginalValue;

    PictureWidget? ThisRender { get => field != null ? field : field = Node.Get<PictureWidget>(); set; }

    /// <summary>Switching it on plays the effect from its beginning.</summary>
    public bool isPreRender
    {
        get;
        set
        {
            if (value && !field) ResetAnimation();
            field = value;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (StartTime, isPrepared, SavedOriginalValue, UvAnimation, ThisRender) = (0, false, false, null, null);
        RestoreTransform();                     // the copy of one that has played begins where that one began
    }

    protected override void OnStart()
    {
        isPreRender = false;
        StartTime = Stage.Current.Time;
        Initialize();
        if (DelayTime <= 0) Begin();
        else if (ThisRender != null) ThisRender.Enabled = false;
    }

    void Begin()
    {
        Step(0);
        StartTimer();
    }

    protected override void OnUpdate()
    {
        if (StartTime == 0) return;
        if (!HasTimer)
        {
            if (Stage.Current.Time < StartTime + DelayTime) return;
            Initialize();
            Begin();
            if (ThisRender != null) ThisRender.Enabled = true;
        }
        Step(DurationTime == 0 ? ElapsedSeconds : ElapsedSeconds / DurationTime);
    }

    void RestoreTransform()
    {
        if (TransformSnapshot is { } saved) (Node.Shift, Node.LocalAngles, Node.LocalScale) = saved;
        else TransformSnapshot = (Node.Shift, Node.LocalAngles, Node.LocalScale);
    }

    public override void ResetAnimation()
    {
        RestoreTransform();
        (StartTime, isPrepared) = (Stage.Current.Time, false);
        DropTimer();
        if (DelayTime > 0) return;
        Initialize();
        Begin();
    }

    // ---- asked of all parts of an effect

    public override int GetAnimationState() => !IsOn ? -1 : DurationTime <= 0 || StartTime != 0 && IsEnded ? 0 : 1;

    public override void OnUpdateEffectSpeed(float fSpeedRate, bool bRuntime)
    {
        DelayTime /= fSpeedRate;
        DurationTime /= fSpeedRate;
    }

    public override void OnSetReplayState() => AutoDestruct = false;
    public override void OnResetReplayStage(bool bClearOldParticle) => ResetAnimation();

    public float GetElapsedRate() => ElapsedRate;
    public float GetRepeatedRate() => ElapsedRate;

    /// <summary>Draws the effect above the panels around it.</summary>
    public void EffectRenderSortingLayerSetup()
    {
        foreach (var picture in Node.All<PictureWidget>()) if (picture.Node.Active || picture.Node == Node) LegacyParticleSortingLayerSetter.Raise(picture.Node);
    }
}
