using System.Text;
using Game.AssetBundles;
using Mood = Tests.RoughServer.Mood;

namespace Tests;

/// <summary>Starts of the client in one folder, against a resource server with five bundles and two resources.</summary>
public sealed class PatchTests : IDisposable
{
    const string Build = "/neokaz/dist/5.0.0/aos/1/", Rules = "/7/script/rules.lua", Pictures = "/7/iphonehd/pictures.zip";
    [ThreadStatic] static Content? content;

    string folder = TemporaryFolders.Make("patch");     // stays until the tests end, as a client that was killed may still write
    readonly RoughServer server = new();
    readonly List<string> log = [];
    readonly Dictionary<string, byte[]> bundles = Enumerable.Range(0, 5).ToDictionary(i => $"screen{i}.prefab", i => BundleOf($"screen {i}"));
    JsonArray files = null!;
    JsonObject? notice;
    int version = 1;
    Stage stage = null!;
    bool goesOn, isInBackground;

    public PatchTests()
    {
        Serve();
        server.Files[Rules] = "return 1"u8.ToArray();
        server.Files[Pictures] = Zip(("iphonehd/skill/a.png", [1, 2, 3]));
        files = [File(4, Rules), File(3, Pictures)];
    }

    public void Dispose()
    {
        server.Dispose();
        Faults.NoneIn(log);
    }

    // ---- the server's files

    static byte[] BundleOf(string text) => BundleFile.Write([new("text", Encoding.UTF8.GetBytes(text))]);

    static byte[] Zip(params (string Name, byte[] Data)[] entries)
    {
        using var stream = new MemoryStream();
        using (var zip = new System.IO.Compression.ZipArchive(stream, System.IO.Compression.ZipArchiveMode.Create, true))
            foreach (var (name, data) in entries)
            {
                using var entry = zip.CreateEntry(name).Open();
                entry.Write(data);
            }
        return stream.ToArray();
    }

    JsonObject File(int priority, string path) =>
        new() { ["priority"] = priority, ["filename"] = path[3..], ["filesize"] = server.Files[path].Length, ["ver"] = path[1..2] };

    void Serve()
    {
        var manifest = new BundleManifest(bundles.Select(b => new BundleManifest.Entry(b.Key, BundleFile.HashOf(b.Value), "", [])));
        server.Files[Build + "aos"] = BundleFile.Write([new(BundleManifest.AssetName, Encoding.UTF8.GetBytes(manifest.ToString()))]);
        foreach (var (name, data) in bundles) server.Files[Build + name] = Zip((name, data));
        server.Files[Build + "filedatas.txt"] = Encoding.UTF8.GetBytes(string.Concat(bundles.Keys.Select(n => $"{n}%{server.Files[Build + n].Length}\n")));
        for (int i = 1; i <= 10; i++) server.Files[$"{Build}archive{i}.zip"] = Zip([.. bundles.Where((_, n) => n % 10 == i - 1).Select(b => ("assetBundle/aos/" + b.Key, b.Value))]);
    }

    // ---- a start

    string ListAnswer() => new JsonObject
    {
        ["resultCode"] = "SUCCESS", ["time"] = 1, ["data"] = new JsonObject
        {
            ["resList"] = new JsonObject { ["version"] = version, ["urlStorage"] = server.Address, ["files"] = files.DeepClone() },
            ["clientResUrl"] = server.Address, ["buildData"] = new JsonObject { ["dist"] = "1" }, ["updateInfo"] = notice?.DeepClone(),
        },
    }.ToJsonString();

    /// <summary>Tells what the player sees in the end; an empty text when the program was killed before.</summary>
    string Start(Func<bool>? isKilled = null)
    {
        stage = new(content ??= GameContent.Load()) { Output = log.Add, Device = new(folder + "/client/files") };
        KivNet.Transport = new TestTransport { Answer = url => url.Contains("/resources/") ? ListAnswer() : """{"resultCode":"SUCCESS","data":{}}""" };
        GameContext.Instance.setClientVer("5.0.0");
        ConfigureManager.OnBackgroundDownloadModule = isInBackground;
        goesOn = false;
        Templates.Current.Create(nameof(ResourceUpdateController)).Get<ResourceUpdateController>()!.SetInfo(msg => goesOn |= msg.msgType == (int)MSG_TYPE.RES_UPDATE_FINISHED);
        return Go(() => goesOn, isKilled);
    }

