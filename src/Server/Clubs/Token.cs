namespace Server;

/// <summary>Counted marks of one code. Those of a later date replace the date of all.</summary>
public sealed class Token
{
    public int Count;
    public long Deposited;
    /// <summary>0 for never.</summary>
    public long Expires;
}
