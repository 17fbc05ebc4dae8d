namespace Server;

/// <summary>Gives every person a name of his own, for good.</summary>
sealed class Names
{
    readonly LocalText[] given, family;
    readonly LocalText join;

    public Names(string folder)
    {
        using var file = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "people.json")));
        given = [.. file.RootElement.GetProperty("given").EnumerateArray().Select(LocalText.Read)];
        family = [.. file.RootElement.GetProperty("family").EnumerateArray().Select(LocalText.Read)];
        // Spanish uses the English form.
        join = LocalText.Read(file.RootElement.GetProperty("join"));
    }

    public string Of(int person, string language)
    {
        // Steps without a common factor: neighbours are far apart in the lists, and those who share a family name differ in the other.
        var last = family[person * 311 % family.Length];
        var first = given[(person % family.Length * 97 + person / family.Length * 57) % given.Length];
        return join.In(language).Replace("{given}", first.In(language)).Replace("{family}", last.In(language));
    }
}
