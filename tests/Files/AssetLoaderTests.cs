using System.Text;

namespace Tests;

public sealed class AssetLoaderTests : SceneTest
{
    public AssetLoaderTests()
    {
        // A popup that shows a cell of another bundle, which needs a third one.
        Put("packedpopup.prefab", ("packedPopup", "<stack><stack is='KivFastGrid' scrollViewPrefab='PackedCell'/></stack>"));
        Put("cells.prefab", ("PackedCell", "<stack size='7'/>"));
        Put("colours.texture");
        Put("lonely.prefab", ("lonely", "<stack/>"));
        Put("aos", ("AssetBundleManifest", "packedpopup.prefab\t1\t\tcells.prefab\ncells.prefab\t2\t\tcolours.texture\nlonely.prefab\t3\t\tgone.prefab\n"));
        AssetLoader.Instance.Initialize();
    }

    static string PathOf(string bundle) => $"{ConfigureManager.AssetBundlesLocalPath}/{bundle}";

    static void Put(string bundle, params (string Name, string Text)[] files) => FileIOManager.BytesConvertToFile(
        BundleFile.Write(files.Select(f => KeyValuePair.Create(f.Name.StartsWith("Asset") ? f.Name : f.Name + ".xml", Encoding.UTF8.GetBytes(f.Text)))), PathOf(bundle));

    static int Uses(string bundle) => AssetBundleManager.GetLoadedAssetBundle(bundle, out _)?.m_ReferencedCount ?? 0;

    [Fact]
    public void Each_load_uses_the_bundle_and_all_it_needs_until_it_is_given_back()
    {
        string[] bundles = ["packedpopup.prefab", "cells.prefab", "colours.texture"];
        foreach (int uses in new[] { 1, 2 })
        {
            var popup = AssetLoader.Instance.LoadFromFile("packedPopup")!.Copy();
            Assert.Equal(7, popup.GetBelow<KivFastGrid>()!.scrollViewPrefab!.Copy().Width);
            Assert.All(bundles, b => Assert.Equal(uses, Uses(b)));
        }
        foreach (int uses in new[] { 1, 0, 0 })
        {
            AssetLoader.Instance.UnloadAssetBundle("packedpopup.prefab");
            Assert.All(bundles, b => Assert.Equal(uses, Uses(b)));
        }
    }

    [Fact]
    public void A_load_begun_ahead_is_taken_once_whether_or_not_it_is_done()
    {
        stage.Step(0);
        foreach (bool isDone in new[] { true, false })
        {
            AssetLoader.Instance.CacheFromFile("packedPopup");          // for an answer that never came
            AssetLoader.Instance.CacheFromFile("packedPopup");
            if (isDone) Until(() => Templates.Current.Has("PackedCell"));
            Assert.NotNull(AssetLoader.Instance.LoadFromFile("packedPopup"));
            Assert.Equal(1, Uses("packedpopup.prefab"));
            AssetLoader.Instance.UnloadAssetBundle("packedpopup.prefab");
        }
    }

    [Fact]
    public void Without_what_it_needs_a_bundle_is_neither_found_nor_closed()
    {
        Assert.Null(AssetLoader.Instance.LoadFromFile("lonely"));
        AssetLoader.Instance.UnloadAssetBundle("lonely.prefab");
        Put("gone.prefab");
        AssetBundleManager.LoadAsset("gone.prefab", "", typeof(Node));
        Assert.Equal(1, Uses("lonely.prefab"));
    }

    [Fact]
    public void What_is_missing_damaged_or_outside_gives_none_and_is_named()
    {
        stage.Step(0);                          // or else the test waits for what goes on in the background
        File.WriteAllText(PathOf("torn.prefab"), "FLPACK and more");
        File.WriteAllText(Game.AppContext.Instance.ResPath + "outside.prefab", "FLPACK");
        foreach (var name in new[] { "nowhere", "torn", "../../outside" })
        {
            Assert.Null(AssetLoader.Instance.LoadFromFile(name));
            AssetLoader.Instance.CacheFromFile(name);
            Assert.Null(AssetLoader.Instance.LoadFromFile(name));
        }
        Assert.Contains(log, l => l.StartsWith("torn.prefab: "));
    }

    [Fact]
    public void Bundles_stay_open_and_findable_when_the_scene_changes()
    {
        AssetLoader.Instance.LoadFromFile("packedPopup");
        Finish(stage.LoadScene("lonely"));
        Assert.NotNull(stage.Root.Find("AssetBundleManager"));
        Assert.Equal(1, Uses("packedpopup.prefab"));
    }

    sealed class UnwrittenLayer : Component;

    [Fact]
    public void A_class_without_a_template_still_opens() => Assert.NotNull(AssetLoader.Instance.LoadFromFile("unwrittenLayer")!.Copy().Get<UnwrittenLayer>());

    [Fact]
    public void Code_finds_templates_in_the_content_folder_in_bundles_and_only_those_built_in_without_a_bundle()
    {
        Assert.NotNull(Templates.Current.Create("lonely"));
        Assert.NotNull(AssetLoader.Instance.LoadFromFile("postBoxPopup"));
        Assert.Null(VResources.Load("postBoxPopup"));
        Assert.Null(VResources.Load("nothing"));
    }

    [Fact]
    public void Pictures_are_textures_by_bundle_and_name_or_built_in_by_path()
    {
        FileIOManager.BytesConvertToFile(BundleFile.Write([KeyValuePair.Create("sprites/wide.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='20' height='10'><rect width='10' height='10' fill='#0f0'/></svg>"u8.ToArray())]), PathOf("pictures.texture"));
        var texture = AssetLoader.Instance.LoadFromFileTexture("pictures.texture", "wide")!;
        Assert.Equal((20, 10, SkiaSharp.SKColors.Lime, 0), (texture.Width, texture.Height, texture[2, 2], texture[15, 2].Alpha));
        Assert.Null(AssetLoader.Instance.LoadFromFileTexture("pictures.texture", "nothing"));
        Assert.IsType<Texture>(VResources.Load("icon/star"));
    }

    [Fact]
    public void Preloading_tells_of_each_bundle_though_it_is_missing()
    {
        var manager = new Node("caching").Add<AssetBundleCachingManager>();
        var told = new List<string>();
        manager.StartAssetBundlesCaching(() => told.Add("end"), () => told.Add($"{manager.GetCurrentIdx()} of {manager.GetMaxCnt()}"));
        Assert.Equal(["1 of 1", "end"], told);
    }
}
