namespace Game;

/// <summary>Switches its object off some time after it was switched on.</summary>
public sealed class DelayDeactive : Component
{
    public float delayTime = 1;
    double startTime;

    protected override void OnEnable() => startTime = Stage.Current.Time;

    protected override void OnUpdate()
    {
        if (Stage.Current.Time > startTime + delayTime) Node.Active = false;
    }
}
