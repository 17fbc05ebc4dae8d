namespace Game;

/// <summary>Lets a line's ends go from red to green and back, one against the other.</summary>
public sealed class LineRenderColorTween : Component
{
    const float Period = .5f;                   // seconds for one way
    LineRenderer? line;
    double start;

    protected override void OnStart() => (line, start) = (Node.Get<LineRenderer>(), Stage.Current.Time);

    protected override void OnUpdate()
    {
        if (line == null) return;
        float way = (float)((Stage.Current.Time - start) / Period % 2), red = MathF.Abs(1 - way);
        (line.StartColour, line.EndColour) = (new(red, 1 - red, 0), new(1 - red, red, 0));
    }
}
