namespace Tests;

public class StoreTests : SceneTest
{
    static KivUserDefault Store => KivUserDefault.Instance;

    public sealed class Saved
    {
        public string name = "";
        public List<int> numbers = [];
    }

    [Fact]
    public void Values_come_back_as_their_kind_and_missing_ones_as_nothing()
    {
        Store.SetIntForKey("flag", 5);
        Store.SetULongForKey("big", ulong.MaxValue);
        Store.SetStrListForKey("list", "x");
        Store.SetStrListForKey("list", "y");
        Store.SetStringWithEncode64("hidden", "구단");
        Store.SetStringWithEncode64("hidden", "");
        Assert.Equal((true, ulong.MaxValue, "x,y", "구단"), (Store.GetBoolForKey("flag"), Store.GetULongForKey("big"), Store.GetStringForKey("list"), Store.GetStringWithDecode64("hidden")));
        Assert.Equal(["x", "y"], Store.GetStrListForKey("list"));
        Assert.DoesNotContain("구단", Store.GetStringForKey("hidden"));

        Store.Clear("flag");
        Assert.Equal((false, false, 0, 0ul, "", ""), (Store.HasKey("flag"), Store.GetBoolForKey("flag"), Store.GetIntForKey("-"), Store.GetULongForKey("-"), Store.GetStringForKey("-"), Store.GetStringWithDecode64("-")));
        Assert.Null(Store.GetStrListForKey("-"));
    }

    [Fact]
    public void Objects_come_back_equal()
    {
        var saved = new Saved { name = "Anna", numbers = [1, 2] };
        Store.SetClassForKey("binary", saved);
        Store.SetClassAtJsonWithKey("json", saved);
        JsonDataManager.SaveClass(new Saved(), "offers", "kind", false);
        JsonDataManager.SaveClass(saved, "offers", "kind", false);
        foreach (var read in new[] { Store.GetClassForKey<Saved>("binary"), Store.GetClassAtJsonWithKey<Saved>("json"), JsonDataManager.LoadClass<Saved>("offers", "kind") })
            Assert.Equal((saved.name, 2), (read!.name, read.numbers[1]));
        Assert.DoesNotContain("Anna", File.ReadAllText(AppContext.Instance.ResPath + "offers/kind.json"));
    }

    [Fact]
    public void A_damaged_save_file_starts_anew_with_a_line_in_the_log()
    {
        JsonDataManager.GenerateFolder("offers");
        File.WriteAllText(AppContext.Instance.ResPath + "offers/kind.json", "half a fi");
        Assert.Equal("", JsonDataManager.LoadClass<Saved>("offers", "kind").name);
        Assert.Single(log);
    }

    [Theory]
    [InlineData("../../other", "file")]
    [InlineData("offers", "../../file")]
    public void No_name_leads_out_of_the_resource_folder(string folder, string file) =>
        Assert.Throws<UnauthorizedAccessException>(() => JsonDataManager.SaveClass(new Saved(), folder, file, false));

    [Fact]
    public void Resources_lie_beside_the_data_folder()
    {
        var documents = Path.GetDirectoryName(stage.Device.DataFolder) + "/";
        Assert.Equal((documents, documents + "iphonehd/image.png"), (AppContext.Instance.GetPathForDocuments(), AppContext.Instance.GetResourcePath("image.png")));
    }
}
