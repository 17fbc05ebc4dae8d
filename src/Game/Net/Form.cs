using System.Globalization;

namespace Game;

/// <summary>The fields that a request carries, in their order.</summary>
public sealed class Form : List<KeyValuePair<string, string>>
{
    public void Add(string name, string? value) => Add(new(name, value ?? ""));
    public void Add(string name, int value) => Add(name, value.ToString(CultureInfo.InvariantCulture));
    public void Add(string name, bool value) => Add(name, value ? "true" : "false");
}
