namespace Game;

/// <summary>Keeps its object switched off for a while at first.</summary>
public sealed class EffectLateStart : Component
{
    public float Delay;

    protected override async Task OnCreateAsync()
    {
        Node.Active = false;
        await Seconds(Delay);
        Node.Active = true;
    }
}
