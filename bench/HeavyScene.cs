using Desktop;
using SkiaSharp;

namespace Bench;

/// <summary>
/// One frame of a heavy picture, drawn bare and made of nodes and widgets. To measure the processor alone, let the driver draw
/// nothing: GALLIUM_NOOP=true xvfb-run -a dotnet run -c Release --project bench -- --filter "*HeavyScene*"
/// </summary>
[MemoryDiagnoser]
public class HeavyScene
{
    const float Scale = (float)HeavyPicture.Height / Stage.Height;
    GameWindow window = null!;
    HeavyPicture picture = null!;
    Stage stage = null!;
    Swarm swarm = null!;
    int frame;

    [GlobalSetup]
    public void Start()
    {
        window = Screen.Open(HeavyPicture.Width, HeavyPicture.Height);
        stage = new(GameContent.Load(), HeavyPicture.Width / Scale);
        picture = new(Path.Combine(GameContent.Folder, "fonts"));
        var root = new Node("picture") { LocalScale = new(1 / Scale, 1 / Scale, 1), LocalPosition = new(-stage.Width / 2, Stage.Height / 2, 0) };
        swarm = root.Add<Swarm>();
    }

    [GlobalCleanup]
    public void End() => window.Dispose();

    [Benchmark(Baseline = true)]
    public void Bare()
    {
        frame++;
        window.Show(surface => picture.Draw(surface.Canvas, frame));
    }

    [Benchmark]
    public void Nodes()
    {
        swarm.Frame = ++frame;
        stage.Step(1 / 60f);
        if (stage.HasChanged()) window.Show(surface => stage.Draw(surface, Scale));
    }

    /// <summary>Makes the nodes and moves them.</summary>
    public sealed class Swarm : Component
    {
        readonly List<Node> emblems = [], areas = [];
        readonly List<Label> counters = [];
        public int Frame;

        protected override void OnCreate()
        {
            Texture free = Picture(HeavyPicture.DrawPanel(76, 58)), narrow = Picture(HeavyPicture.DrawPanel(72, 60)), atlas = Picture(HeavyPicture.DrawAtlas());
            Put(new Node("back", Node), HeavyPicture.Width, HeavyPicture.Height).Add<Sprite>().SpriteName = "choice_white";
            Node.Children[0].Get<Sprite>()!.Colour = new(20 / 255f, 40 / 255f, 80 / 255f);
            for (int i = 0; i < HeavyPicture.Panels; i++) AddPicture(Node, free, HeavyPicture.Panel(i));
            for (int i = 0; i < HeavyPicture.Labels; i++)
            {
                var label = AddLabel(Node, HeavyPicture.Text(i), HeavyPicture.Label(i), 14);
                if (i < HeavyPicture.Counters) counters.Add(label);
            }
            for (int a = 0; a < HeavyPicture.Areas; a++) AddArea(a, narrow);
            var front = new Node("front", Node);
            front.Add<Panel>();                 // above the areas, which are panels
            for (int i = 0; i < HeavyPicture.Emblems; i++)
            {
                var emblem = new Node("emblem", front);
                emblem.SetSize(HeavyPicture.Cell, HeavyPicture.Cell);
                var widget = emblem.Add<TextureWidget>();
                (widget.Texture, widget.Colour) = (atlas, HeavyPicture.Tint(i));
                widget.UvRect = SKRect.Create(i % 8 / 8f, 7 / 8f - i / 8 % 8 / 8f, 1 / 8f, 1 / 8f);
                emblems.Add(emblem);
            }
            var glass = Put(new Node("glass", front), HeavyPicture.Glass.Width, HeavyPicture.Glass.Height);
            glass.LocalPosition = new(HeavyPicture.Glass.Left, -HeavyPicture.Glass.Top, 0);
            (glass.Add<Backdrop>().Radius, glass.Get<Backdrop>()!.Veil) = (18, new SKColor(16, 26, 54, 120));
        }

        static Texture Picture(SKImage image) => Texture.From(image.Encode(SKEncodedImageFormat.Png, 100).ToArray())!;

        static Node Put(Node node, float width, float height)
        {
            node.Box.Pivot = default;
            node.SetSize(width, height);
            return node;
        }

        static void AddPicture(Node parent, Texture texture, SKPoint place)
        {
            var node = Put(new("panel", parent) { LocalPosition = new(place.X - HeavyPicture.PanelMargin, HeavyPicture.PanelMargin - place.Y, 0) }, texture.Width, texture.Height);
            node.Add<TextureWidget>().Texture = texture;
        }

        static Label AddLabel(Node parent, string text, SKPoint place, int size)
        {
            var node = new Node("label", parent) { LocalPosition = new(place.X, size - place.Y, 0) };
            node.Box.Pivot = default;
            var label = node.Add<Label>();
            (label.Style, label.Size, label.Text) = ("over", size, text);
            return label;
        }

        void AddArea(int a, Texture panel)
        {
            var area = HeavyPicture.Area(a);
            var node = Put(new("area", Node) { LocalPosition = new(area.Left, -area.Top, 0) }, area.Width, area.Height);
            node.Add<Panel>().Clips = true;
            for (int k = 0; k < HeavyPicture.AreaPanels; k++) AddPicture(node, panel, new(3, k * 70 + 20));
            for (int k = 0; k < HeavyPicture.AreaLabels; k++) AddLabel(node, HeavyPicture.Text(a + k), new(8, k * 28 + 40), 13);
            areas.Add(node);
        }

        protected override void OnUpdate()
        {
            for (int i = 0; i < emblems.Count; i++)
            {
                var (x, y, turn, scale) = HeavyPicture.Emblem(i, Frame);
                emblems[i].LocalPosition = new(x, -y, 0);
                emblems[i].LocalAngle = -turn * 180 / MathF.PI;
                emblems[i].LocalScale = new(scale, scale, 1);
            }
            for (int i = 0; i < counters.Count; i++) counters[i].Text = HeavyPicture.Counter(i, Frame);
            for (int a = 0; a < areas.Count; a++)
            {
                float scrolled = HeavyPicture.Scrolled(a, Frame);
                areas[a].LocalPosition = new(HeavyPicture.Area(a).Left, scrolled - HeavyPicture.Area(a).Top, 0);
                areas[a].Get<Panel>()!.ClipOffset = new(0, -scrolled);
            }
        }
    }
}
