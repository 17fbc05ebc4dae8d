namespace Tests;

public class TextSizeTests : SceneTest
{
    const string SampleEnd = ".sample.json";
    const float LeastOnCards = 10, Rounding = .05f;

    /// <summary>In the stage's units, after everything that makes a text smaller: its place, its group, its room.</summary>
    [Theory]
    [InlineData(960, 9.6f), InlineData(1280, 12)]             // groups in the middle shrink on the narrowest stage
    public void Every_text_is_large_enough_to_read(int width, float least)
    {
        var small = new SortedSet<string>();
        foreach (var file in Directory.GetFiles(Content.Folder, "*" + SampleEnd, SearchOption.AllDirectories))
        {
            var words = Path.GetFileName(file)[..^SampleEnd.Length].Split('.');
            if (words.Skip(1).Any(w => w.All(char.IsUpper))) continue;          // a language's sample
            var own = new Stage(Content, width) { Output = _ => { }, NextWidth = width };
            GameContent.Show(words[0], words.Skip(1).FirstOrDefault() ?? "");
            for (int i = 0; i < 60; i++) own.Step(1 / 30f);
            foreach (var label in own.Root.All<Label>(false))
            {
                if (!label.IsVisible || label.Text.Trim() == "" || label.Node.GetAbove<StatusBarSample>() != null) continue;
                if (label.Node.GetAbove<KivCoverPageScroll>() != null) continue;                    // its outer pages stand further back
                bool isOnCard = label.Node.GetAbove<PlayerCard>() != null;
                float size = label.FinalSize * label.Node.ToWorldDirection(Vector3.UnitY).Length();
                if (size > 0 && size < (isOnCard ? LeastOnCards : least) - Rounding) small.Add($"{words[0]}: {size:0.0} {(isOnCard ? "card " : "")}{label.Node} \"{label.Text}\"");
            }
            own.Device.Dispose();
        }
        Assert.True(small.Count == 0, string.Join("\n", small));
    }
}
