using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>A named value of a dictionary, with the names it had before.</summary>
[Authored]
public sealed class BindingKeyValuePair(UIDataDictionary? dictionary)
{
    public UIDataDictionary? uiDataDictionary = dictionary;
    public string? key;
    public List<string> keyHistory = [];
    public object? value;
    /// <summary>What the template writes as its first value.</summary>
    public string displayValue = "";

    public BindingKeyValuePair() : this(null) { }

    public object? Value { get => value; set => this.value = value; }
    public bool IsList => value is IList;

    public void ResetValues() => (value, displayValue) = (null, "");

    /// <summary>The first that fits: a boolean, a whole number, a number, the text itself.</summary>
    public static object ParseValue(string text) =>
        bool.TryParse(text, out bool flag) ? flag
        : int.TryParse(text, CultureInfo.InvariantCulture, out int whole) ? whole
        : long.TryParse(text, CultureInfo.InvariantCulture, out long large) ? large
        : float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number
        : text;
}
