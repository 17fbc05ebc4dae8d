namespace Game;

/// <summary>The base of what an effect is made of: a timer of its own, an end that is told, and what is asked of all its parts together.</summary>
public abstract class EffectBehaviour : Component
{
    const string Shader = "Kiv/Effect";
    double? timerStart;

    /// <summary>Gets the message when the effect has ended.</summary>
    public Node? EndTarget;
    public string EndMessage = "";

    /// <summary>Each run begins with a timer that starts.</summary>
    protected bool IsEnded { get; private set; }

    protected bool HasTimer => timerStart is not null;
    protected float ElapsedSeconds => timerStart is { } start ? (float)(Stage.Current.Time - start) : 0;

    protected override void OnCreate() => DropTimer();

    protected void StartTimer() => (timerStart, IsEnded) = (Stage.Current.Time, false);
    protected void DropTimer() => (timerStart, IsEnded) = (null, false);

    protected void End()
    {
        IsEnded = true;
        if (EndTarget != null && EndMessage != "") EndTarget.Send(EndMessage);
    }

    // ---- asked of each part

    /// <summary>1 while it plays, 0 when it is over, -1 for one that doesn't count.</summary>
    public virtual int GetAnimationState() => -1;
    public virtual void ResetAnimation() { }
    public virtual void OnUpdateEffectSpeed(float fSpeedRate, bool bRuntime) { }
    public virtual void OnUpdateToolData() { }
    public virtual void OnSetReplayState() { }
    public virtual void OnResetReplayStage(bool bClearOldParticle) { }

    protected override void OnAuthor() => OnUpdateToolData();

    // ---- pictures

    /// <summary>A picture's own material; a plain picture gets one that can be tinted, scrolled and faded.</summary>
    protected static Material? MaterialOf(PictureWidget? picture)
    {
        if (picture == null || picture.Material is null && (picture is Particles or Mesh || !HasPicture(picture))) return null;
        if (picture.Material is { } own) return own;
        var material = new Material(Shader);
        material.SetColour("_TintColor", new(1, 1, 1));
        material.SetFloat("_CtrlAlpha", 1);
        return picture.Material = material;
    }

    protected static bool HasPicture(PictureWidget picture) =>
        picture is Sprite { SpriteName: not "" } or TextureWidget { Texture: not null } || picture.Material?.GetTexture("_MainTex") is not null;
}
