namespace Game;

/// <summary>Tweens that play one after the other or at times of their own.</summary>
public sealed class SwoopTweenSequence : SwoopRun
{
    readonly List<(double Start, SwoopTween Tween)> tweens = [];

    public void Append(SwoopTween tween) => Insert(tweens.Select(t => t.Start + t.Tween.Length).DefaultIfEmpty().Max(), tween);
    public void Insert(double time, SwoopTween tween) => tweens.Add((time, tween));

    internal override bool Show(double time)
    {
        bool isOver = true;
        foreach (var (start, tween) in tweens) isOver &= time >= start && tween.Show(time - start);
        return isOver;
    }

    internal override bool Kill(int id)
    {
        bool isOver = true;
        foreach (var (_, tween) in tweens) isOver &= tween.Kill(id);
        return isOver;
    }
}