    string Go(Func<bool> goesOn, Func<bool>? isKilled = null)
    {
        string end = "";
        Assert.True(Patience.Until(() =>
        {
            stage.Step(1 / 60f);
            if (isKilled?.Invoke() == true) return true;
            Shown<AgreementPopup>()?.OnClickAccept();
            if (Shown<ResDownloadConfirm>() is { } confirm)
            {
                confirm.onOkBtnClick();
                confirm.onOkBtnClick();             // an impatient player
            }
            end = goesOn() ? "goes on" : Shown<RestartInfoPopup>() is not null ? "new data" : Shown<DownloadErrorPopup>() is not null ? "no connection"
                : Shown<DefaultErrorPopup>() is not null ? "no room" : "";
            return end != "";
        }), string.Join("\n", log));
        return end;
    }

    static T? Shown<T>() where T : Component => Popup.Instance.GetTopMost() is var popup && popup != null && popup.GetBelow<T>() is var found && found != null ? found : null;

    string PathOf(string name) => $"{folder}/client/iphonehd/{name}";

    void AssertWhole()
    {
        foreach (var (name, data) in bundles) Assert.Equal(data, System.IO.File.ReadAllBytes(PathOf("assetBundle/aos/" + name)));
        Assert.Equal("return 1", System.IO.File.ReadAllText(PathOf("script/rules.lua")));
        Assert.Equal([1, 2, 3], System.IO.File.ReadAllBytes(PathOf("iphonehd/skill/a.png")));
        server.Asked.Clear();
        Assert.Equal("goes on", Start());
        Assert.Equal([Build + "filedatas.txt", Build + "aos"], server.Asked);      // an unchanged server sends nothing else
    }

    // ---- tests

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_first_start_fetches_everything_and_the_next_one_nothing(bool isInBackground)
    {
        this.isInBackground = isInBackground;
        Assert.Equal("new data", Start());
        if (!isInBackground) Assert.Distinct(server.Asked);
        AssertWhole();
    }

    [Fact]
    public void A_new_build_brings_what_has_changed_and_takes_away_what_is_gone()
    {
        Start();
        bundles["screen1.prefab"] = BundleOf("better");
        bundles.Remove("screen4.prefab");
        Serve();
        (version, server.Files["/8/script/rules.lua"]) = (2, "return 1"u8.ToArray());
        files = [File(4, "/8/script/rules.lua")];
        server.Asked.Clear();
        Assert.Equal("new data", Start());
        Assert.Equal(["/8/script/rules.lua", Build + "aos", Build + "filedatas.txt", Build + "screen1.prefab"], server.Asked.Order(StringComparer.Ordinal));
        Assert.False(System.IO.File.Exists(PathOf("assetBundle/aos/screen4.prefab")));
        AssertWhole();
    }

    [Theory]
    [InlineData(Mood.Slow, 9), InlineData(Mood.CutOff, 2), InlineData(Mood.OtherPage, 2), InlineData(Mood.Error, 2)]
    public void What_a_bad_server_sends_is_fetched_again(object mood, int times)
    {
        server.MoodFor = (path, time) => path.Contains("aos/1/aos") || time > times ? Mood.Well : (Mood)mood;
        Assert.Equal("new data", Start());
        server.MoodFor = (_, _) => Mood.Well;
        AssertWhole();
    }

    [Fact]
    public void A_list_that_cant_be_read_is_told_and_asked_for_again()
    {
        (var good, files) = (files, [new JsonObject { ["priority"] = "x" }]);
        Assert.Equal("no connection", Start());
        files = good;
        Shown<DownloadErrorPopup>()!.onRetryBtnClick();
        stage.Step(0);
        Assert.Equal("new data", Go(() => false));
        AssertWhole();
    }

