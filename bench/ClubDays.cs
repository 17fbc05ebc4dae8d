using SkiaSharp;

namespace Bench;

/// <summary>
/// The longest lists of a club's days: the news of a whole season, and a post box with 1,000 gifts. Opening counts from the call to the
/// first drawn frame and may take 50 ms; a frame of scrolling, drawn as well, 16.
/// </summary>
[MemoryDiagnoser]
public class ClubDays
{
    const int Entries = 90, Gifts = 1000;

    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1136, 640));
    Stage stage = null!;
    JsonNode news = null!, post = null!;
    int frame;

    [GlobalSetup]
    public void Start()
    {
        stage = new(GameContent.Load()) { Output = _ => { } };
        KivNet.Transport = new SampleServer();
        GameContent.SignIn();
        news = Long("NewsLayer", "feeds", Entries);
        post = Long("postBoxPopup", "gifts", Gifts);
        post["mails"] = new JsonArray();                        // else these are shown first
    }

    static JsonNode Long(string sample, string list, int count)
    {
        var data = JsonNode.Parse(Templates.Current.Sample(sample)!)!;
        var rows = data[list]!.AsArray();
        for (int i = 0, own = rows.Count; rows.Count < count; i++) rows.Add(rows[i % own]!.DeepClone());
        return data;
    }

    [GlobalSetup(Target = nameof(ScrollNews))]
    public void StartWithNews()
    {
        Start();
        OpenNews();
        for (int i = 0; i < Entries; i++) ScrollNews();
    }

    [GlobalSetup(Target = nameof(ScrollGifts))]
    public void StartWithGifts()
    {
        Start();
        OpenGifts();
        for (int i = 0; i < 100; i++) ScrollGifts();
    }

    [GlobalCleanup]
    public void End() => stage.Device.Dispose();

    [Benchmark]
    public void OpenNews()
    {
        UILobby.Instance.gotoNewsLayer(news, NewsLayer.FROM_LAYER.MAIN);
        Step();
    }

    [Benchmark]
    public void ScrollNews() => Scroll();

    [Benchmark]
    public void OpenGifts()
    {
        Popup.Instance.HideAll();
        Popup.Instance.Create("postBoxPopup", false, true, popup => popup.GetBelow<PostBoxPopup>()!.SetInfo(post));
        Step();
    }

    [Benchmark]
    public void ScrollGifts() => Scroll();

    void Scroll()
    {
        if (frame++ % 10 == 0) stage.Touch.Scroll(568, 400, frame / 400 % 2 == 0 ? -2 : 2);
        Step();
    }

    void Step()
    {
        stage.Step(1 / 60f);
        stage.Draw(surface, 1);
    }
}
