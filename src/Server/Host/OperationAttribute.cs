namespace Server;

/// <summary>Marks a static method that answers one operation. A part of the path in braces is an argument of that name.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public abstract class OperationAttribute(string method, string path) : Attribute
{
    public string Method => method;
    public string Path => path;
    /// <summary>Also answered before the login.</summary>
    public bool Open { get; init; }
}
