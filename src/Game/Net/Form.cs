using System.Globalization;

namespace Game;

/// <summary>The fields that a request carries, in their order. Sent again, it is the same request: the server does it once, and answers each time.</summary>
public sealed class Form : List<KeyValuePair<string, string>>
{
    public readonly string Number = Guid.NewGuid().ToString("N");

    /// <summary>It only gives a GET its number, for one that pays something.</summary>
    public bool IsQuery;

    public void Add(string name, string? value) => Add(new(name, value ?? ""));
    public void Add(string name, int value) => Add(name, value.ToString(CultureInfo.InvariantCulture));
    public void Add(string name, bool value) => Add(name, value ? "true" : "false");
}
