using System.Globalization;

namespace Engine;

/// <summary>Puts values into texts that people wrote.</summary>
public static class TextFormat
{
    /// <summary>Stands in records for a text that nobody sent. It is read nowhere.</summary>
    public const string Missing = "null";

    /// <summary>Fills the places {0}, {1} …; "{0:game|games}" is the word for one or for any other number. A text with a stray brace is logged and stays as it is, so that it can't break a screen.</summary>
    public static string Fill(string pattern, params object?[] values)
    {
        if (values.Length == 0) return pattern;
        try
        {
            return string.Format(Words.OneOrMany, pattern, values);
        }
        catch (FormatException)
        {
            Stage.Log($"\"{pattern}\" can't be filled with {values.Length} values");
            return pattern;
        }
    }

    sealed class Words : IFormatProvider, ICustomFormatter
    {
        public static readonly Words OneOrMany = new();

        public object? GetFormat(Type? type) => type == typeof(ICustomFormatter) ? this : CultureInfo.InvariantCulture.GetFormat(type);

        public string Format(string? format, object? value, IFormatProvider? provider) =>
            format?.IndexOf('|') is >= 0 and var bar ? $"{value}" == "1" ? format[..bar] : format[(bar + 1)..]
            : value is IFormattable number ? number.ToString(format, CultureInfo.InvariantCulture) : value is Missing ? "" : $"{value}";
    }
}
