using SkiaSharp;

namespace Engine;

/// <summary>Many small copies of its picture that fly from its node's area and fade: sparks, confetti, dust.</summary>
public sealed class Particles : Sprite
{
    record struct Particle(Vector2 Place, Vector2 Speed, float Angle, float Spin, float Size, float Age, float Life, SKColor Tint);

    readonly List<Particle> alive = [];
    readonly PictureBatch batch = new();
    readonly Random random = new(7);            // so that previews are always the same
    float owed, played;
    Vector3 placeBefore;

    /// <summary>So many a second while it plays, and at once when it begins.</summary>
    public float Rate { get; set; }
    public int Burst { get; set; }
    /// <summary>How long it plays; 0 is until it is stopped.</summary>
    public float Duration { get; set; }
    public bool Auto { get; set; } = true;

    // Each particle gets a value between the two.
    public Vector2 Life { get; set; } = Vector2.One;
    public Vector2 Speed { get; set; } = new(40, 80);
    public Vector2 Size { get; set; } = new(8, 16);
    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Where they fly, in degrees anticlockwise from the right, and how far they stray from it.</summary>
    public float Direction { get; set; } = 90;
    public float Spread { get; set; } = 180;
    /// <summary>What their speed gains in a second, to the right and up.</summary>
    public Vector2 Gravity { get; set; }
    public Curve SizeOverLife { get; set; } = new("0 1, 1 1");
    public Curve AlphaOverLife { get; set; } = new("0 0, .1 1, .6 1, 1 0");
    /// <summary>Each has one of these, on top of the sprite's own colour.</summary>
    public List<Colour> Colours { get; set; } = [];

    /// <summary>Those that fly stay where they are when the node moves.</summary>
    public bool StaysBehind { get; set; }

    public bool IsPlaying { get; private set; }
    public int Count => alive.Count;

    protected override void OnEnable()
    {
        if (Auto) Play();
    }

    protected override void OnDisable()
    {
        Stop();
        alive.Clear();
    }

    public void Play()
    {
        (IsPlaying, played, owed) = (true, 0, Burst);
    }

    /// <summary>Makes no more; those that fly go on.</summary>
    public void Stop() => IsPlaying = false;

    protected internal override void OnUpdate()
    {
        float seconds = Stage.Current.Delta;
        if (alive.Count > 0) MarkChanged();     // also when the last one goes now
        var moved = StaysBehind ? new Vector2(Node.LocalPosition.X - placeBefore.X, Node.LocalPosition.Y - placeBefore.Y) : default;
        if (StaysBehind) placeBefore = Node.LocalPosition;
        for (int i = alive.Count - 1; i >= 0; i--)
        {
            var p = alive[i] with { Place = alive[i].Place - moved };
            if (p.Age + seconds >= p.Life)
            {
                alive[i] = alive[^1];
                alive.RemoveAt(alive.Count - 1);
                continue;
            }
            var speed = p.Speed + Gravity * seconds;
            alive[i] = p with { Place = p.Place + speed * seconds, Speed = speed, Angle = p.Angle + p.Spin * seconds, Age = p.Age + seconds };
        }
        if (IsPlaying)
        {
            owed += Rate * seconds;
            for (; owed >= 1; owed--) alive.Add(Make());
            played += seconds;
            if (Duration > 0 && played >= Duration || Rate == 0) Stop();
            MarkChanged();
        }
    }

    Particle Make()
    {
        float Between(Vector2 range) => float.Lerp(range.X, range.Y, random.NextSingle());
        var area = Rect;
        float way = (Direction + Between(new(-Spread, Spread))) * MathF.PI / 180;
        var tint = Colours.Count == 0 ? SKColors.White : (SKColor)Colours[random.Next(Colours.Count)];
        return new(new(area.Left + area.Width * random.NextSingle(), -area.Top - area.Height * random.NextSingle()), new Vector2(MathF.Cos(way), MathF.Sin(way)) * Between(Speed),
            Spin == default ? 0 : random.NextSingle() * 360, Between(Spin), Between(Size), 0, Between(Life), tint);
    }

    protected internal override SKRect Bounds => SKRect.Create(-5000, -5000, 10000, 10000);

    private protected override bool IsPlain => false;
    private protected override SKSizeI PictureSize => new((int)Size.Y, (int)Size.Y);

    private protected override void DrawPicture(SKCanvas canvas, in PictureSource source, SKPaint paint)
    {
        var area = source.Area;
        foreach (var p in alive)
        {
            float share = p.Age / p.Life, scale = p.Size * SizeOverLife.Evaluate(share) / area.Width;
            byte alpha = (byte)(p.Tint.Alpha * Math.Clamp(AlphaOverLife.Evaluate(share), 0, 1));
            batch.Add(new(source.Image, area, SKRotationScaleMatrix.Create(scale, -p.Angle * MathF.PI / 180, p.Place.X, -p.Place.Y, area.Width / 2, area.Height / 2), p.Tint.WithAlpha(alpha)));
        }
        batch.Draw(canvas, paint);
    }
}
