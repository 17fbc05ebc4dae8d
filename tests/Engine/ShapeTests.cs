using SkiaSharp;

namespace Tests;

public class ShapeTests : SceneTest
{
    /// <summary>A quad from the middle to the upper right, unless it shall look like any sprite.</summary>
    public sealed class TestQuad : Mesh
    {
        public float Reach = 100;

        protected override void OnFill(List<Vector3> verts, List<Vector2> uvs, List<Colour> cols)
        {
            if (Reach == 0)
            {
                base.OnFill(verts, uvs, cols);
                return;
            }
            verts.AddRange([new(0, 0, 0), new(0, Reach, 0), new(Reach, Reach, 0), new(Reach, 0, 0)]);
            uvs.AddRange([new(0, 0), new(0, 1), new(1, 1), new(1, 0)]);
            cols.AddRange(Enumerable.Repeat(DrawingColour, 4));
        }
    }

    const string HalfRed = "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 10 10' width='10' height='10'><rect width='10' height='5' fill='#F00'/><rect y='5' width='10' height='5' fill='#FFF'/></svg>";

    [Fact]
    public void A_sprite_can_fill_its_own_quads()
    {
        Write(("test", "<stack around='0'><stack is='TestQuad' look='art' colour='#F0F' size='50'/></stack>"), ("sprites/art.svg", HalfRed));
        var quad = Templates.Current.Create("test").GetBelow<TestQuad>()!;
        Assert.Equal((SKColors.Red, SKColors.Magenta, SKColors.Black), (PixelAt(600, 230), PixelAt(600, 300), PixelAt(560, 330)));
        quad.Reach = 50;
        Assert.Equal(SKColors.Red, PixelAt(600, 230));              // not told yet
        quad.MarkChanged();
        Assert.Equal(SKColors.Black, PixelAt(600, 230));
        quad.Reach = 0;
        quad.MarkChanged();
        Assert.Equal((SKColors.Red, SKColors.Magenta), (PixelAt(560, 310), PixelAt(560, 330)));
    }

    public sealed class Broken : Widget
    {
        protected override void Draw(SKCanvas canvas, float alpha, float scale)
        {
            canvas.Save();
            canvas.ClipRect(default);
            throw new InvalidDataException("broken");
        }
    }

    [Fact]
    public void A_widget_that_cant_be_drawn_is_named_once_and_the_others_are_seen()
    {
        Make("<stack around='0'><stack is='Broken' size='20'/><sprite look='choice_white' size='20'/></stack>");
        Assert.Equal((SKColors.White, SKColors.White), (PixelAt(568, 320), PixelAt(568, 320)));
        Assert.Contains("test/stack: can't be drawn", Assert.Single(log));
        log.Clear();
    }

    [Fact]
    public void A_card_that_flies_past_the_camera_is_still_drawn()
    {
        Make("<stack around='0'><stack is='Flat' size='200' scale='500'><sprite look='choice_white' around='0'/></stack></stack>");
        Assert.Equal(SKColors.White, PixelAt(568, 320));
        Faults.None(log);
    }

    [Fact]
    public void A_card_that_stays_on_its_edge_can_be_drawn()
    {
        Make("<stack around='0'><stack is='Flat' size='200' turn='0 90'><sprite look='choice_white' around='0'/><sprite look='choice_white' size='90'/></stack></stack>");
        for (int frame = 0; frame < 60; frame++)
        {
            stage.Step(1 / 60f);
            PixelAt(568, 320);
        }
        Faults.None(log);
    }

    [Fact]
    public void Triangles_have_one_colour_or_one_for_each_corner()
    {
        var mesh = new Node("mesh").Add<Mesh>();
        Vector3[] corners = [new(-100, -100, 0), new(100, -100, 0), new(100, 100, 0), new(-100, 100, 0)];
        mesh.Colour = new(0, 0, 1);
        mesh.SetTriangles(corners, [0, 1, 2, 0, 3, 2]);
        Assert.Equal((SKColors.Blue, SKColors.Blue), (PixelAt(500, 300), PixelAt(600, 340)));
        Colour red = new(1, 0, 0), black = new(0, 0, 0);
        mesh.SetTriangles(corners, [0, 1, 2, 0, 3, 2], colours: [black, black, red, red]);
        Assert.InRange(PixelAt(568, 320).Red, 110, 145);
    }

    [Fact]
    public void Particles_fly_fade_and_end()
    {
        var sparks = Make("<stack around='0'><stack is='Particles' look='choice_white' size='4' Burst='40' Life='.4 .6' Size='10 10' Speed='0 0' Gravity='0 -900'/></stack>").GetBelow<Particles>()!;
        Run(.2f);
        Assert.Equal((40, false), (sparks.Count, sparks.IsPlaying));
        Assert.Equal(SKColors.White, PixelAt(568, 338));
        for (; sparks.Count > 0; stage.Step(1 / 60f)) stage.HasChanged();
        Assert.True(stage.HasChanged());                            // or the last ones would stay in the picture
        stage.Step(1 / 60f);
        Assert.False(stage.HasChanged());
        (sparks.Rate, sparks.Burst) = (100, 0);
        sparks.Play();
        Run(.3f);
        sparks.Stop();
        Assert.InRange(sparks.Count, 25, 35);
    }
}
