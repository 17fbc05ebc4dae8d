using System.Text;

namespace Tests;

public sealed class BundleTests : SceneTest
{
    const string Square = "<svg xmlns='http://www.w3.org/2000/svg' width='10' height='10'><rect width='10' height='10' fill='#0f0'/></svg>";

    static byte[] Pack(params (string Name, string Text)[] files) => BundleFile.Write(files.Select(f => KeyValuePair.Create(f.Name, Encoding.UTF8.GetBytes(f.Text))));

    [Fact]
    public void A_bundle_brings_its_templates_and_pictures_and_what_was_made_outlives_it()
    {
        var bundle = Bundle.Open("a.prefab", Pack(("packed.xml", "<stack look='own' size='10' scale='9'/>"), ("sprites/own.svg", Square)));
        Templates.Current.Open(bundle);
        Templates.Current.Create("packed");
        Templates.Current.Close(bundle);
        Assert.Equal(SkiaSharp.SKColors.Lime, PixelAt(stage.Width / 2, 320));
        Assert.False(Templates.Current.Has("packed"));
        Faults.None(log);
    }

    [Fact]
    public void The_same_files_give_the_same_bytes_and_any_damage_is_found()
    {
        var bytes = Pack(("b", "2"), ("a", "1"));
        Assert.Equal(bytes, Pack(("a", "1"), ("b", "2")));
        Assert.NotEqual(BundleFile.HashOf(bytes), BundleFile.HashOf(Pack(("a", "1"), ("b", "3"))));
        foreach (var damaged in new[] { bytes[..^1], bytes[..9], [], [.. bytes[..^1], (byte)'3'], [.. "other!"u8, .. bytes[6..]] })
            Assert.NotNull(Bundle.Open("damaged", damaged).Fault);
    }

    [Fact]
    public void A_damaged_file_is_named_with_its_line_and_the_rest_works()
    {
        Write(("CommonConfirmPopup", "<stack>\n<stack>"), ("sprites/torn.svg", "<svg>\n<g></svg>"), ("sprites/empty.png", ""), ("whole", "<stack><sprite look='torn' size='9'/><sprite look='empty' size='9'/><label text='x'/></stack>"));
        Assert.NotNull(Templates.Current.Create("CommonConfirmPopup").Get<CommonConfirmPopup>());
        Assert.NotNull(Templates.Current.Create("whole").GetBelow<Label>());
        PixelAt(0, 0);
        PixelAt(0, 0, 2);
        foreach (var place in new[] { "CommonConfirmPopup.xml:2: ", "sprites/torn.svg:2: ", "sprites/empty.png: " }) Assert.Single(log, l => l.StartsWith(place));
    }

    [Fact]
    public void Names_never_lead_out_of_their_folder()
    {
        foreach (var name in new[] { "../main", "/etc/passwd", "a/../../b", "", "." }) Assert.Null(InnerPath.Of("/data/files", name));
        Assert.EndsWith("b.txt", InnerPath.Of("/data/files", "a/../b.txt"));
        Assert.Null(Content.Common.Read("../README.md"));
    }
}
