using System.Text.Json.Nodes;
using Walks;

namespace Tests;

public class TextSizeTests : SceneTest
{
    const string SampleEnd = ".sample.json";

    /// <summary>With the samples, but the club with the longest last word (where there is little room, names give way to it), on the narrowest and the widest stage, in the languages with the longest words.</summary>
    [Theory]
    [InlineData(960, "JA"), InlineData(960, "ES"), InlineData(1280, "EN")]
    public void Every_text_can_be_read(int width, string language)
    {
        var content = GameContent.Load(language);
        var clubs = Json(File.ReadAllText(Path.Combine(Content.Folder, "world/clubs.json")))["clubs"]!.AsArray();
        var longest = clubs.Select(c => (string)c!["name"]![language.ToLowerInvariant()]!["full"]!).MaxBy(n => n.Split(' ')[^1].Length)!;
        var faults = new SortedSet<string>();
        foreach (var file in Directory.GetFiles(Content.Folder, "*" + SampleEnd, SearchOption.AllDirectories))
        {
            var words = Path.GetFileName(file)[..^SampleEnd.Length].Split('.');
            if (words.Skip(1).Any(w => w.All(char.IsUpper))) continue;          // a language's sample
            var own = new Stage(content, width) { Output = _ => { }, NextWidth = width, Device = new() { Language = LanguageManager.getLangTypeByStringLang(language) } };
            GameContent.Show(words[0], Renamed(Json(File.ReadAllText(file)), longest));
            for (int i = 0; i < 60; i++) own.Step(1 / 30f);
            foreach (var fault in TextFaults.Find(own)) faults.Add($"{words[0]}: {fault}");
            own.Device.Dispose();
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static JsonNode? Renamed(JsonNode? data, string club)
    {
        if (data is JsonArray all) foreach (var entry in all) Renamed(entry, club);
        else if (data is JsonObject o)
            foreach (var (key, value) in o.ToList())
                if (key.EndsWith("eamName", StringComparison.Ordinal) && !key.StartsWith("short", StringComparison.Ordinal) && value is JsonValue && (string?)value != "") o[key] = club;
                else Renamed(value, club);
        return data;
    }
}