    [Fact]
    public void A_server_that_stays_bad_is_told_and_the_next_try_fetches_only_the_rest()
    {
        server.MoodFor = (path, _) => path == Rules ? Mood.CutOff : Mood.Well;
        Assert.Equal("no connection", Start());
        server.MoodFor = (_, _) => Mood.Well;
        server.Asked.Clear();
        Shown<DownloadErrorPopup>()!.onRetryBtnClick();
        stage.Step(0);
        Assert.Equal("new data", Go(() => false));
        Assert.DoesNotContain(Pictures, server.Asked);
        AssertWhole();
    }

    [Fact]
    public void A_download_in_the_background_that_breaks_off_begins_anew_with_the_next_start()
    {
        isInBackground = true;
        server.MoodFor = (path, _) => path == Pictures ? Mood.Error : Mood.Well;
        Assert.Equal("no connection", Start());
        server.MoodFor = (_, _) => Mood.Well;
        Assert.Equal("new data", Start());
        AssertWhole();
    }

    [Fact]
    public void A_start_that_was_killed_at_any_moment_is_repaired_by_the_next()
    {
        for (int moment = 0; moment < 13; moment += 3)
        {
            folder = TemporaryFolders.Make("patch");
            int left = moment;
            server.Asked.Clear();
            server.MoodFor = (_, _) => Interlocked.Decrement(ref left) >= 0 ? Mood.Well : Mood.Silent;
            Assert.Equal("", Start(() => left < 0));
            server.MoodFor = (_, _) => Mood.Well;
            server.Asked.Clear();
            var whole = bundles.Keys.Where(n => System.IO.File.Exists(PathOf("assetBundle/aos/" + n))).ToList();
            Start();
            Assert.DoesNotContain(server.Asked, path => whole.Exists(path.EndsWith));
            AssertWhole();
        }
    }

    [Fact]
    public void Damaged_and_missing_bundles_are_fetched_again()
    {
        Start();
        var damaged = System.IO.File.ReadAllBytes(PathOf("assetBundle/aos/screen2.prefab"));
        damaged[^1] ^= 1;
        System.IO.File.WriteAllBytes(PathOf("assetBundle/aos/screen2.prefab"), damaged);
        System.IO.File.Delete(PathOf("assetBundle/aos/screen3.prefab"));
        server.Asked.Clear();
        Assert.Equal("new data", Start());
        Assert.Equal([Build + "screen2.prefab", Build + "screen3.prefab"], server.Asked.Skip(2).Order(StringComparer.Ordinal));
        AssertWhole();
    }

    [Theory, InlineData("return 1 +"), InlineData(null)]
    public void A_damaged_or_missing_script_is_fetched_again(string? damage)
    {
        Start();
        if (damage is null) System.IO.File.Delete(PathOf("script/rules.lua")); else System.IO.File.WriteAllText(PathOf("script/rules.lua"), damage);
        Start();
        AssertWhole();
    }

    [Theory]
    [InlineData("script/rules.lua"), InlineData("resUpdateList_IPHONE_RETINA_v3.dat"), InlineData("assetBundle/aos/aos")]
    public void A_disk_that_takes_no_file_is_told_and_tried_again(string name)
    {
        Directory.CreateDirectory(PathOf(name + "/in the way"));
        Assert.Equal("no room", Start());
        Directory.Delete(PathOf(name), true);
        Shown<DefaultErrorPopup>()!.onRetryBtnClick();
        stage.Step(0);
        Assert.Equal("new data", Go(() => false));
        AssertWhole();
    }

    [Fact]
    public void Names_that_lead_out_of_the_folder_are_refused()
    {
        server.Files["/7/../../evil.lua"] = [1];
        files.Add(File(4, "/7/../../evil.lua"));
        Assert.Equal("new data", Start());
        (version, server.Files["/9/bad.zip"]) = (3, Zip(("../../evil.lua", [1])));
        files = [File(3, "/9/bad.zip")];
        Assert.Equal("no connection", Start());
        Assert.Empty(Directory.GetFiles(folder, "evil.lua", SearchOption.AllDirectories));
    }

