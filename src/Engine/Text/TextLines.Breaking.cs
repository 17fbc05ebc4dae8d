namespace Engine;

// Where lines may end.
public sealed partial class TextLines
{
    const string NeverFirst = "、。，．・：；？！）」』】〉》〕］｝ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)]%", NeverLast = "（「『【〈《〔［｛([";

    const float Earlier = .96f, Earliest = .6f;
    const int LeastLast = 3;

    List<(int From, int To)> Break(float width)
    {
        var broken = new List<(int, int)>();
        for (int from = 0, to; from <= text.Length; from = to + 1)
        {
            to = ParagraphEnd(from);
            if (width > 0) Wrap(from, to, width, broken); else broken.Add((from, to));
        }
        return broken;
    }

    // Where no spaces part the words, a last line of one or two characters looks lost: then all lines end a little earlier.
    void Wrap(int from, int to, float width, List<(int From, int To)> broken)
    {
        int first = broken.Count;
        FillLines(from, to, width, broken);
        if (fillsLines) return;
        int lines = broken.Count - first;
        for (float less = width * Earlier; IsLost(broken[^1], from) && less > width * Earliest; less *= Earlier)
        {
            var others = new List<(int From, int To)>();
            FillLines(from, to, less, others);
            if (others.Count > lines) return;
            if (IsLost(others[^1], from)) continue;
            broken.RemoveRange(first, lines);
            broken.AddRange(others);
        }
    }

    bool IsLost((int From, int To) line, int paragraph) => line.From > paragraph && line.To - line.From < LeastLast && IsEastAsian(text[line.From]) && !IsKorean(text[line.From]);

    // Word by word; only a word that is wider than a whole line breaks inside.
    void FillLines(int from, int to, float width, List<(int From, int To)> broken)
    {
        for (int word = from, next; word < to; word = next)
        {
            for (next = word + 1; next < to && !CanBreak(text, next); next++) ;
            if (word > from && Measure(from, next) > width)
            {
                broken.Add((from, word));
                from = word;
            }
            while (Measure(from, next) > width && LongestPart(from, next, width) is var part && part < next)
            {
                while (part > from + 1 && NeverFirst.Contains(text[part])) part--;
                broken.Add((from, part));
                from = part;
            }
        }
        broken.Add((from, to));
    }

    // Latin and Korean break at spaces, Chinese and Japanese between characters, but not within a word in katakana, before closing or after opening marks.
    static bool CanBreak(string text, int i)
    {
        char before = text[i - 1], after = text[i];
        if (before == ' ') return after != ' ';
        if (after == ' ' || char.IsLowSurrogate(after) || IsKorean(before) || IsKorean(after) || IsKatakana(before) && IsKatakana(after)) return false;
        return (IsEastAsian(before) || IsEastAsian(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    static bool IsKorean(char c) => c is >= '\u1100' and <= '\u11ff' or >= '\u3130' and <= '\u318f' or >= '\uac00' and <= '\ud7ff';
    static bool IsKatakana(char c) => c is >= '\u30a1' and <= '\u30fa' or 'ー';
    static bool IsEastAsian(char c) => c is >= '\u2e80' and <= '\u9fff' or >= '\ud840' and <= '\ud8bf' or >= '\uf900' and <= '\ufaff' or >= '\uff00' and <= '\uff9f';
}
