namespace Walks;

/// <summary>A walk didn't get where it wanted to.</summary>
public sealed class WalkFailedException(string step, string reason) : Exception($"{step}: {reason}")
{
    public string Step => step;
    public string Reason => reason;
}
