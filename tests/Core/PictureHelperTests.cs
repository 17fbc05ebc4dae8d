/*
 * Checks how pictures and sounds come from the disk or the network, and when they leave memory.
 * Save puts a file into the documents, and the tests read it back by path, by name or into Widget.
 * For the network a listener runs on the local machine, and one call of Serve answers one
 * connection, so the tests control how many requests get an answer. Failed downloads leave a line
 * in log, which is cleared before the next one is counted.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using SkiaSharp;

namespace Tests;

public class PictureHelperTests : SceneTest
{
    const string Folder = "iphonehd/";

    static byte[] Png(SKColor colour)
    {
        var texture = new Texture(2, 2);
        texture.Fill(0, 0, 2, 2, colour);
        return texture.ToPng();
    }

    static string Save(string name, byte[] data)
    {
        // WriteFile adds the folder by itself, so the name goes in without it, while the path for
        // reading has to include it.
        KivUtils.WriteFile("/" + name, data);
        return AppContext.Instance.GetResourcePath(Folder + name);
    }

    /// <summary>
    /// The widget is made on first use and stays the same for the rest of the test.
    /// </summary>
    TextureWidget Widget => field ??= new Node("picture").Add<TextureWidget>();

    [Fact]
    public void Downloaded_pictures_are_kept_until_memory_is_freed()
    {
        var path = Save("logo/SEA.png", Png(SKColors.Red));
        Save("helpImage/a.png", Png(SKColors.Blue));
        // The lower-case name finds SEA.png, and this way of loading shares its cache with
        // GetImageFromDocument.
        var first = KivUtils.GetTexture2D("logo", "sea");
        Assert.Equal(SKColors.Red, first![0, 0]);
        Assert.Same(first, KivUtils.GetImageFromDocument(path));
        KivUtils.UnusedAssets();
        // After the freeing the file is read again into a new object, so identity tells whether
        // the cache was used.
        Assert.NotSame(first, KivUtils.GetImageFromDocument(path));

        KivUtils.SetTexture("a", Widget, TEXTURE_TYPE.HELP);
        Assert.Equal(SKColors.Blue, Widget.Texture![1, 1]);
        KivUtils.SetTexture("none.png", Widget);
        Assert.Null(Widget.Texture);
        // The size is taken as given: a picture of 2 by 2 becomes 1 by 3 without keeping its
        // proportions.
        var small = KivUtils.GetImageFromDocumentAndResize(path, 1, 3)!;
        Assert.Equal((1, 3, SKColors.Red), (small.Width, small.Height, small[0, 2]));
    }

    [Fact]
    public void The_help_turns_its_pictures_by_tabs_and_remembers_that_it_was_seen()
    {
        Save("helpImage/trade.png", Png(SKColors.Red));
        Save("helpImage/frames.png", Png(SKColors.Blue));
        TutorialPopup.create("seen", "trade", null, true, false);
        var popup = Popup.Instance.GetTopMost()!;
        SKColor Shown() => popup.Find("texTutorial")!.Get<TextureWidget>()!.Texture![0, 0];
        Assert.Equal(SKColors.Red, Shown());
        Run(.4f);
        Tap(popup.All<KivToggleButton>(false).Last().Node);
        Assert.Equal(SKColors.Blue, Shown());
        // Closing the popup stores the mark, under the name that create was given first.
        popup.Get<TutorialPopup>()!.onBackBtnClick();
        Assert.True(KivUserDefault.Instance.GetBoolForKey("seen"));
    }

    [Fact]
    public void Pictures_in_sight_outlast_the_freeing_of_memory()
    {
        string logo = Save("logo/SEA.png", Png(SKColors.Red)), face = Save("person/1.png", Png(SKColors.Red));
        var widget = Make("<stack around='0'><stack name='photo' is='TextureWidget' size='200'/></stack>").Find("photo")!.Get<TextureWidget>()!;
        var shown = widget.Texture = KivUtils.GetImageFromDocument(logo);
        // The colour is not used: reading a pixel draws the screen, and that puts the logo in
        // sight before memory is freed.
        PixelAt(0, 0);
        KivUtils.UnusedAssets();
        Assert.Same(shown, KivUtils.GetImageFromDocument(logo));
        shown = widget.Texture = CardController.GetPlayerTexture(face);
        // Nothing has been drawn since the portrait was set, so it has to be kept without having
        // been seen.
        KivUtils.UnusedAssets();                            // in the frame in which a card is filled
        Assert.Same(shown, CardController.GetPlayerTexture(face));
    }

    // The key is chosen so that every enciphered picture begins with the mark.
    [Fact]
    public void Product_pictures_may_be_enciphered()
    {
        var picture = Png(SKColors.Lime);
        byte[] Encipher(int iv) => CipherManager.Encrypt(picture, "key", $"iv{iv}", EncryptType.AES)!;
        // About one iv in 256 gives the wanted first byte, so 10,000 tries are practically certain
        // to find one.
        int iv = Enumerable.Range(0, 10_000).First(i => Encipher(i)[0] == FileIOManager.EncipheredImage);
        stage.Device.Settings.Set("assetKey", "key");
        stage.Device.Settings.Set("assetIV", $"iv{iv}");
        Assert.Equal(SKColors.Lime, KivUtils.GetImageFromDocument(Save("productAttr/a.png", Encipher(iv)))![0, 0]);
        // The same bytes outside productAttr are not deciphered and give no picture. A wrong key
        // also ends in null and not in an exception.
        Assert.Null(KivUtils.GetImageFromDocument(Save("other/a.png", Encipher(iv))));
        stage.Device.Settings.Set("assetKey", "wrong");
        Assert.Null(KivUtils.GetImageFromDocument(Save("productAttr/b.png", Encipher(iv))));
    }

    [Fact]
    public void An_address_is_asked_only_for_what_the_patch_has_not_brought()
    {
        // Port 0 lets the system choose a free port, so that runs do not collide.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var storage = $"http://{listener.LocalEndpoint}/storage";
        AppContext.Instance.setUrlStorage(storage);
        Save("item/a.png", Png(SKColors.Red));
        Finish(Load(storage + "/item/a.png"));
        // Pending is false because nobody has tried to connect: the saved file was enough.
        Assert.Equal((SKColors.Red, false), (Widget.Texture![0, 0], listener.Pending()));

        // This runs beside Load and is not awaited, since Load cannot finish before it has its
        // answer.
        Serve(listener, Png(SKColors.Blue)).Forget();
        Finish(Load(storage + "/item/b.png"));
        Assert.Equal(SKColors.Blue, Widget.Texture![0, 0]);
        // A drawing and a picture 5000 pixels wide are refused although the server answers with
        // 200. The widget must lose the blue picture it had, and the log must name the address.
        foreach (var (name, body) in new[] { ("drawing", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'/>"u8.ToArray()), ("huge", new Texture(5000, 1).ToPng()) })
        {
            Serve(listener, body).Forget();
            Finish(Load($"{storage}/{name}"));
            Assert.Null(Widget.Texture);
            Assert.EndsWith(name, Assert.Single(log));
            log.Clear();
        }
        // The answer to this request comes after the widget was given another picture, which it
        // must not replace.
        var late = Load(storage + "/item/late.png");
        KivUtils.SetTexture("item/a.png", Widget);
        Serve(listener, Png(SKColors.Blue)).Forget();
        Finish(late);
        Assert.Equal(SKColors.Red, Widget.Texture![0, 0]);
        listener.Stop();
        Finish(Load(storage + "/item/c.png"));
        Assert.Null(Widget.Texture);
        Assert.Contains("item/c.png", Assert.Single(log));
    }

    [Fact]
    public void A_portrait_that_was_lost_is_asked_for_again()
    {
        const string path = "person/1/BAL_b.png";
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        AppContext.Instance.setUrlStorage($"http://{listener.LocalEndpoint}");
        Serve(listener, [], "503 Busy").Forget();
        Finish(KivUtils.FetchPortrait(path));
        Assert.Single(log);
        log.Clear();
        // 30.1 s after the failure the same path leads to a new request; without one the second
        // Serve would have no client and the portrait would be missing.
        Run(30.1f);
        Serve(listener, Png(SKColors.Blue)).Forget();
        Finish(KivUtils.FetchPortrait(path));
        Assert.NotNull(CardController.CreatePlayerTexture(path));
    }

    [Fact]
    public void A_sound_is_loaded_once()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var heard = new List<AudioClip>();
        Task Ask(string name) => KivUtils.GetSoundFromWWW($"http://{listener.LocalEndpoint}/{name}", heard.Add);
        Serve(listener, Content.Common.Read("sound/EF_009.ogg")!).Forget();
        Finish(Ask("a"));
        // No second Serve is running, so this call has to be met from what the first one brought.
        Finish(Ask("a"));
        Assert.Same(heard[0], heard[1]);
        Serve(listener, [1, 2, 3]).Forget();
        Finish(Ask("b"));
        // Three bytes make no sound: the callback is not called, heard stays at 2 and the log gets
        // one line.
        Assert.Equal((2, 1), (heard.Count, log.Count));
    }

    Task Load(string url) => KivUtils.DownloadImage(url, Widget);

    static async Task Serve(TcpListener listener, byte[] body, string status = "200 OK")
    {
        using var client = await listener.AcceptTcpClientAsync();
        await using var stream = client.GetStream();
        // Some of the request is awaited but not looked at, so any address gets the same body. The
        // connection is closed after it, and a further request needs a further Serve.
        await stream.ReadAtLeastAsync(new byte[4096], 1);
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
        await stream.WriteAsync(body);
    }

    [Fact]
    public void No_name_leads_out_of_the_documents()
    {
        Assert.Throws<UnauthorizedAccessException>(() => KivUtils.WriteFile("/../../../x.png", []));
        // A real picture with a random name, outside the documents. Reading it gives null where
        // writing outside throws, and the finally block removes it whatever the result.
        var outside = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.png");
        File.WriteAllBytes(outside, Png(SKColors.Red));
        try
        {
            Assert.Null(KivUtils.GetImageFromDocument(AppContext.Instance.GetResourcePath("../../" + Path.GetFileName(outside))));
        }
        finally
        {
            File.Delete(outside);
        }
    }

    [Fact]
    public void The_first_picture_of_an_address_stays()
    {
        Texture first = new(1, 1), second = new(1, 1);
        Cache.Instance.addTexture("url", first);
        Cache.Instance.addTexture("url", second);
        // A second texture for a known address is dropped. The two caches are separate, so what
        // one holds is unknown to the other.
        Assert.Equal((true, false), (Cache.Instance.getTexture("url") == first, Texture2DCache.Instance.isContains("url")));
    }
}
