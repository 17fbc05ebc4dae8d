namespace Game;

/// <summary>A request without an answer that can be read. It says so in one line, as nothing is wrong in the code.</summary>
public sealed class RequestFailedException(string cmd, string reason) : Exception($"{cmd}: {reason}")
{
    public override string ToString() => Message;
}
