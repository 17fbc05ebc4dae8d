namespace Game;

/// <summary>
/// Turns its object into a stream of copies that come one after the other, scattered or flying apart, and reuses those whose time
/// is over. The object stands below another one.
/// </summary>
public sealed partial class CloneMaker : EffectBehaviour
{
    const float BetweenPrewarmed = .01f;

    public DiffusionType diffustionType;
    /// <summary>Half the opening of the cone, in degrees.</summary>
    public float DiffusionAngle = 25;
    public float DiffusionRadius = 1, DiffusionSpeed = 1;
    /// <summary>Copies fly apart; otherwise they appear scattered.</summary>
    public bool UseDiffusion;
    /// <summary>Begins with a burst.</summary>
    public bool UsePrewarm;
    public int PreWarmCount = 50;
    /// <summary>Seconds between copies.</summary>
    public float DuplicateTime = .1f;
    /// <summary>The seconds between copies change with those that have gone by.</summary>
    public bool UseCurve;
    public Curve DuplicateCurve = new(".1 .1, 1 1");
    /// <summary>0 is no limit.</summary>
    public int DuplicateCount = 3;
    /// <summary>Seconds; 0 is as long as this is on.</summary>
    public float DuplicateLifeTime;
    public Vector3 AddStartPos, AccumStartRot, AddStartScale, RandomRange, RandomRot;
    public float maxRandomScaleF, minRandomScaleF;
    public bool IsLocal = true, DontAttachParent;
    /// <summary>Copies come at fixed times, whatever else is set.</summary>
    public bool invoke;
    int CurrentPreWarmCount, CreateCount;
    double StartTime;
    Node? ClonObject;                           // what the copies are made of; it stands on a shelf where nothing is active
    List<Node> myCloneObjects = [];
    Routine? calls;
    bool hasStarted;

    /// <summary>Switching it on begins anew.</summary>
    public bool isPreRender
    {
        get;
        set
        {
            if (value && !field)
            {
                Initialize();
                OnStart();
            }
            field = value;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (ClonObject, myCloneObjects, calls, hasStarted) = (null, [], null, false);
    }

    protected override void OnEnable()
    {
        Initialize();
        if (hasStarted && invoke) OnStart();
    }

    void Initialize()
    {
        (CurrentPreWarmCount, CreateCount, StartTime) = (0, 0, -DuplicateTime);
        DropTemplate();
        if (Node.Parent == Stage.Current.Root || !IsOn || Node.Get<EffectStaysOff>() != null) return;
        ClonObject = Node.Copy(new Node(Node.Name) { Active = false });
        ClonObject.Get<CloneMaker>()!.DestroyNow();
        foreach (var late in ClonObject.Components.OfType<EffectLateStart>().ToArray()) late.DestroyNow();
        SwitchAll(ClonObject, false);
        foreach (var child in Node.Children) child.Active = false;
    }

    static void SwitchAll(Node root, bool on)
    {
        foreach (var node in root.Tree()) node.Active = on;
    }

    void DropTemplate()
    {
        if (ClonObject != null) ClonObject.Parent!.Destroy();
        ClonObject = null;
    }

    protected override void OnStart()
    {
        (hasStarted, isPreRender) = (true, false);
        StartTime = Stage.Current.Time;
        if (!invoke)
        {
            DuplicateCurve = new(DuplicateCurve.Keys, loops: true);
            StartTimer();
            return;
        }
        CreateCloneObject();
        if (!IsDone) calls = Repeat(DuplicateTime, DuplicateTime, CreateCloneObject);
    }

    bool IsDone => DuplicateCount != 0 && CreateCount >= DuplicateCount;

    protected override void OnLateUpdate()
    {
        if (invoke) return;
        if (UsePrewarm && CurrentPreWarmCount < PreWarmCount)
        {
            if (CreateAfter(BetweenPrewarmed)) CurrentPreWarmCount++;
        }
        else if (!IsDone && (UseCurve ? DuplicateCurve.Evaluate(ElapsedSeconds) : DuplicateTime) is var interval && !(UseCurve && interval == 0)) CreateAfter(interval);
    }

    bool CreateAfter(float interval)
    {
        if (Stage.Current.Time < StartTime + interval) return false;
        StartTime = Stage.Current.Time;
        CreateCloneObject();
        return true;
    }

    protected override void OnDisable()
    {
        foreach (var copy in myCloneObjects) if (copy != null) copy.Destroy();
        myCloneObjects.Clear();
        calls?.Stop();
    }

    protected override void OnDestroy() => DropTemplate();

    public override int GetAnimationState() => IsOn && !IsDone ? 1 : 0;
    public Node? GetCloneObject() => ClonObject;

    public override void OnUpdateEffectSpeed(float fSpeedRate, bool bRuntime)
    {
        DuplicateTime /= fSpeedRate;
        DuplicateLifeTime /= fSpeedRate;
        if (!bRuntime || ClonObject == null) return;
        foreach (var part in ClonObject.All<EffectBehaviour>()) part.OnUpdateEffectSpeed(fSpeedRate, bRuntime);
    }
}
