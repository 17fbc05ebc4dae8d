namespace Game;

/// <summary>One of the five steps of a series: so many times have to be reached.</summary>
public sealed record Achievement(string Series, int Step, int Goal)
{
    public string Id => $"{Series}_{Step}";
}
