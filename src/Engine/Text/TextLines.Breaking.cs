namespace Engine;

// Where lines may end.
public sealed partial class TextLines
{
    const string NeverFirst = "、。，．・：；？！）」』】〉》〕］｝ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)]%", NeverLast = "（「『【〈《〔［｛([";
    const string EndsSentence = "。！？", EndsKoreanSentence = ".?!", EndsPhrase = "、，：；を", JoinsVerbs = "えきぎけげしせちびべみめりれ";
    const string PoliteEndings = "です ます でし まし ませ した せん ょう すか んか";
    static readonly string[] together = ["やり直", "手に入", "これ以"];     // after whose second character no phrase begins

    const float Earlier = .96f, Earliest = .6f, Shortest = .33f;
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

    enum Ends { Anywhere, AfterPhrases, AfterSentences }

    // East Asian lines end between sentences, else between phrases, where that needs no more lines and leaves none almost empty.
    // A short word alone on the last line looks lost, as do one or two characters where no spaces part the words: then all lines end a little earlier.
    void Wrap(int from, int to, float width, List<(int From, int To)> broken)
    {
        var lines = Fill(from, to, width, Ends.Anywhere);
        if (lines.Count > 1 && !fillsLines)
        {
            var paragraph = text.AsSpan(from, to - from);
            var ends = paragraph.ContainsAnyInRange('ぁ', '\u9fff') || paragraph.ContainsAnyInRange('\uac00', '\ud7ff') ? Ends.AfterSentences : Ends.Anywhere;
            for (; ends > Ends.Anywhere; ends--)
            {
                var others = Fill(from, to, width, ends);
                if (others.Count > lines.Count || others[..^1].Exists(l => Measure(l.From, l.To) < width * Shortest)) continue;
                lines = others;
                break;
            }
            for (float less = width * Earlier; IsLost(lines[^1], from, width) && less > width * Earliest; less *= Earlier)
            {
                var others = Fill(from, to, less, ends);
                if (others.Count > lines.Count || others.Exists(l => l.From > from && !CanBreak(text, l.From))) break;
                if (!IsLost(others[^1], from, width)) lines = others;
            }
            if (ends == Ends.Anywhere && paragraph.ContainsAnyInRange('ぁ', 'ゖ')) lines = SparePhrases(lines, from, width);
        }
        broken.AddRange(lines);
    }

    // Where it takes another line to keep all Japanese phrases whole, those stay whole that can: their line begins a little earlier.
    List<(int From, int To)> SparePhrases(List<(int From, int To)> lines, int paragraph, float width)
    {
        bool IsWhole(int end) => CanBreak(text, end) && IsEnd(text, end, Ends.AfterPhrases);
        int Split(List<(int From, int To)> broken) => broken.Count(l => l.From > paragraph && !IsWhole(l.From));
        var spared = lines;
        for (int i = 1; i < spared.Count; i++)
        {
            int from = spared[i - 1].From, end = spared[i].From;
            while (end > from && !IsWhole(end)) end--;
            if (end == spared[i].From || Measure(from, end) < width * Earliest) continue;
            var rest = Fill(end, lines[^1].To, width, Ends.Anywhere);
            if (rest.Count <= lines.Count - i && !IsLost(rest[^1], paragraph, width)) spared = [.. spared[..(i - 1)], (from, end), .. rest];
        }
        return Split(spared) < Split(lines) ? spared : lines;
    }

    bool IsLost((int From, int To) line, int paragraph, float width)
    {
        if (line.From == paragraph) return false;
        if (text[line.From] == '×' && text.AsSpan(paragraph, line.From - paragraph).TrimEnd() is [.., var last] && IsEastAsian(last)) return false;       // it would take only the word's end along
        if (IsEastAsian(text[line.From]) && !IsKorean(text[line.From])) return line.To - line.From < LeastLast;
        return !text.AsSpan(line.From, line.To - line.From).Contains(' ') && Measure(line.From, line.To) < width * Shortest;
    }

