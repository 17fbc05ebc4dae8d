namespace Server;

/// <summary>Answers a POST.</summary>
public sealed class PostAttribute(string path) : OperationAttribute("POST", path);
