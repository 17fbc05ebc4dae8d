using Lua;

namespace Engine;

/// <summary>
/// Finds a pattern of Lua 5.1 in a text. A few repetitions may try every place of the text for every other, so a search ends with
/// the deadline of the call.
/// </summary>
sealed class LuaPattern(LuaState state, string text, string pattern)
{
    const int MostCaptures = 32, MostDepth = 200, StepsBetweenLooks = 1 << 16;
    const int None = -1, Open = -1, Place = -2;             // no match; a capture's length
    readonly (int Start, int Length)[] captures = new (int, int)[MostCaptures];
    CancellationToken stop;
    int depth, steps;

    public bool IsAnchored { get; } = pattern.StartsWith('^');
    public int Start { get; private set; }
    public int End { get; private set; }
    public int Captures { get; private set; }
    public string Whole => text[Start..End];

    /// <summary>The next match, from this place on.</summary>
    public bool Find(int from, CancellationToken deadline)
    {
        (stop, depth) = (deadline, 0);
        for (int at = from; at <= text.Length; at++)
        {
            Captures = 0;
            Spend(1);
            int end = Match(at, IsAnchored ? 1 : 0);
            if (end != None)
            {
                (Start, End) = (at, end);
                return true;
            }
            if (IsAnchored) break;
        }
        return false;
    }

    /// <summary>A capture of the last match; without any, the first is the whole match.</summary>
    public LuaValue Capture(int number)
    {
        if (number == 0 && Captures == 0) return Whole;
        if (number >= Captures) throw Fault("invalid capture index");
        var (start, length) = captures[number];
        if (length == Open) throw Fault("unfinished capture");
        return length == Place ? start + 1 : text.Substring(start, length);
    }

    public LuaValue[] All() => [.. Enumerable.Range(0, Math.Max(Captures, 1)).Select(Capture)];

    public LuaRuntimeException Fault(string message) => new(state, message);

    void Spend(int count)
    {
        if ((steps += count) < StepsBetweenLooks) return;
        steps = 0;
        stop.ThrowIfCancellationRequested();
    }

    // Where the match ends that has come to these places of text and pattern.
    int Match(int at, int part)
    {
        if (++depth > MostDepth) throw Fault("pattern too complex");
        int end = Walk(at, part);
        depth--;
        return end;
    }

    int Walk(int at, int part)
    {
        while (part < pattern.Length && at != None)
        {
            char next = part + 1 < pattern.Length ? pattern[part + 1] : '\0';
            switch (pattern[part])
            {
                case '(': return next == ')' ? Begin(at, part + 2, Place) : Begin(at, part + 1, Open);
                case ')': return Close(at, part + 1);
                case '$' when part + 1 == pattern.Length: return at == text.Length ? at : None;
                case '%' when next == 'b':
                    at = Balanced(at, part + 2);
                    part += 4;
                    continue;
                case '%' when next == 'f':
                    int set = part + 2;
                    if (set == pattern.Length || pattern[set] != '[') throw Fault("missing '[' after '%f' in pattern");
                    part = EndOf(set);
                    if (IsIn(at == 0 ? '\0' : text[at - 1], set, part - 1) || !IsIn(at < text.Length ? text[at] : '\0', set, part - 1)) return None;
                    continue;
                case '%' when char.IsAsciiDigit(next):
                    at = Again(at, next - '1');
                    part += 2;
                    continue;
            }
            int after = EndOf(part);
            switch (after < pattern.Length ? pattern[after] : '\0')
            {
                case '?':
                    if (Fits(at, part, after) && Match(at + 1, after + 1) is var end and not None) return end;
                    part = after + 1;
                    continue;
                case '*': return Longest(at, 0, part, after);
                case '+': return Longest(at, 1, part, after);
                case '-': return Shortest(at, part, after);
            }
            if (!Fits(at, part, after)) return None;
            at++;
            part = after;
        }
        return at;
    }

    int Longest(int at, int least, int part, int after)
    {
        int count = 0;
        while (Fits(at + count, part, after)) count++;
        for (; count >= least; count--) if (Match(at + count, after + 1) is var end and not None) return end;
        return None;
    }