    // Word by word; only a word that is wider than a whole line breaks inside.
    List<(int From, int To)> Fill(int from, int to, float width, Ends ends)
    {
        var lines = new List<(int From, int To)>();
        for (int word = from, next; word < to; word = next)
        {
            for (next = word + 1; next < to && !(CanBreak(text, next) && IsEnd(text, next, ends)); next++) ;
            if (word > from && Measure(from, next) > width)
            {
                lines.Add((from, word));
                from = word;
            }
            if (ends > Ends.Anywhere && Measure(from, next) > width)
            {
                var parts = Fill(from, next, width, ends - 1);
                lines.AddRange(parts[..^1]);
                from = parts[^1].From;
            }
            while (Measure(from, next) > width && LongestPart(from, next, width) is var part && part < next)
            {
                while (part > from + 1 && NeverFirst.Contains(text[part])) part--;
                lines.Add((from, part));
                from = part;
            }
        }
        lines.Add((from, to));
        return lines;
    }

    // Latin and Korean break at spaces, Chinese and Japanese between characters, but not before closing or after opening marks, nor within
    // a polite ending, a word of the label table or one in katakana and its particle, or between a number and what it counts.
    static bool CanBreak(string text, int i)
    {
        char before = text[i - 1], after = text[i];
        if (before == ' ') return after != ' ';
        if (after == ' ' || char.IsLowSurrogate(after) || IsKorean(before) || IsKorean(after) || IsKatakana(before) && (IsKatakana(after) || IsHiragana(after))) return false;
        return (IsEastAsian(before) || IsEastAsian(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before) && PoliteEndings.AsSpan().IndexOf(text.AsSpan(i - 1, 2)) < 0
            && before != '第' && !(char.IsAsciiDigit(before) && IsKanji(after)) && !Stage.Current.Content.Labels.IsWord(before, after);
    }

    static bool IsEnd(string text, int i, Ends ends) =>
        ends == Ends.Anywhere || EndsSentence.Contains(text[i - 1]) || BeginsKoreanSentence(text, i) || ends == Ends.AfterPhrases && BeginsPhrase(text, i);

    // Not after "Lv." or "No."
    static bool BeginsKoreanSentence(string text, int i) => i > 2 && text[i - 1] == ' ' && EndsKoreanSentence.Contains(text[i - 2]) && IsKorean(text[i - 3]);

    // After a mark, and where Japanese goes on in kanji, katakana or Latin after an ending in hiragana, but not within a compound such as 受け取る, nor after the polite お.
    static bool BeginsPhrase(string text, int i)
    {
        char before = text[i - 1], after = text[i];
        if (before == ' ') return !char.IsAsciiDigit(after) && !(i > 1 && char.IsAsciiDigit(text[i - 2]));
        if (EndsPhrase.Contains(before) || NeverLast.Contains(after)) return true;
        if (!IsHiragana(before) || i > 1 && Array.Exists(together, w => text.AsSpan(i - 2).StartsWith(w))) return false;
        if (IsHiragana(after)) return i + 1 < text.Length && IsPolite(after, text[i + 1]);
        return !IsPolite(before, after) && !(i > 1 && IsKanji(text[i - 2]) && IsKanji(after) && JoinsVerbs.Contains(before));
    }

    static bool IsPolite(char c, char next) => c is 'お' or 'ご' && IsKanji(next);
    static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ゖ';
    static bool IsKanji(char c) => c is >= '\u4e00' and <= '\u9fff' or '々';
    static bool IsKorean(char c) => c is >= '\u1100' and <= '\u11ff' or >= '\u3130' and <= '\u318f' or >= '\uac00' and <= '\ud7ff';
    static bool IsKatakana(char c) => c is >= '\u30a1' and <= '\u30fa' or 'ー';
    static bool IsEastAsian(char c) => c is >= '\u2e80' and <= '\u9fff' or >= '\ud840' and <= '\ud8bf' or >= '\uf900' and <= '\ufaff' or >= '\uff00' and <= '\uff9f';
}
