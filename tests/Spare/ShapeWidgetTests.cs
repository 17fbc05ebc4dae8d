using SkiaSharp;

namespace Tests;

public class ShapeWidgetTests : SceneTest
{
    const string Red = "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 10 10' width='10' height='10'><rect width='10' height='10' fill='#F00'/></svg>";

    // Around the middle of the stage.
    bool IsSeen(float x, float y) => PixelAt(568 + x, 320 - y) != SKColors.Black;

    T Show<T>(string xml, params string[] pictures) where T : class
    {
        Write([("test", xml), .. pictures.Select(p => ($"sprites/{p}.svg", Red))]);
        Faults.None(Content.Errors);
        return Templates.Current.Create("test").GetBelow<T>()!;
    }

    [Fact]
    public void A_sprite_bends_with_its_handles()
    {
        var sprite = Show<KivSpriteEx>("<stack around='0'><stack is='KivSpriteEx' look='art' size='100'/></stack>", "art");
        Assert.Equal((true, false), (IsSeen(0, 48), IsSeen(0, 55)));
        sprite.ResetVertex(2, 1);
        Assert.Equal(6, sprite.mVerts.Count);
        Run(.05f);
        Assert.Equal((true, false), (IsSeen(-48, 48), IsSeen(0, 55)));
        sprite.mVerts[4].Node.LocalPosition += new Vector3(0, 40, 0);
        Run(.05f);
        Assert.Equal((true, true, false, true), (IsSeen(0, 85), IsSeen(-25, 65), IsSeen(-45, 65), IsSeen(-25, -48)));
        sprite.ResetVertex(1, 1);
        Run(.05f);
        Assert.Equal((4, false), (sprite.mVerts.Count, IsSeen(0, 55)));
    }

    [Fact]
    public void What_lies_deeper_is_drawn_nearer_to_the_centre()
    {
        var sprite = Show<KivSprite3D>("<stack around='0'><stack is='KivSprite3D' look='art' size='100'/></stack>", "art");
        Vector3[] corners = [new(-50, -50, 0), new(-50, 50, .5f), new(50, 50, .5f), new(50, -50, 0)];
        sprite.mVerts = [.. corners.Select(c => new Node("corner", sprite.Node) { LocalPosition = c }.Add<KivSpriteExVertex>())];
        Run(.05f);
        Assert.Equal((true, true, false, false), (IsSeen(-48, -48), IsSeen(-23, 23), IsSeen(-48, 0), IsSeen(0, 30)));
    }

    // Eight pieces of 10: 26 of their pixels fill the widget.
    [Theory, InlineData("r", true), InlineData("none", false)]
    public void A_frame_needs_all_its_pieces(string right, bool isWhole)
    {
        Show<KivBoxSprite>($"<stack around='0'><stack is='KivBoxSprite' look='tl' size='78' mSpriteName_t='t' mSpriteName_tr='tr' mSpriteName_l='l' mSpriteName_r='{right}' mSpriteName_bl='bl' mSpriteName_b='b' mSpriteName_br='br'/></stack>",
            "tl", "t", "tr", "l", "r", "bl", "b", "br");
        foreach (var (x, y) in ((float, float)[])[(-38, 38), (0, 38), (38, 38), (-38, 0), (38, 0), (-38, -38), (0, -38), (38, -38)]) Assert.Equal(isWhole, IsSeen(x, y));
        Assert.False(IsSeen(0, 0));
    }

    [Fact]
    public void A_polygon_follows_its_corners_and_their_colours()
    {
        var polygon = Show<KivPolygon>("<stack around='0'><polygon colour='#00F'><corner x='-50' y='50' colour='#F00'/><corner x='-50' y='-50' colour='#F00'/><corner x='50' y='-50' colour='#F00'/></polygon></stack>");
        Run(.05f);
        Assert.Equal((SKColors.Red, SKColors.Black), (PixelAt(540, 320), PixelAt(600, 350)));
        foreach (var corner in polygon.mListVerts) corner.m_Use_Color = false;
        polygon.mListVerts[0].Node.LocalPosition = new(50, -50, 0);
        Run(.05f);
        Assert.Equal((SKColors.Blue, SKColors.Black), (PixelAt(600, 350), PixelAt(520, 360)));
        polygon.mListVerts.RemoveAt(0);
        polygon.MarkChanged();
        Assert.False(IsSeen(30, 0));
    }

    [Fact]
    public void A_picture_mixes_by_the_factors_it_is_given()
    {
        var picture = Show<KivBlendingSpritePlus>("<stack around='0'><sprite look='art' size='100'/><wash size='50' colour='#0F0' source='One' below='One'/></stack>", "art");
        Assert.Equal(SKColors.Yellow, PixelAt(568, 320));
        picture.DstMode = BlendFactor.Zero;
        Assert.Equal(new SKColor(0xff00ff00), PixelAt(568, 320));
    }

    [Fact]
    public void An_effect_is_only_seen_within_its_window()
    {
        var window = Show<KivClippedEffect>("<stack around='0'><effectWindow Effect='flying' size='100 60' x='200'/><sprite name='flying' look='art' size='500' active='false'/></stack>", "art");
        Run(.05f);
        Assert.Equal((true, true, false, false), (IsSeen(200, 0), IsSeen(245, 25), IsSeen(255, 0), IsSeen(200, 35)));
        window.Active = false;
        Assert.False(IsSeen(200, 0));
        window.Active = true;
        window.Node.Destroy();
        Run(.05f);
        Assert.Null(stage.Root.Children.FirstOrDefault(n => n.Name == "flying"));
    }

    [Fact]
    public void Sparks_follow_the_finger_and_end_with_the_touch()
    {
        var effect = Show<KivTouchEffect>("<stack around='0'><touchSparks/></stack>");
        var sparks = effect.Node.GetBelow<Particles>()!;
        stage.Touch.Down(668, 220);
        Run(.03f);
        Assert.Equal((new Vector3(100, 100, 0), true), (effect.particlePosition, sparks.Count > 5));
        stage.Touch.Move(768, 220);
        Run(.03f);
        Assert.Equal(new Vector3(200, 100, 0), sparks.Node.Position);
        Assert.True(IsSeen(105, 100) || IsSeen(95, 100) || IsSeen(100, 105) || IsSeen(100, 95));         // the first ones stay behind
        stage.Touch.Up();
        Run(.8f);
        Assert.Equal((0, false), (sparks.Count, sparks.IsPlaying));
        stage.Touch.Tap(668, 220);
        Run(.03f);
        Assert.InRange(sparks.Count, 6, 20);
        Run(.8f);
        Assert.Equal(0, sparks.Count);
    }
}
