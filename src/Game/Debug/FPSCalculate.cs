namespace Game;

/// <summary>Counts the frames of each second.</summary>
public sealed class FPSCalculate : Component
{
    [Node] Label fPSLabel = null!;
    [Node] Label fPSInGameLabel = null!;
    float time;
    int frames;

    protected override void OnUpdate()
    {
        time += Stage.Current.RealDelta;
        frames++;
        if (time < 1) return;
        fPSLabel.Text = fPSInGameLabel.Text = $"{frames}";
        (time, frames) = (0, 0);
    }
}
