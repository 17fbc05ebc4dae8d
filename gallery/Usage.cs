namespace Gallery;

/// <summary>What can be typed behind the gallery's name.</summary>
static class Usage
{
    static readonly (string Command, string Result)[] commands =
    [
        ("play NAME", "a template or a part in a window"),
        ("preview NAME ...", "templates as pictures"),
        ("sheet FEATURE", "all templates of a feature on one picture; also sheet parts, cards or looks"),
        ("check", "all faults of the content"),
        ("new CLASS", "a first template for a class"),
        ("walk NAME", "a journey through the game; without a name all that there are; -film takes pictures of the first two seconds of each screen, too"),
        ("speed FEATURE", "how long each screen takes to open"),
        ("answer GET PATH -o NAME", "what the server answers, as a screen's sample data"),
        ("operations", "the client's requests that no method answers"),
        ("bitmaps", "the big backgrounds, drawn anew"),
        ("icon", "the program's icon, drawn anew"),
    ];

    public static string Names => string.Join(", ", commands.Select(c => c.Command.Split(' ')[0]));
    public static string Text => $"dotnet run --project gallery -- COMMAND\n\n{string.Concat(commands.Select(c => $"  {c.Command,-25}{c.Result}\n"))}\ndocs/guide.md has their options.";
}

/// <summary>What was typed can't be done: the message is all that needs to be told.</summary>
sealed class UsageException(string message) : Exception(message)
{
    const int Most = 5;

    /// <summary>Tells the names that are most like the one that was typed.</summary>
    public static UsageException Unknown(string kind, string typed, IEnumerable<string> names) =>
        new($"no {kind} \"{typed}\", but {string.Join(", ", names.Distinct().OrderByDescending(n => Likeness(n, typed)).Take(Most))}");

    // The share of neighbouring letters that both have.
    static float Likeness(string one, string other)
    {
        var (a, b) = (Pairs(one), Pairs(other));
        return (float)a.Intersect(b).Count() / (a.Count + b.Count);
    }

    static HashSet<(char, char)> Pairs(string name) => [.. name.Zip(name.Skip(1), (a, b) => (char.ToUpperInvariant(a), char.ToUpperInvariant(b)))];
}
