namespace Tests;

public sealed class ReloadTests : IDisposable
{
    static readonly string[] folders = ["look", "parts", "labels", "fonts", "sprites"];
    readonly string folder = TemporaryFolders.Make("content");
    readonly List<string> log = [];

    public void Dispose() => Directory.Delete(folder, true);

    void Save(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName($"{folder}/{path}")!);
        WholeFile.Write($"{folder}/{path}", stream => stream.Write(System.Text.Encoding.UTF8.GetBytes(text)));
    }

    void MakeContent()
    {
        foreach (var name in folders) Directory.CreateDirectory($"{folder}/{name}");
        foreach (var font in Directory.GetFiles(GameContent.Folder + "/fonts")) File.Copy(font, $"{folder}/fonts/{Path.GetFileName(font)}");
        Save("look/a.xml", "<look><text name='body'/></look>");
        Save("labels/a.tsv", "ID\tEN\nA\told\n");
        Save("templates/a.xml", "<label text='@A' w='9'/>");
    }

    [Fact]
    public void A_fault_in_styles_texts_or_parts_is_named_and_the_rest_works()
    {
        MakeContent();
        Save("look/b.xml", "<look>\n<box name='a' edge='#FFF'/>\n<box name='b' radius=''/>\n<box name='c' fill='#FFF'/></look>");
        Save("labels/b.tsv", "");
        Save("labels/c.tsv", "C\ttext\n");
        Save("parts/a.xml", "<parts>\n<part name='a'/>\n<part><stack/></part>\n<part name='b'><stack w='3'/></part></parts>");
        Save("templates/b.xml", "<stack look='c'><b/></stack>");
        _ = new Stage(new(folder, "EN")) { Output = log.Add };
        Assert.Equal(["labels/c.tsv:1", "look/b.xml:2", "look/b.xml:3", "parts/a.xml:2", "parts/a.xml:3"], Stage.Current.Content.Errors.Select(e => e[..e.IndexOf(':', e.IndexOf(':') + 1)]).Order());
        Assert.Equal(3, Templates.Current.Create("b").Children[0].Width);
        Faults.None(log);
    }

    [Fact]
    public void What_opens_after_saving_is_new_and_a_fault_is_mended_by_the_next_save()
    {
        MakeContent();
        using var content = new ContentWatcher(folder);
        var stage = new Stage(new(folder, "EN") { Watcher = content }) { Output = log.Add };
        var old = Templates.Current.Create("a");

        void Until(Func<bool> done) => Assert.True(Patience.Until(() =>
        {
            stage.Step(0);
            return done();
        }));
        Save("templates/a.xml", "<label text='@A' w='9'>\n<");
        Until(() => Templates.Current.Create("a").Get<Label>() == null);
        Assert.Contains(log, l => l.Contains("a.xml:2:"));
        Save("labels/a.tsv", "ID\tEN\nA\tnew\n");
        Save("templates/a.xml", "<label text='@A' w='11'/>");
        Until(() => Templates.Current.Create("a").Width == 11);
        Assert.Equal(("new", 9), (old.Get<Label>()!.Text, old.Width));
    }
}
