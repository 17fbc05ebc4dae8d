/*
 * Collects tweens from builders into one sequence, appended or inserted at a time, and plays it; a
 * builder without anything to move is skipped.
 */
namespace Game;

/// <summary>A sequence that code puts together.</summary>
public sealed class SwoopSequencePlay
{
    readonly SwoopTweenSequence sequence = new();

    public SwoopTweenSequence AppendParam(SwoopParamPlay builder)
    {
        if (builder.Create() is { } tween) sequence.Append(tween);
        return sequence;
    }

    public SwoopTweenSequence InsertParam(float time, SwoopParamPlay builder)
    {
        if (builder.Create() is { } tween) sequence.Insert(time, tween);
        return sequence;
    }

    public void PlaySwoop() => SwoopPlayer.Instance.Play(sequence);
}