    int Shortest(int at, int part, int after)
    {
        for (; ; at++)
        {
            if (Match(at, after + 1) is var end and not None) return end;
            if (!Fits(at, part, after)) return None;
        }
    }

    int Begin(int at, int part, int length)
    {
        if (Captures == MostCaptures) throw Fault("too many captures");
        captures[Captures++] = (at, length);
        int end = Match(at, part);
        if (end == None) Captures--;
        return end;
    }

    int Close(int at, int part)
    {
        int last = Array.FindLastIndex(captures, Math.Max(Captures - 1, 0), Captures, c => c.Length == Open);
        if (last < 0) throw Fault("invalid pattern capture");
        captures[last].Length = at - captures[last].Start;
        int end = Match(at, part);
        if (end == None) captures[last].Length = Open;
        return end;
    }

    int Again(int at, int number)
    {
        if (number < 0 || number >= Captures || captures[number].Length < 0) throw Fault("invalid capture index");
        var (start, length) = captures[number];
        Spend(length);
        return text.AsSpan(at).StartsWith(text.AsSpan(start, length)) ? at + length : None;
    }

    int Balanced(int at, int part)
    {
        if (part + 1 >= pattern.Length) throw Fault("unbalanced pattern");
        if (at == text.Length || text[at] != pattern[part]) return None;
        for (int open = 1, i = at + 1; i < text.Length; i++)
        {
            Spend(1);
            if (text[i] == pattern[part + 1])
            {
                if (--open == 0) return i + 1;
            }
            else if (text[i] == pattern[part]) open++;
        }
        return None;
    }

    // ---- single characters

    int EndOf(int part)
    {
        int at = part + 1;
        if (pattern[part] == '%') return at < pattern.Length ? at + 1 : throw Fault("malformed pattern (ends with '%')");
        if (pattern[part] != '[') return at;
        if (at < pattern.Length && pattern[at] == '^') at++;
        do
        {
            if (at >= pattern.Length) throw Fault("malformed pattern (missing ']')");
            at += pattern[at] == '%' ? 2 : 1;
        }
        while (at >= pattern.Length || pattern[at] != ']');
        Spend(at - part);
        return at + 1;
    }

    bool Fits(int at, int part, int after)
    {
        if (at >= text.Length) return false;
        Spend(after - part);
        return pattern[part] switch
        {
            '.' => true,
            '%' => IsOf(text[at], pattern[part + 1]),
            '[' => IsIn(text[at], part, after - 1),
            var c => c == text[at],
        };
    }

    bool IsIn(char c, int set, int end)
    {
        bool wanted = pattern[set + 1] != '^';
        for (int i = wanted ? set + 1 : set + 2; i < end; i++)
        {
            if (pattern[i] == '%')
            {
                if (IsOf(c, pattern[++i])) return wanted;
            }
            else if (pattern[i + 1] == '-' && i + 2 < end)
            {
                if (pattern[i] <= c && c <= pattern[i + 2]) return wanted;
                i += 2;
            }
            else if (pattern[i] == c) return wanted;
        }
        return !wanted;
    }

    static bool IsOf(char c, char kind)
    {
        bool isOf;
        switch (char.ToLowerInvariant(kind))
        {
            case 'a': isOf = char.IsAsciiLetter(c); break;
            case 'c': isOf = c is < ' ' or '\x7f'; break;
            case 'd': isOf = char.IsAsciiDigit(c); break;
            case 'l': isOf = char.IsAsciiLetterLower(c); break;
            case 'p': isOf = c is > ' ' and < '\x7f' && !char.IsAsciiLetterOrDigit(c); break;
            case 's': isOf = c is ' ' or >= '\t' and <= '\r'; break;
            case 'u': isOf = char.IsAsciiLetterUpper(c); break;
            case 'w': isOf = char.IsAsciiLetterOrDigit(c); break;
            case 'x': isOf = char.IsAsciiHexDigit(c); break;
            case 'z': isOf = c == '\0'; break;
            default: return kind == c;
        }
        return isOf == char.IsAsciiLetterLower(kind);
    }
}
