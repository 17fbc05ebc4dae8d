using SkiaSharp;

namespace Tests;

public class ScreenFittingTests : SceneTest
{
    [Theory]
    [InlineData(1920, 1080, "", 1135, 640, false)]
    [InlineData(2340, 1080, "", 1135, 640, true)]
    [InlineData(2048, 1536, "", 960, 720, false)]
    [InlineData(960, 640, "", 960, 640, false)]
    [InlineData(2436, 1125, "iPhone", 1135, 720, true)]
    public void The_design_size_follows_the_screen(float width, float height, string model, int designWidth, int designHeight, bool fitsHeight)
    {
        var size = KivViewport.SizeFor(new(width, height), model);
        Assert.Equal((designWidth, designHeight), ((int)size.width, (int)size.height));
        var view = Make("<stack is='UiRoot KivViewport'/>").Get<KivViewport>()!;
        view.m_UIRoot!.Screen = new(width, height);
        view.SetVeiwport();
        Assert.Equal(fitsHeight, view.m_UIRoot.FitHeight);
    }

    [Fact]
    public void Every_open_screen_follows_the_window()
    {
        var faults = new List<string>();
        foreach (var name in Content.Templates.Names.Where(n => Content.Templates.Sample(n) is not null))
        {
            var (_, grown, shrunk) = Seen(name, 960, 1280, 960);
            var (_, wide, _) = Seen(name, 1280, 1280);
            var (_, _, narrow) = Seen(name, 960, 960, 960);
            foreach (var (expected, seen) in new[] { (wide, grown), (narrow, shrunk) })
                if (expected.Count != seen.Count) faults.Add($"{name}: {seen.Count} in place of {expected.Count}");
                else faults.AddRange(expected.Zip(seen).Where(p => p.First.Node != p.Second.Node || !SKRect.Inflate(p.First.Box, 1, 1).Contains(p.Second.Box)).Take(1).Select(p => $"{name}: {p.Second} in place of {p.First}"));
        }
        Faults.None(faults);
    }

    // Of a screen while its window has one width after the other.
    (List<Place> First, List<Place> Second, List<Place> Third) Seen(string name, params ReadOnlySpan<float> widths)
    {
        var own = new Stage(Content, widths[0]) { Output = log.Add, Random = new(1), Device = stage.Device, TimeProvider = new Walks.HandClock(new(2026, 5, 4, 12, 0, 0, TimeSpan.Zero)) };
        GameContent.Show(name);
        var seen = new List<Place>[3];
        for (int i = 0; i < widths.Length; i++)
        {
            own.NextWidth = widths[i];
            own.TakeNextWidth();
            for (int step = 0; step < 10; step++) own.Step(.2f);
            seen[i] = [.. own.Canvas.See(own).Where(s => s.Alpha > .5f).Select(s => new Place($"{s.Widget.Node}", s.Box))];
        }
        return (seen[0], seen[1], seen[2]);
    }

    readonly record struct Place(string Node, SKRect Box);

    [Fact]
    public void Wide_screens_show_the_content_in_the_middle()
    {
        var node = Make("<stack around='0'><sprite name='wide' is='KivResolutionAutoPosition' look='tile' size='400 50' pivot='left' left='0'/></stack>").Find("wide")!;
        Run(.02f);
        Assert.Equal(-200, node.Position.X, 1f);
    }

    [Fact]
    public void The_mask_is_grey_but_for_its_holes()
    {
        Make("""
            <stack around='0'><sprite look='choice_white' colour='#00F' around='0'/>
              <sprite name='seen' look='choice_white' colour='#F00' pivot='left bottom' size='100' left='300' top='300'/>
              <stack name='mask' is='TextureWidget KivUIMaskMaker' uITexture='mask' MaskSources='seen'/></stack>
            """);
        Run(.02f);
        Assert.Equal((SKColors.Red, new SKColor(128, 128, 128)), (PixelAt(350, 350), PixelAt(450, 350)));
    }

    [Fact]
    public void The_card_camera_slides_before_its_card()
    {
        var camera = new Node("camera").Add<Kiv3DUICamera>();
        camera.Node.LocalPosition = new(0, 0, -900);
        camera.SetCenter(new(40, 50, 5));
        Assert.Equal((new(40, 50, -900), Vector3.Zero), (camera.Node.Position, camera.Node.LocalAngles));
    }
}
