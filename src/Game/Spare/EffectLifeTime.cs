namespace Game;

/// <summary>Destroys its object some time after it was switched on or played anew.</summary>
public sealed class EffectLifeTime : EffectBehaviour
{
    public float LifeTime = 1;

    protected override void OnEnable() => StartTimer();

    protected override void OnUpdate()
    {
        if (ElapsedSeconds >= LifeTime) Node.Destroy();
    }

    public override void OnResetReplayStage(bool bClearOldParticle) => StartTimer();
}
