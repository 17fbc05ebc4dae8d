using System.Globalization;

namespace Engine;

/// <summary>A text being typed: with its caret and selection, and what an input method is still composing at the caret.</summary>
sealed class TextEditor
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }
    /// <summary>Where the selection began; at the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }
    public string Composed { get; private set; } = "";
    int composedCaret;

    public int From => Math.Min(Caret, Anchor);
    public int To => Math.Max(Caret, Anchor);
    public string Selected => Text[From..To];

    /// <summary>As it is shown, with what is being composed, and where the caret stands in it.</summary>
    public string Shown => Text.Insert(Caret, Composed);
    public int ShownCaret => Caret + composedCaret;

    /// <summary>Takes a text from elsewhere. What stood behind the caret still does, as after a filter that removed what was typed.</summary>
    public void Follow(string text)
    {
        if (text == Text) return;
        Caret = Anchor = Math.Clamp(text.Length - (Text.Length - Caret), 0, text.Length);
        if (Caret > 0 && Caret < text.Length && char.IsLowSurrogate(text[Caret])) Caret = ++Anchor;
        Text = text;
    }

    /// <summary>Puts a text in place of the selection.</summary>
    public void Insert(string text)
    {
        Composed = "";
        composedCaret = 0;
        int from = From;
        Text = Text[..from] + text + Text[To..];
        Caret = Anchor = from + text.Length;
    }

    public void Compose(string text, int caret)
    {
        if (text != "" && From < To) Insert("");
        Composed = text;
        composedCaret = Math.Clamp(caret, 0, text.Length);
    }

    /// <summary>Deletes the selection, or from the caret to another place.</summary>
    public void Delete(int to)
    {
        if (From == To) Anchor = to;
        Insert("");
    }

    public void MoveTo(int caret, bool selects)
    {
        Caret = Math.Clamp(caret, 0, Text.Length);
        if (!selects) Anchor = Caret;
    }

    public void Select(int from, int to) => (Anchor, Caret) = (from, to);

    /// <summary>The next place for the caret: past one visible character, or past a word.</summary>
    public int Next(bool isWord)
    {
        int at = Caret;
        if (!isWord) return at < Text.Length ? at + StringInfo.GetNextTextElementLength(Text, at) : at;
        while (at < Text.Length && !char.IsLetterOrDigit(Text[at])) at++;
        while (at < Text.Length && char.IsLetterOrDigit(Text[at])) at++;
        return at;
    }

    public int Previous(bool isWord)
    {
        int at = Caret;
        if (!isWord) return StringInfo.ParseCombiningCharacters(Text[..at]).LastOrDefault();
        while (at > 0 && !char.IsLetterOrDigit(Text[at - 1])) at--;
        while (at > 0 && char.IsLetterOrDigit(Text[at - 1])) at--;
        return at;
    }
}
