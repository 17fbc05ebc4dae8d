namespace Server;

/// <summary>Answers a GET.</summary>
public sealed class GetAttribute(string path) : OperationAttribute("GET", path);
