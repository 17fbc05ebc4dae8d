using System.Globalization;

namespace Game;

/// <summary>One style of a text with style marks: "{weight,size,r,g,b,a}", if need be with ",height" and ",spaceY" behind.</summary>
public sealed class LabelStyle
{
    const int LeastItems = 6;

    public bool isCurrent;
    public string weight = "";                  // "B" is bold, "N" normal
    public int fontSize, r, g, b, a;
    public int height, spaceY;                  // of the line, and what is free below it
    public Colour color;

    /// <summary>Reads a style mark; throws a FormatException for a wrong one.</summary>
    public void SetStyle(string style)
    {
        var items = style.Replace("{", "").Replace("}", "").Split(',');
        if (items.Length < LeastItems) throw new FormatException($"the style \"{style}\" has too few parts");
        int Number(int i) => int.Parse(items[i], CultureInfo.InvariantCulture);
        (weight, fontSize, r, g, b, a) = (items[0], Number(1), Number(2), Number(3), Number(4), Number(5));
        height = items.Length > 6 ? Number(6) : fontSize;
        spaceY = items.Length > 7 ? Number(7) : 0;
        color = new(r / 255f, g / 255f, b / 255f, a / 255f);
    }

    public void SetStyle(LabelStyle style) =>
        (weight, fontSize, r, g, b, a, height, spaceY, color) = (style.weight, style.fontSize, style.r, style.g, style.b, style.a, style.height, style.spaceY, style.color);

    /// <summary>
    /// The pieces of a text: an empty one is a line break, "{}" ends the innermost style, others that begin with "{" open one, the
    /// rest is text. A text that begins with "@" brings its own styles; its first piece is then empty and means nothing.
    /// </summary>
    public static string[] Split(string text) =>
        text.Replace("@", "").Replace("}", "}@").Replace("{", "@{").Replace("\n", "|").Replace("|", "||").Replace("@@", "@").Split('|', '@');

    /// <summary>A style mark read; a wrong one is logged and changes nothing, so that the rest of the text still shows.</summary>
    internal static LabelStyle Read(string mark, LabelStyle? before)
    {
        var style = new LabelStyle();
        try
        {
            style.SetStyle(mark);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Stage.Log($"\"{mark}\" is no style of a text");
            if (before is not null) style.SetStyle(before);
            else style.SetStyle("B,15,255,255,255,255");
        }
        return style;
    }
}
