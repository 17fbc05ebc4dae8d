using Walks;

namespace Tests;

public class TextSizeTests : SceneTest
{
    const string SampleEnd = ".sample.json";

    /// <summary>With the samples, on the narrowest and the widest stage, in the languages with the longest words.</summary>
    [Theory]
    [InlineData(960, "JA"), InlineData(960, "ES"), InlineData(1280, "EN")]
    public void Every_text_can_be_read(int width, string language)
    {
        var content = GameContent.Load(language);
        var faults = new SortedSet<string>();
        foreach (var file in Directory.GetFiles(Content.Folder, "*" + SampleEnd, SearchOption.AllDirectories))
        {
            var words = Path.GetFileName(file)[..^SampleEnd.Length].Split('.');
            if (words.Skip(1).Any(w => w.All(char.IsUpper))) continue;          // a language's sample
            var own = new Stage(content, width) { Output = _ => { }, NextWidth = width, Device = new() { Language = LanguageManager.getLangTypeByStringLang(language) } };
            GameContent.Show(words[0], words.Skip(1).FirstOrDefault() ?? "");
            for (int i = 0; i < 60; i++) own.Step(1 / 30f);
            foreach (var fault in TextFaults.Find(own)) faults.Add($"{words[0]}: {fault}");
            own.Device.Dispose();
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
