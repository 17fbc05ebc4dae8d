namespace Tests;

public sealed class LoadRecordTests : SceneTest
{
    // While the answer to this command is being handled.
    void During(string command, Action act)
    {
        KivNet.Transport = new TestTransport();
        KivNetAPI.SendRequest(null, command, null, KivNet.HttpMethod.HttpMethodGet, _ => act(), null, null).Forget();
        Run(.01f);
    }

    [Fact]
    public void Each_command_remembers_the_last_six_screens_and_popups_that_its_answers_opened()
    {
        AssetLoader.Instance.LoadFromFile("postBoxPopup");
        During("/x", () =>
        {
            foreach (var name in new[] { "GiftSlot", "postBoxPopup", "MainLayer", "postBoxPopup", "MainLayer", "MainLayer", "TeamStrategyLayer", "PlayerListLayer" }) AssetLoader.Instance.LoadFromFile(name);
        });
        Assert.Equal("mainlayer.prefab/MainLayer|postboxpopup.prefab/postBoxPopup|mainlayer.prefab/MainLayer|mainlayer.prefab/MainLayer|teamstrategylayer.prefab/TeamStrategyLayer|playerlistlayer.prefab/PlayerListLayer",
            stage.Device.Settings.GetText("asset_of_this_api_is_/x"));
        AssetLoader.Instance.UnloadAssetBundle("mainlayer.prefab");
        int before = AssetBundleManager.GetLoadedAssetBundle("mainlayer.prefab", out _)!.m_ReferencedCount;
        AssetLoader.Instance.LoadAPICallbackResources("/x");
        Assert.Equal(before + 1, AssetBundleManager.GetLoadedAssetBundle("mainlayer.prefab", out _)!.m_ReferencedCount);
    }

    [Fact]
    public void Built_in_templates_are_remembered_in_the_same_way()
    {
        During("/y", () =>
        {
            foreach (var path in new[] { "FirstLayer", "table", "FirstLayer", "firstPopup" }) VResources.SaveAPICallbackResources(path);
        });
        VResources.SaveAPICallbackResources("lateLayer");
        Assert.Equal("|FirstLayer|FirstLayer|firstPopup", stage.Device.Settings.GetText("resouce_of_this_api_is_/y"));
        VResources.LoadAPICallbackResources("/y");
        VResources.LoadAPICallbackResources("/nothing");
    }
}
