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

    /// <summary>In each of them code has placed something by the stage's width: rows, a line, marks on a bar, a thumb, the small print of cards, a list that was moved.</summary>
    [Theory]
    [InlineData("PlayerListLayer"), InlineData("LadderMainLayer"), InlineData("LiveEventSpecialChallengeLayer"), InlineData("LadderRewardLayer_Join")]
    [InlineData("TitleHolderLayer"), InlineData("DefaultRosterLayer"), InlineData("ScoutClassicMainLayer"), InlineData("DailyPickWTeamChoiceLayer")]
    public void An_open_screen_follows_the_window(string name)
    {
        foreach (var (before, after) in new[] { (960, 1280), (1280, 960) })
            Assert.Equal(Seen(name, after, after), Seen(name, before, after), (a, b) => a.Node == b.Node && SKRect.Inflate(a.Box, 1, 1).Contains(b.Box));
    }

    List<(string Node, SKRect Box)> Seen(string name, int before, int after)
    {
        var own = new Stage(Content, before) { Output = log.Add, NextWidth = before };
        GameContent.Show(name);
        for (int i = 0; i < 20; i++) own.Step(.1f);
        own.NextWidth = after;
        own.TakeNextWidth();
        for (int i = 0; i < 20; i++) own.Step(.1f);
        var seen = own.Canvas.See(own).Where(s => s.Alpha > .5f).Select(s => ($"{s.Widget.Node}", s.Box)).ToList();
        own.Device.Dispose();
        return seen;
    }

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
