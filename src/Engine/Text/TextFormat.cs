using System.Globalization;

namespace Engine;

/// <summary>Puts values into texts that people wrote.</summary>
public static class TextFormat
{
    /// <summary>Fills the places {0}, {1} …; a text with a stray brace is logged and stays as it is, so that it can't break a screen.</summary>
    public static string Fill(string pattern, params object?[] values)
    {
        if (values.Length == 0) return pattern;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, pattern, values);
        }
        catch (FormatException)
        {
            Stage.Log($"\"{pattern}\" can't be filled with {values.Length} values");
            return pattern;
        }
    }
}
