namespace Game;

/// <summary>The resource files that are still to be fetched.</summary>
public sealed class ResUpdateList
{
    public static ResUpdateList Instance => Stage.Current.One<ResUpdateList>();

    public bool IsFirst { get; set; }

    /// <summary>"0" before the first list.</summary>
    public string getVersion() => "0";
}
