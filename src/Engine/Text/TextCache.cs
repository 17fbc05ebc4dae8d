namespace Engine;

/// <summary>Texts that were set lately: lists and counters show the same ones again and again.</summary>
sealed class TextCache
{
    const int Most = 2000;
    readonly record struct Key(string Text, TextStyle Style, float WrapWidth, int MaxLines, bool HasMarks);

    // What isn't asked for while one generation fills up goes with the next.
    Dictionary<Key, TextLines> now = [], before = [];

    public TextLines Get(string text, TextStyle style, float wrapWidth, int most, bool hasMarks)
    {
        var key = new Key(text, style, wrapWidth, most, hasMarks);
        if (now.TryGetValue(key, out var known)) return known;
        if (!before.TryGetValue(key, out known)) known = new(text, style, wrapWidth, most, hasMarks);
        if (now.Count >= Most)
        {
            (now, before) = (before, now);
            now.Clear();
        }
        return now[key] = known;
    }
}
