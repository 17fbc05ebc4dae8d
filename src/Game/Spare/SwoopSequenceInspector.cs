/*
 * Makes one sequence out of the template's entries and plays it through SwoopPlayer. The start
 * calls CreateSwoop unless bCreate shows that it was done; until a sequence exists PlaySwoop does
 * nothing. KillSwoopSequence goes entry by entry, because the ids belong to the tweens.
 */
namespace Game;

/// <summary>A sequence of tweens that the template describes.</summary>
public sealed class SwoopSequenceInspector : Component
{
    public Node? TweenTarget;
    public bool AutoPlay;
    public List<SwoopSequence> SwoopSequenceList = [];
    SwoopTweenSequence? sequence;

    public bool bCreate { get; private set; }

    protected override void OnCreate() => (sequence, bCreate) = (null, false);

    protected override void OnStart()
    {
        if (!bCreate) CreateSwoop();
    }

    public void CreateSwoop()
    {
        if (TweenTarget == null) return;
        sequence = new();
        foreach (var entry in SwoopSequenceList)
        {
            var tween = entry.Create(TweenTarget);
            // An appended entry ignores its sequenceTime.
            if (entry.sequenceType == SequenceType.Insert) sequence.Insert(entry.sequenceTime, tween); else sequence.Append(tween);
        }
        bCreate = true;
        if (AutoPlay) PlaySwoop();
    }

    public void PlaySwoop()
    {
        // The same sequence object is passed each time, so a call while it plays changes nothing.
        if (sequence is not null) SwoopPlayer.Instance.Play(sequence);
    }

    public void KillSwoopSequence() => SwoopSequenceList.ForEach(s => s.KillSwoop());
}