    [Fact]
    public void While_somebody_plays_new_data_is_fetched_in_a_popup_that_closes_when_there_is_none()
    {
        Start();
        Start();
        ResUpdatePopup.create();
        Go(() => Popup.Instance.GetCntPopupList() == 0);
        files.Add(File(4, Rules));
        version = 2;
        ResUpdatePopup.create();
        Assert.Equal("new data", Go(() => false));
        Shown<RestartInfoPopup>()!.onOkBtnClick();
        Assert.True(stage.Device.IsRestarting);
    }

    [Fact]
    public void While_somebody_plays_a_list_or_download_that_fails_is_tried_again()
    {
        Start();
        Start();
        files.Add(File(4, Rules));
        (version, server.MoodFor) = (2, (_, _) => Mood.CutOff);
        var transport = (TestTransport)KivNet.Transport;
        (var answer, transport.Answer) = (transport.Answer, _ => null);
        ResUpdatePopup.create();
        Go(() => Shown<ServerErrorPopup>() is not null);
        transport.Answer = answer;
        Shown<ServerErrorPopup>()!.onRetryBtnClick();
        Assert.Equal("no connection", Go(() => false));
        server.MoodFor = (_, _) => Mood.Well;
        Shown<DownloadErrorPopup>()!.onRetryBtnClick();
        stage.Step(0);
        Assert.Equal("new data", Go(() => false));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_newer_game_can_be_put_off_unless_it_is_mandatory(bool isMandatory)
    {
        Start();
        notice = new() { ["descr"] = "New.\\nBetter.", ["updateUrl"] = "https://example.org", ["mandatory"] = isMandatory };
        Start(() => Shown<UpdateInfoPopup>() is not null);
        Assert.Equal(["New.", "Better."], Shown<UpdateInfoPopup>()!.Node.All<Label>().Where(l => l.Node.Name == "descrs" && l.Node.Active).Select(l => l.Text));
        KivUtils.SetCurrLayer(null);            // as any screen does; it hears the key
        stage.Keyboard.Press(Key.Escape);
        Assert.Equal(isMandatory ? "" : "goes on", Go(() => goesOn, () => stage.Device.HasQuit));
    }

    [Theory]
    [InlineData("KICK_OUT"), InlineData("SERVER_MAINTENANCE"), InlineData("INVALID_CLIENT_VERSION")]
    public void Before_the_first_download_a_server_can_tell_why_nobody_may_play(string code)
    {
        var builtIn = GameContent.Load(isBuiltInOnly: true);
        stage = new(builtIn) { Output = log.Add, Device = new(folder + "/client/files") };
        KivNetAPI.ProcessError(code, new JsonObject { ["descr"] = "Bye." }, null);
        stage.Step(0);
        Assert.Contains(stage.Root.All<Label>(false), l => l.Text == "Bye.");
        Faults.None(builtIn.Errors);
    }

    [Fact]
    public void A_file_that_the_server_has_lost_keeps_nobody_out()
    {
        Start();
        version = 2;
        files = [File(4, Rules)];
        server.Files.TryRemove(Rules, out _);
        Assert.Equal("goes on", Start());
        server.Files[Rules] = "return 1"u8.ToArray();
        Assert.Equal("new data", Start());
        AssertWhole();
    }

    [Fact]
    public async Task A_silent_server_is_given_up()
    {
        server.MoodFor = (_, _) => Mood.Silent;
        var delivery = new Delivery(server.Address + Rules, folder, "rules.lua") { LongestSilence = TimeSpan.FromMilliseconds(50) };
        Assert.Equal(Delivery.Outcome.NoAnswer, await delivery.Run());
    }

    [Fact]
    public void Only_one_program_at_a_time_uses_the_folder()
    {
        using var first = new Device(folder + "/claimed");
        Assert.True(first.Claim());
        using (var second = new Device(folder + "/claimed")) Assert.False(second.Claim());
        first.Dispose();
        using var third = new Device(folder + "/claimed");
        Assert.True(third.Claim());
    }
}
