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

    [Fact]
    public void What_opens_after_saving_is_new_and_a_fault_is_mended_by_the_next_save()
    {
        foreach (var name in folders) Directory.CreateDirectory($"{folder}/{name}");
        foreach (var font in Directory.GetFiles(GameContent.Folder + "/fonts")) File.Copy(font, $"{folder}/fonts/{Path.GetFileName(font)}");
        Save("look/a.xml", "<look><text name='body'/></look>");
        Save("labels/a.tsv", "ID\tEN\nA\told\n");
        Save("templates/a.xml", "<label text='@A' w='9'/>");
        using var content = new ContentWatcher(folder);
        var stage = new Stage(new(folder, "EN") { Watcher = content }) { Output = log.Add };
        var old = Templates.Current.Create("a");

        void Until(Func<bool> done) => Assert.True(SpinWait.SpinUntil(() =>
        {
            stage.Step(0);
            return done();
        }, 10000));
        Save("templates/a.xml", "<label text='@A' w='9'>\n<");
        Until(() => Templates.Current.Create("a").Get<Label>() == null);
        Assert.Contains(log, l => l.Contains("a.xml:2:"));
        Save("labels/a.tsv", "ID\tEN\nA\tnew\n");
        Save("templates/a.xml", "<label text='@A' w='11'/>");
        Until(() => Templates.Current.Create("a").Width == 11);
        Assert.Equal(("new", 9), (old.Get<Label>()!.Text, old.Width));
    }
}
