using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Game;

/// <summary>Tests and conversions of texts.</summary>
public static class PrimitiveUtils
{
    /// <summary>True also for "null" in any case, the text that stands for a missing member.</summary>
    public static bool IsNullOrEmpty([NotNullWhen(false)] string? value) =>
        string.IsNullOrEmpty(value) || value.Equals("null", StringComparison.OrdinalIgnoreCase);

    public static string RemoveLineAlignment(string text) => text.Replace("\r\n", "").Replace("\n", "");

    public static string Format(string format, params object?[] values) => string.Format(CultureInfo.InvariantCulture, format, values);

    public static string Capitalize(string text) => char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>playerName becomes PLAYER_NAME.</summary>
    public static string ToUpperAndUnderscoreCase(string text)
    {
        var result = new StringBuilder();
        for (int i = 0; i < text.Length; i++)
        {
            if (i > 0 && char.IsUpper(text[i]) && !char.IsUpper(text[i - 1]) && text[i - 1] != '_') result.Append('_');
            result.Append(char.ToUpperInvariant(text[i]));
        }
        return result.ToString();
    }

    /// <summary>player_name and Player Name become playerName.</summary>
    public static string ToCamelCase(string text)
    {
        var result = new StringBuilder();
        bool startsWord = false;
        foreach (char c in text)
        {
            if (c is not (' ' or '_')) result.Append(startsWord ? char.ToUpperInvariant(c) : char.ToLowerInvariant(c));
            startsWord = c is ' ' or '_';
        }
        return result.ToString();
    }

    /// <summary>PlayerName and Player Name become player_name.</summary>
    public static string ToSnakeCase(string text)
    {
        var result = new StringBuilder();
        foreach (char c in text)
        {
            bool isGap = c is ' ' or '_', hasGap = result.Length > 0 && result[^1] == '_';
            if ((isGap || char.IsUpper(c) && result.Length > 0) && !hasGap) result.Append('_');
            if (!isGap) result.Append(char.ToLowerInvariant(c));
        }
        return result.ToString();
    }
}
