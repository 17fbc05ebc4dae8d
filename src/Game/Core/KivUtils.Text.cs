namespace Game;

// Texts: cut, split and filled.
public sealed partial class KivUtils
{
    /// <summary>At most so many characters from there on.</summary>
    public static string substr(string text, int start, int length) => text.Substring(start, Math.Min(length, text.Length - start));

    /// <summary>The lines of a text whose breaks may be written as \n.</summary>
    public static List<string> getLines(string? text) => PrimitiveUtils.IsNullOrEmpty(text) ? [] : [.. text.Replace("\\n", "\n").Split('\n')];
}
