namespace Game;

/// <summary>Scrolls a picture within its edges, endlessly or once.</summary>
public sealed class EffectUVAnimation : EffectBehaviour
{
    const float Smoothing = .2f;

    /// <summary>Widths and heights of the picture a second.</summary>
    public float ScrollSpeedX = 1, ScrollSpeedY;
    public float TilingX = 1, TilingY = 1, OffsetX, OffsetY;
    public bool UseSmoothDeltaTime, AutoDestruct;
    public new bool Repeat = true;
    /// <summary>Keeps the picture's grain when the object is scaled.</summary>
    public bool FixedTileSize;
    public Vector3 OriginalScale;
    public Vector2 OriginalTiling;
    /// <summary>Where one pass ends, and how far it is.</summary>
    public Vector2 EndOffset, RepeatOffset;
    public PictureWidget? myRenderer;
    float smoothDelta;

    protected override void OnStart()
    {
        myRenderer = Node.Get<PictureWidget>();
        if (myRenderer == null || !HasPicture(myRenderer) || MaterialOf(myRenderer) is not { } material)
        {
            Enabled = false;
            return;
        }
        material.MainTextureScale = new(TilingX, TilingY);
        RepeatOffset = new(Fraction(OffsetX + TilingX), Fraction(OffsetY + TilingY));
        EndOffset = new(1 - Fraction(TilingX), 1 - Fraction(TilingY));
        smoothDelta = 0;
        StartTimer();
    }

    static float Fraction(float value) => value - MathF.Floor(value);

    protected override void OnUpdate()
    {
        if (myRenderer == null || !HasPicture(myRenderer) || myRenderer.Material is not { } material) return;
        if (FixedTileSize)
        {
            var scale = Node.Scale;
            if (ScrollSpeedX != 0 && OriginalScale.X != 0) TilingX = OriginalTiling.X * scale.X / OriginalScale.X;
            if (ScrollSpeedY != 0 && OriginalScale.Y != 0) TilingY = OriginalTiling.Y * scale.Y / OriginalScale.Y;
            material.MainTextureScale = new(TilingX, TilingY);
        }
        float plain = Stage.Current.Delta;
        smoothDelta = smoothDelta == 0 ? plain : smoothDelta + (plain - smoothDelta) * Smoothing;
        float delta = UseSmoothDeltaTime ? smoothDelta : plain;
        OffsetX += delta * ScrollSpeedX;
        OffsetY += delta * ScrollSpeedY;
        bool isOver = !Repeat && PassEnds(plain);
        if (Repeat)
        {
            if (OffsetX > EndOffset.X) OffsetX = -1;
            else if (OffsetY > EndOffset.Y) OffsetY = -1;
        }
        material.MainTextureOffset = new(OffsetX, OffsetY);
        if (!isOver) return;
        Enabled = false;
        End();
    }

    bool PassEnds(float delta)
    {
        RepeatOffset += new Vector2(ScrollSpeedX, ScrollSpeedY) * delta;
        bool endsX = RepeatOffset.X is < 0 or > 1, endsY = RepeatOffset.Y is < 0 or > 1;
        if (endsX) OffsetX = EndOffset.X;
        if (endsY) OffsetY = EndOffset.Y;
        return endsX || endsY;
    }

    public override void ResetAnimation()
    {
        Enabled = true;
        OnStart();
    }

    public override int GetAnimationState() => Repeat ? -1 : IsOn && !IsEnded ? 1 : 0;

    public void SetFixedTileSize(bool flag) => FixedTileSize = flag;

    public override void OnUpdateEffectSpeed(float fSpeedRate, bool bRuntime)
    {
        ScrollSpeedX *= fSpeedRate;
        ScrollSpeedY *= fSpeedRate;
    }

    public override void OnUpdateToolData() => (OriginalScale, OriginalTiling) = (Node.Scale, new(TilingX, TilingY));
}
