namespace Tests;

/// <summary>The title between the patch and the login, and the list of what is still to fetch.</summary>
public class TitleTests : SceneTest
{
    readonly TestTransport transport = new();

    public TitleTests() => KivNet.Transport = transport;

    static string ListFile => Game.AppContext.Instance.ResPath + "resUpdateList_IPHONE_RETINA_v3.dat";

    [Theory]
    [InlineData(false, true, false, "device/registered"), InlineData(true, true, false, "device/registered"), InlineData(true, false, true, "/auth"), InlineData(true, false, false, "serverErrorPopup")]
    public void The_platforms_state_decides_how_the_player_gets_in(bool emergency, bool loginEnable, bool isKnown, string way)
    {
        transport.Answer = url => url.EndsWith("/zund/login")
            ? $$"""{"resultCode":"SUCCESS","data":{"emergency":"{{emergency}}","loginEnable":"{{loginEnable}}"} }"""
            : url.EndsWith("/auth") ? """{"resultCode":"X_REFUSED","data":{}}""" : """{"resultCode":"SUCCESS","data":{"nexoAuthCash":70}}""";
        if (isKnown)
        {
            GameContext.Instance.setNexoUid("77");
            NexoManager.Instance.StoreZundLoginInfo();
        }
        UILobby.Instance.SetLayerType(LAYER_TYPE.TITLELOGING);
        StartupController.Instance.requestStartup();
        Until(() => way == "/auth" ? transport.Requests.Exists(r => r.Url.EndsWith(way)) : way == "serverErrorPopup" ? Popup.Instance.Contains(way) : UILobby.Instance.LoginLayer != null);
        Assert.Equal(70, GameContext.Instance.getNexoAuthCash());
    }

    [Theory]
    [InlineData(null), InlineData("<html>502</html>"), InlineData("""{"resultCode":"DISK_FULL","data":{}}"""), InlineData("""{"resultCode":"INVALID_REQUEST","data":{}}"""), InlineData("""{"resultCode":"SUCCESS","data":{}}""")]
    public void After_any_failure_of_the_automatic_login_the_player_can_try_again(string? answer)
    {
        transport.Answer = url => url.EndsWith("/auth") ? answer : """{"resultCode":"SUCCESS","data":{}}""";
        UILobby.Instance.SetLayerType(LAYER_TYPE.TITLELOGING);
        NexoManager.Instance.RequestAuthenticate("77", "did", "key");
        Until(() => Popup.Instance.IsPopupActivating());
        int sent = transport.Requests.Count;
        stage.Keyboard.Press(Key.Escape);
        Run(.5f);
        Assert.True(transport.Requests.Count > sent || UILobby.Instance.LoginLayer != null);
        Assert.False(stage.Device.HasQuit);
        log.RemoveAll(l => l.Contains("Exception"));
    }

    [Fact]
    public void The_loading_panel_tells_the_step_and_moves_its_bar()
    {
        var panel = Templates.Current.Create("TitleLoadingContentsLayer").Get<TitleLoadingContentsLayer>()!;
        panel.SetInfo();
        panel.SetStatus(LoadType.SCRIPT_DOWNLOAD, "(2/7)");
        Assert.Equal("Downloading the rules (2/7)", panel.Node.Find("lbConfs")!.Get<Label>()!.Text);
        foreach (var (fill, place) in new[] { (0f, -273), (.5f, 7), (1f, 287) })
        {
            panel.SetProgress(fill);
            Assert.Equal((fill, place), (panel.Node.Find("sprLoadingBarProgress")!.Get<Sprite>()!.Fill, panel.Node.Find("effctUIPanel")!.LocalPosition.X));
        }
        panel.StartRolling();
        var pages = panel.Node.Find("contentsRoot")!;
        int Shown() => pages.Children.ToList().FindIndex(p => p.Active);
        var seen = new List<int>();
        for (int i = 0; i < 4; i++)
        {
            seen.Add(Shown());
            Run(panel.DelayTime);
        }
        Assert.Equal([0, 1, 2, 0], seen);
    }

    [Fact]
    public void What_is_still_to_fetch_outlives_the_program()
    {
        static JsonNode List(int version, string files, string more = "") => JsonNode.Parse($$"""{"version":{{version}},"urlStorage":"http://r","files":[{{files}}]{{more}}}""")!;
        static string File(string name, string ver) => $$"""{"priority":3,"filename":"{{name}}","filesize":5,"ver":"{{ver}}"}""";
        var list = ResUpdateList.Instance;
        Assert.True(list.IsFirst && ConfigureManager.ReStartApp);
        list.Sync(List(12, $"{File("a.png", "1")},{File("b.png", "1")}"));
        list.GetResourceFile(0)!.IsDownloaded = true;
        list.WaitListAdd(new(ResourceFile.Bundle, "x.prefab", 0, "5.0.0", "", ""));
        list.Flush();
        Assert.Equal("12\nhttp://r\n0\n[wait]\n3\nb.png\n5\n1\n[fail]\n", System.IO.File.ReadAllText(ListFile));
        list = new();
        Assert.Equal((false, "12", 1), (list.IsFirst, list.getVersion(), list.GetTotalCnt()));
        list.Sync(List(12, File("c.png", "1")));                                    // the same version brings nothing
        Assert.Equal(["http://r/1/b.png"], list.GetUpdateURLs());
        list.WaitListAdd(new(ResourceFile.Bundle, "x.prefab", 0, "5.0.0", "", "http://b/x.prefab"));     // of an update that was cut off
        list.Sync(List(13, File("c.png", "2")));                                    // what was waiting comes after what is new
        Assert.Equal(["http://r/2/c.png", "http://r/1/b.png"], list.GetUpdateURLs());
        list.Sync(List(14, File("b.png", "3")));                                    // and never over its own new version
        Assert.Equal(["http://r/3/b.png", "http://r/2/c.png"], list.GetUpdateURLs());
        list.Sync(List(14, File("d.png", "4"), ""","overwrite":true"""));
        Assert.Equal(["http://r/4/d.png"], list.GetUpdateURLs());
        System.IO.File.AppendAllText(ListFile, "3\ncut off");
        Assert.Equal(1, new ResUpdateList().GetTotalCnt());
    }
}
