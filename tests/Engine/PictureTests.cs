using SkiaSharp;

namespace Tests;

/// <summary>How pictures fill their widgets. The test picture is red on the left, blue on the right and has white corners.</summary>
public class PictureTests : SceneTest
{
    const string Art = """
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 40 40' width='40' height='40'>
          <rect width='20' height='40' fill='#F00'/><rect x='20' width='20' height='40' fill='#00F'/>
          <rect width='10' height='10' fill='#FFF'/><rect x='30' width='10' height='10' fill='#FFF'/><rect y='30' width='10' height='10' fill='#FFF'/><rect x='30' y='30' width='10' height='10' fill='#FFF'/>
        </svg>
        """;
    const string Sliced = "Type='Sliced' Border='10 10 10 10'";

    // The points are shares of a widget of 200 by 200, from its upper left.
    [Theory]
    [InlineData("", ".1 .1 white", ".2 .5 red", ".8 .5 blue")]
    [InlineData("Flip='Horizontally'", ".2 .5 blue", ".8 .5 red")]
    [InlineData(Sliced, ".02 .02 white", ".1 .1 red", ".4 .5 red", ".6 .5 blue")]
    [InlineData("Type='Advanced' Border='10 10 10 10' CentrePart='Invisible'", ".02 .5 red", ".5 .5 black", ".98 .98 white")]
    [InlineData("Type='Tiled'", ".05 .1 red", ".15 .1 blue", ".25 .1 red", ".95 .9 blue")]
    [InlineData("fill='.6'", ".2 .5 red", ".55 .5 blue", ".65 .5 black")]
    [InlineData("fill='.25' FillDirection='Vertical' FillInverted='true'", ".4 .2 red", ".4 .3 black")]
    [InlineData("fill='.5' FillDirection='Radial360'", ".7 .3 blue", ".7 .7 blue", ".3 .5 black")]
    [InlineData("fill='.5' FillDirection='Radial180'", ".2 .5 red", ".8 .5 black")]
    [InlineData("fill='.5' FillDirection='Radial90' FillInverted='true'", ".4 .8 red", ".4 .3 black")]
    [InlineData("UpperColour='#000'", ".4 .01 black", ".4 .99 red")]
    [InlineData("colour='#F00'", ".4 .5 red", ".6 .5 black", ".1 .1 red")]
    [InlineData("mask='dot'", ".1 .1 black", ".4 .5 red")]
    [InlineData("mask='clan_window'", ".005 .005 black", ".1 .1 white")]
    public void It_fills_its_widget(string attributes, params string[] seen)
    {
        Write(("test", $"<stack around='0'><sprite look='art' size='200' {attributes}/></stack>"), ("sprites/art.svg", Art),
            ("sprites/dot.svg", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 10 10'><circle cx='5' cy='5' r='4'/></svg>"));
        Templates.Current.Create("test");
        Faults.None(Content.Errors);
        AssertSeen(seen);
    }

    [Theory]
    [InlineData(BlendFactor.One, BlendFactor.One, 255, 128)]
    [InlineData(BlendFactor.Zero, BlendFactor.One, 0, 128)]
    [InlineData(BlendFactor.DstColor, BlendFactor.Zero, 0, 0)]
    [InlineData(BlendFactor.OneMinusDstColor, BlendFactor.OneMinusSrcColor, 255, 128)]
    [InlineData(BlendFactor.SrcAlpha, BlendFactor.SrcAlpha, 255, 128)]
    public void Factors_decide_how_red_and_half_green_blend(BlendFactor source, BlendFactor destination, int red, int green)
    {
        var node = Make("<stack around='0'><sprite look='choice_white' colour='#008000' size='200'/><sprite name='upper' look='choice_white' colour='#F00' size='200'/></stack>");
        node.Find("upper")!.Get<Sprite>()!.Blend = new(source, destination);
        var seen = PixelAt(568, 320);
        Assert.Equal((red, green), (seen.Red, seen.Green));
    }

    [Fact]
    public void A_texture_is_decoded_while_the_game_goes_on_and_dropped_when_it_is_out_of_sight()
    {
        var drawn = new Texture(40, 40);
        drawn.Fill(0, 0, 20, 99, SKColors.Red);
        drawn.Fill(20, -5, 20, 99, SKColors.Blue);
        var widget = Make("<stack around='0'><stack name='photo' is='TextureWidget' size='200'/></stack>").Find("photo")!.Get<TextureWidget>()!;
        var texture = widget.Texture = Texture.From(drawn.ToPng());
        stage.HasChanged();
        PixelAt(0, 0);
        Assert.True(texture!.IsDecoding);
        while (texture.IsDecoding) stage.Step(.01f);
        Assert.True(stage.HasChanged());
        AssertSeen(".2 .5 red", ".8 .5 blue");
        widget.UvRect = new(.5f, 0, 1, 1);
        AssertSeen(".2 .5 blue");
        Assert.True(texture.IsInSight);

        widget.Node.Destroy();
        stage.Step(.01f);
        for (int i = 0; i < 200; i++) PixelAt(0, 0, .05f);
        Assert.False(texture.IsInSight);
    }

    [Fact]
    public void A_texture_in_a_kept_picture_or_behind_a_popup_is_there_when_it_is_drawn_anew()
    {
        var red = new Texture(4, 4);
        red.Fill(0, 0, 4, 4, SKColors.Red);
        var scene = Make("""
            <stack around='0'>
              <stack name='card' is='Flat' size='200'><stack name='photo' is='TextureWidget' size='200'/><sprite name='mark' look='choice_white' size='20'/></stack>
              <stack name='logo' is='TextureWidget' size='100' x='300'/>
              <stack name='blur' is='Backdrop' around='0' active='false'/>
            </stack>
            """);
        Texture Show(string name) => scene.Find(name)!.Get<TextureWidget>()!.Texture = Texture.From(red.ToPng())!;
        Texture photo = Show("photo"), logo = Show("logo");
        PixelAt(0, 0, .1f);
        while (photo.IsDecoding || logo.IsDecoding) stage.Step(.01f);
        scene.Find("blur")!.Active = true;
        for (int i = 0; i < 200; i++) PixelAt(0, 0, .1f);
        scene.Find("blur")!.Active = false;
        scene.Find("mark")!.Get<Sprite>()!.Colour = new(0, 0, 1);
        Assert.Equal((SKColors.Red, SKColors.Red), (PixelAt(520, 320, .1f), PixelAt(868, 320, .1f)));
    }

    [Fact]
    public void A_shader_s_texture_is_seen_once_it_is_decoded()
    {
        var blue = new Texture(4, 4);
        blue.Fill(0, 0, 4, 4, SKColors.Blue);
        var sprite = Make("<stack around='0'><sprite name='cut' look='choice_white' size='200' Material='Kiv/Mask'/></stack>").Find("cut")!.Get<Sprite>()!;
        var mask = Texture.From(blue.ToPng())!;
        sprite.Material!.SetTexture("_Mask", mask);
        stage.HasChanged();
        PixelAt(0, 0);
        while (mask.IsDecoding) stage.Step(.01f);
        Assert.True(stage.HasChanged());
        Assert.Equal(SKColors.Blue, PixelAt(568, 320));
    }

    [Theory]
    [InlineData("GIF or whatever")]
    [InlineData("<html><body>502 Bad Gateway</body></html>")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' width='x' height='-1'/>")]
    [InlineData("<svg><g></svg>")]
    public void What_is_no_picture_makes_no_texture(string data) => Assert.Null(Texture.From(System.Text.Encoding.UTF8.GetBytes(data)));

    [Fact]
    public void A_sprite_takes_the_picture_of_another_bundle()
    {
        static string Area(string colour) => $"<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'><rect width='9' height='9' fill='{colour}'/></svg>";
        var other = Write(("sprites/art.svg", Area("#00F")));
        Write(("test", "<stack around='0'><sprite look='art' size='200'/></stack>"), ("sprites/art.svg", Area("#F00")));
        var sprite = Templates.Current.Create("test").GetBelow<Sprite>()!;
        AssertSeen(".5 .5 red");
        sprite.Bundle = other;
        AssertSeen(".5 .5 blue");
    }

    [Fact]
    public void While_the_window_is_resized_the_pictures_of_earlier_sizes_leave_memory()
    {
        long others = Math.Max(Content.Look.Bytes, 64 << 20);           // other tests may have left textures
        Make("<stack around='0'><sprite look='choice_white' size='1100 620'/></stack>");
        for (int i = 0; i < 60; i++)
        {
            PixelAt(0, 0, 1 + i / 1000f);
            Assert.InRange(Content.Look.Bytes, 1, others + (16 << 20));
        }
    }

    void AssertSeen(params string[] seen)
    {
        foreach (var point in seen)
        {
            var words = point.Split(' ');
            var pixel = PixelAt(468 + 200 * float.Parse(words[0]), 220 + 200 * float.Parse(words[1]));
            var wanted = words[2] switch { "red" => SKColors.Red, "blue" => SKColors.Blue, "white" => SKColors.White, _ => SKColors.Black };
            Assert.True(Math.Abs(pixel.Red - wanted.Red) + Math.Abs(pixel.Green - wanted.Green) + Math.Abs(pixel.Blue - wanted.Blue) < 20, $"{point}: {pixel}");
        }
    }
}
