/*
 * Turns a running time into values of its target. Show takes off the delay, finds the round and
 * the share of it that has passed, applies loop type and easing, and gives the share to one action
 * per property. The target is a Node, changed by SwoopControl name, or a SwoopParamPlay, whose own
 * number or text changes. Once isOver is set it stays set, so another play needs a new tween.
 */
namespace Game;

/// <summary>Takes properties of an object to their end values.</summary>
public sealed class SwoopTween : SwoopRun
{
    readonly object target;
    readonly float duration;
    readonly SwoopSettings settings;
    List<Action<float>>? changes;               // made when it begins, from the values that it finds
    bool isOver;

    public SwoopTween(object target, float duration, SwoopSettings settings) => (this.target, this.duration, this.settings, UpdateType) = (target, duration, settings, settings.UpdateType);

    int Loops => settings.Loops == 0 ? 1 : settings.Loops;
    internal double Length => Loops < 0 ? double.PositiveInfinity : settings.Delay + duration * Loops;

    /// <summary>
    /// Marks it as over without TellEnd, so a killed tween runs no completion handlers.
    /// </summary>
    internal override bool Kill(int id) => isOver |= settings.Id == id;

    internal override bool Show(double time)
    {
        if (isOver || target is Thing { IsDestroyed: true }) return true;
        time -= settings.Delay;
        if (time < 0) return false;
        changes ??= settings.Props.ConvertAll(p => Change(p.Name, p.End, p.IsRelative));
        double rounds = duration > 0 ? time / duration : double.PositiveInfinity;
        isOver = Loops > 0 && rounds >= Loops;
        // With duration 2 and 3 loops, time 5 gives rounds 2.5, so round 2 and share .5; time 6
        // ends it in round 2 with share 1.
        double round = isOver ? Loops - 1 : double.IsInfinity(rounds) ? 0 : Math.Floor(rounds);
        float share = isOver || double.IsInfinity(rounds) ? 1 : (float)(rounds - round);
        // Odd rounds run backwards, so a Yoyo of 2 loops ends with share 0, where it began.
        if (settings.LoopType == SwoopLoop.Yoyo && round % 2 == 1) share = 1 - share;
        // The ends skip the easing, so they are hit exactly.
        share = share is 0 or 1 ? share : settings.Ease.At(share);
        // In round 2 a share of .5 becomes 2.5 ways from the start.
        if (settings.LoopType == SwoopLoop.Incremental) share += (float)round;
        foreach (var change in changes) change(share);
        if (isOver) settings.TellEnd();
        return isOver;
    }

    Action<float> Change(string name, object end, bool isRelative)
    {
        if (target is SwoopParamPlay own) return end is string text ? Write(own, text, isRelative) : Count(own, (float)end, isRelative);
        var node = (Node)target;
        var control = Enum.Parse<SwoopControl>(name);
        Vector3 from = Get(node, control), way = isRelative ? (Vector3)end : (Vector3)end - from;
        // From 350 to 10 the way is -340, which becomes 20. The Euler angle controls keep the full
        // way.
        if (!isRelative && control is SwoopControl.rotation or SwoopControl.localRotation) way = new(Shortest(way.X), Shortest(way.Y), Shortest(way.Z));
        return share => Set(node, control, from + way * share);
    }

    static float Shortest(float angle) => MathF.IEEERemainder(angle, 360);

    static Action<float> Count(SwoopParamPlay own, float end, bool isRelative)
    {
        float from = own.SwoopFloat, way = isRelative ? end : end - from;
        return share => own.SwoopFloat = from + way * share;
    }

    // Letter by letter.
    static Action<float> Write(SwoopParamPlay own, string end, bool isRelative)
    {
        var before = isRelative ? own.SwoopString : "";
        // Half of a text of 6 letters shows 3. The clamp keeps the cut inside the text when
        // Incremental takes the share beyond 1.
        return share => own.SwoopString = before + end[..(int)Math.Clamp(end.Length * share, 0, end.Length)];
    }

    static Vector3 Get(Node node, SwoopControl control) => control switch
    {
        SwoopControl.position => node.Position,
        SwoopControl.localPosition => node.LocalPosition,
        SwoopControl.localScale => node.LocalScale,
        SwoopControl.localRotation or SwoopControl.localEulerAngles => node.LocalAngles,
        _ => node.Angles,
    };

    static void Set(Node node, SwoopControl control, Vector3 value)
    {
        // The cases must match those in Get, or a tween would start from one property and write
        // another.
        switch (control)
        {
            case SwoopControl.position: node.Position = value; break;
            case SwoopControl.localPosition: node.LocalPosition = value; break;
            case SwoopControl.localScale: node.LocalScale = value; break;
            case SwoopControl.localRotation or SwoopControl.localEulerAngles: node.LocalAngles = value; break;
            default: node.Angles = value; break;
        }
    }
}
