namespace Server;

/// <summary>An answer with an error code: nothing that the request changed is kept.</summary>
public sealed class Refusal(string code, object? errorParams = null) : Exception(code)
{
    public string Code => Message;
    public object? Params => errorParams;
}
