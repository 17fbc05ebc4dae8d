namespace Game;

/// <summary>What a tween changes, how it moves, and what happens at its end.</summary>
public sealed class SwoopSettings
{
    internal readonly List<(string Name, object End, bool IsRelative)> Props = [];

    public float Delay;
    public Ease Ease;
    /// <summary>How often it plays; 0 is once, -1 without end.</summary>
    public int Loops;
    public SwoopLoop LoopType;
    public SwoopUpdate UpdateType;
    public Handlers Complete = new();
    /// <summary>Gets the message at the end.</summary>
    public Node? CompleteTarget;
    public string CompleteFuncName = "";
    /// <summary>By which it can be stopped.</summary>
    public int Id;

    public SwoopSettings Prop(string name, object end, bool isRelative = false)
    {
        Props.Add((name, end, isRelative));
        return this;
    }

    public SwoopSettings Add(Node target, List<SwoopParam> all)
    {
        foreach (var param in all) SwoopHelper.AddPropByControlType(target, param, this);
        return this;
    }

    internal void TellEnd()
    {
        if (CompleteTarget != null && CompleteFuncName != "") CompleteTarget.Send(CompleteFuncName);
        Complete.Run();
    }
}
