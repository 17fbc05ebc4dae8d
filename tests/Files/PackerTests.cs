using System.IO.Compression;
using Packing;

namespace Tests;

public sealed class PackerTests : SceneTest
{
    static readonly string[] builtIn = ["look", "parts", "fonts", "labels", "sprites"];

    readonly string folder = TemporaryFolders.Make("packed");
    string Bundles => folder + "/served/neokaz/dist/5.0.0/aos/1/";

    public override void Dispose()
    {
        Directory.Delete(folder, true);
        base.Dispose();
    }

    void Put(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName($"{folder}/{path}")!);
        File.WriteAllText($"{folder}/{path}", text);
    }

    void PutSmallContent()
    {
        Put("content/labels/a.tsv", "ID\tEN\tKO\nGreeting\tHello\\nyou\t안녕\n");
        Put("content/script/live.lua", "live = 1\n");
        Put("content/parts/all.xml", "<parts><part name='list' cell=''><stack grid='{cell}'/></part></parts>");
        Put("content/templates/a/AScreen.xml", "<stack><list cell='ACell'/></stack>");
        Put("content/templates/a/ACell.xml", "<stack is='AScreen'/>");
        Put("content/bundles/ascreen.prefab/big.webp", "picture");
        Put("content/templates/common/Title.xml", "<stack/>");
        Put("content/pictures/skill/A.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='10' height='5'><rect width='10' height='5'/></svg>");
    }

    Dictionary<string, DateTime> Served() => Directory.GetFiles(folder + "/served", "*", SearchOption.AllDirectories).ToDictionary(f => f, File.GetLastWriteTimeUtc);

    [Fact]
    public void Clients_find_every_file_as_the_lists_name_it()
    {
        PutSmallContent();
        Faults.None(Packer.Pack(folder + "/content", folder + "/served"));

        var list = JsonNode.Parse(File.ReadAllText(folder + "/served/resources.json"))!;
        foreach (var file in list["files"]!.AsArray()) Assert.Equal((long)file!["filesize"]!, new FileInfo($"{folder}/served/{file["ver"]}/{file["filename"]}").Length);
        var labels = list["files"]!.AsArray().Single(f => (string)f!["filename"]! == "labels/labels.json");
        Assert.Equal("""[{"ID":"Greeting","KO":"안녕","TW":"","JA":"","EN":"Hello\nyou","ES":""}]""", File.ReadAllText($"{folder}/served/{labels!["ver"]}/labels/labels.json"));

        using var pictures = ZipFile.OpenRead(Directory.GetFiles(folder + "/served", "skill.zip", SearchOption.AllDirectories).Single());
        Assert.Equal("iphonehd/skill/A.png", pictures.Entries.Single().FullName);

        var manifest = BundleManifest.From(Bundle.Open("aos", File.ReadAllBytes(Bundles + "aos")))!;
        Assert.Equal(["acell.prefab", "ascreen.prefab"], manifest.Names);
        Assert.Equal(["acell.prefab"], manifest.AllNeeds("ascreen.prefab"));
        Assert.Equal($"acell.prefab%{new FileInfo(Bundles + "acell.prefab").Length}\nascreen.prefab%{new FileInfo(Bundles + "ascreen.prefab").Length}\n", File.ReadAllText(Bundles + "filedatas.txt"));

        ZipFile.ExtractToDirectory(Bundles + "ascreen.prefab", folder);
        var bundle = File.ReadAllBytes(folder + "/ascreen.prefab");
        Assert.Equal(manifest.Find("ascreen.prefab")!.Hash, BundleFile.HashOf(bundle));
        Assert.Equal(["AScreen.xml", "sprites/big.webp"], BundleFile.Read(bundle).Keys);
        for (int i = 1; i <= 10; i++) ZipFile.ExtractToDirectory($"{Bundles}archive{i}.zip", folder + "/first");
        Assert.Equal(bundle, File.ReadAllBytes(folder + "/first/assetBundle/aos/ascreen.prefab"));
    }

    [Fact]
    public void Whatever_lies_among_a_clubs_items_has_a_picture_of_its_own()
    {
        var kept = JsonNode.Parse(File.ReadAllText(Path.Combine(GameContent.Folder, "tables", "items.json")))!.AsArray()
            .Where(i => (string)i!["inventoryCat"]! != "DRAW").Select(i => (string)i!["itemAttrCode"]!).ToList();
        bool IsKept(string code) => kept.Exists(k => k.EndsWith('*') ? code.StartsWith(k[..^1]) : code == k);

        using var pictures = ZipFile.OpenRead(Directory.GetFiles(GameContent.Downloads, "itemAttr.zip", SearchOption.AllDirectories).Single());
        var alike = pictures.Entries.Where(e => IsKept(Path.GetFileNameWithoutExtension(e.Name))).GroupBy(e => e.Crc32).Where(g => g.Count() > 1);
        Assert.Equal([], alike.Select(g => string.Join(" = ", g.Select(e => e.Name))));
    }

    [Fact]
    public void Only_what_changed_is_made_anew_and_what_is_gone_goes()
    {
        PutSmallContent();
        Put("served/of others.txt", "kept");
        Packer.Pack(folder + "/content", folder + "/served");
        var before = Served();
        Packer.Pack(folder + "/content", folder + "/served");
        Assert.Equal(before, Served());

        Put("content/templates/a/AScreen.xml", "<stack/>");
        File.Delete(folder + "/content/script/live.lua");
        Packer.Pack(folder + "/content", folder + "/served");
        var after = Served();
        Assert.Equal(["live.lua"], before.Keys.Except(after.Keys).Select(Path.GetFileName));
        var changed = after.Where(f => before[f.Key] != f.Value).Select(f => Path.GetFileName(f.Key)).Where(f => !f.StartsWith("archive"));
        Assert.Equal(["aos", "ascreen.prefab", "filedatas.txt", "resources.json"], changed.Order());

        Packer.Pack(folder + "/content", folder + "/again");
        Assert.All(after.Keys.Where(f => !f.EndsWith("others.txt")), f => Assert.Equal(File.ReadAllBytes(f), File.ReadAllBytes(f.Replace("/served/", "/again/"))));
    }

    [Fact]
    public void Faults_are_named_and_the_rest_is_packed()
    {
        PutSmallContent();
        Put("content/pictures/skill/B.svg", "<svg>\n</g>");
        Put("content/templates/a/Torn.xml", "<stack>\n</g>");
        Put("content/templates/common/Title.xml", "<stack><list cell='ACell'/></stack>");
        var faults = Packer.Pack(folder + "/content", folder + "/served");
        foreach (var fault in new[] { "templates/common/Title.xml: \"ACell\" comes with a bundle", "pictures/skill/B.svg:2: ", "templates/a/Torn.xml:2: " }) Assert.Single(faults, f => f.StartsWith(fault));
        Assert.True(File.Exists(folder + "/served/resources.json"));
    }

    [Fact]
    public void The_game_shows_every_template_from_downloaded_bundles()
    {
        Packer.Pack(GameContent.Folder, folder + "/served");
        foreach (var file in builtIn.SelectMany(f => Directory.GetFiles($"{GameContent.Folder}/{f}", "*", SearchOption.AllDirectories)))
        {
            var copy = $"{folder}/program/{Path.GetRelativePath(GameContent.Folder, file)}";
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        var names = Content.Templates.Names.Where(n => !Content.Templates.IsBuiltIn(n) && File.Exists(Path.Combine(GameContent.Folder, Content.Templates.PathOf(n)))).ToList();
        var game = new Stage(new(folder + "/program", "EN", typeof(GameContent).Assembly) { IsStrict = true }) { Output = log.Add };
        for (int i = 1; i <= 10; i++) ZipUtil.Unzip($"{Bundles}archive{i}.zip", Game.AppContext.Instance.ResPath);
        FileIOManager.FileCopy(Bundles + "aos", ConfigureManager.AssetBundlesLocalPath + "/aos");
        AssetLoader.Instance.Initialize();
        Assert.NotEmpty(names);
        foreach (var name in names) Assert.NotNull(AssetLoader.Instance.LoadFromFile(BundleOf(name), name)!.Copy());
        game.Device.Dispose();

        string BundleOf(string name) => Content.Templates.PathOf(name).Split('/') is ["bundles", var bundle, ..] ? bundle : ContentLayout.BundleFor(name);
    }
}
