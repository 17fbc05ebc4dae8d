using SkiaSharp;

namespace Tests;

public class CameraTests : SceneTest
{
    static readonly SKColor red = new(255, 0, 0);
    const string Square = "<stack around='0'><sprite name='red' look='choice_white' colour='#F00' size='40' layer='40' touch='true'/></stack>";

    Camera Add(float angle = 0, float fieldOfView = 0, float z = 0)
    {
        var camera = new Node("CameraDepth40").Add<Camera>();
        (camera.Layers, camera.FieldOfView, camera.Node.LocalPosition, camera.Node.LocalAngles) = ([40], fieldOfView, new(60, 20, z), new(0, angle, 0));
        return camera;
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 22, -1600)]
    [InlineData(15, 22, -900)]
    public void Points_lead_to_the_screen_and_back(float angle, float fieldOfView, float z)
    {
        Make(Square);
        var camera = Add(angle, fieldOfView, z);
        camera.ScreenRect = SKRect.Create(100, 50, 700, 500);
        var point = new Vector3(33, -21, 5);
        var screen = camera.ToScreen(point);
        void Same(Vector3 a, Vector3 b) => Assert.True((a - b).Length() < .1f, $"{a} {b}");
        Same(point, camera.ToWorld(screen));
        Same(point, camera.RayAt(new(screen.X, screen.Y)).Meet(new Plane(0, 0, 1, -5))!.Value);
    }

    [Fact]
    public void A_camera_that_moves_shifts_its_layer_and_the_touches()
    {
        var node = Make(Square).Find("red")!;
        Assert.Equal(red, PixelAt(568, 320));
        var camera = Add();
        Assert.Same(camera, stage.CameraOf(node));
        Assert.Equal((SKColors.Black, red), (PixelAt(568, 320), PixelAt(508, 340)));
        Assert.Same(node, stage.Canvas.Hit(stage, new(508, 340)));
        Assert.Same(node, camera.Hit(new(508, 300)));
        camera.TakesTouches = false;
        Assert.Null(stage.Canvas.Hit(stage, new(508, 340)));
        camera.Enabled = false;
        Assert.Equal(SKColors.Black, PixelAt(508, 340));
        camera.Node.DestroyNow();
        Assert.Equal(red, PixelAt(568, 320));
    }

    [Fact]
    public void What_faces_a_camera_in_perspective_is_seen_where_it_stands()
    {
        var node = Make(Square).Find("red")!;
        node.LocalPosition = new(300, 0, 0);
        var camera = Add(fieldOfView: 22, z: -1600);
        var screen = camera.ToScreen(node.Position);
        Assert.Equal(red, PixelAt((int)screen.X, (int)(640 - screen.Y)));
        node.Copy(node.Parent!);                    // several are drawn together
        Assert.Equal((red, SKColors.Black), (PixelAt((int)screen.X, (int)(640 - screen.Y)), PixelAt((int)screen.X - 60, (int)(640 - screen.Y))));
    }

    [Fact]
    public void What_is_parked_far_away_is_neither_seen_nor_touched()
    {
        var node = Make(Square).Find("red")!;
        node.LocalPosition = new(0, 0, 999999.9f);
        Assert.Equal(SKColors.Black, PixelAt(568, 320));
        Assert.Null(stage.Canvas.Hit(stage, new(568, 320)));
    }

    [Fact]
    public void A_camera_shows_its_part_of_the_scene_in_its_part_of_the_stage()
    {
        Make(Square);
        var camera = Add();
        (camera.ScreenRect, camera.HalfHeight) = (SKRect.Create(0, 0, 200, 100), 25);      // twice as large
        Assert.Equal((SKColors.Black, SKColors.Black), (PixelAt(568, 320), PixelAt(30, 539)));
        Assert.Equal(red, PixelAt(2, 620));
    }
}
