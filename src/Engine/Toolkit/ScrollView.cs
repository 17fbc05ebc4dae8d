namespace Engine;

/// <summary>
/// Scrolls its content by moving its own node and shifting the panel's window the other way. A relay hands it the touches.
/// What a template may set is written as there.
/// </summary>
public partial class ScrollView : Component
{
    public enum Movement { Horizontal, Vertical, Unrestricted, Custom }
    public enum DragEffect { None, Momentum, MomentumAndSpring }
    public delegate void OnDragFinished();

    const int NoDrag = -10;
    const float Far = 10000;                    // a flat camera also shows what lies behind it
    const float HalfScreen = Stage.Height / 2;  // wheel steps and the least momentum are shares of it
    const float SpringStrength = 13, MomentumStrength = 9, EdgeStrength = 40, WheelStrength = 20, WheelStep = .05f * HalfScreen, LeastMomentum = .0001f * HalfScreen;

    public Movement movement = Movement.Vertical;
    public DragEffect dragEffect = DragEffect.MomentumAndSpring;
    public bool restrictWithinPanel = true, disableDragIfFits, smoothDragStart = true;
    /// <summary>Pulling the content past an edge is heavy.</summary>
    public bool iOSDragEmulation = true;
    public float scrollWheelFactor = .25f;
    /// <summary>The share of each drag step, in percent, that feeds the momentum.</summary>
    public float momentumAmount = 35;
    public Vector2 customMovement = new(1, 0);
    /// <summary>What a reset shows: 0 is the left or upper end, 1 the other.</summary>
    public Vector2 relativePositionOnReset;
    public OnDragFinished? onDragFinished;
    /// <summary>Takes the wheel's steps in place of the view, as pages do.</summary>
    internal Action<float>? WheelTaker;

    /// <summary>The same as the point of the content that a reset shows.</summary>
    public Pivot contentPivot { set => relativePositionOnReset = value.Share(); }

    Panel? mPanel;
    Plane mPlane;                               // that the finger drags along
    Vector3 mLastPos, mMomentum;
    float mScroll;                              // what the wheel still has to give
    int mDragID = NoDrag;
    Vector2 mDragStartOffset;
    bool mPressed, mDragStarted;
    bool mCaught;                               // the press has stopped a motion
    protected bool mShouldMove;

    public Panel panel => mPanel ??= Node.Get<Panel>()!;

    /// <summary>What the content covers in the panel's space.</summary>
    public Bounds bounds { get; set; }

    public Vector3 currentMomentum
    {
        get => mMomentum;
        set => (mMomentum, mShouldMove) = (value, true);
    }

    public bool canMoveHorizontally => movement is Movement.Horizontal or Movement.Unrestricted || movement == Movement.Custom && customMovement.X != 0;
    public bool canMoveVertically => movement is Movement.Vertical or Movement.Unrestricted || movement == Movement.Custom && customMovement.Y != 0;
    public virtual bool shouldMoveHorizontally => bounds.Size.X + 2 * panel.SoftEdge.X > panel.ClipSize.X;
    public virtual bool shouldMoveVertically => bounds.Size.Y + 2 * panel.SoftEdge.Y > panel.ClipSize.Y;

    public virtual bool shouldMove
    {
        get
        {
            if (!disableDragIfFits) return true;
            Vector2 centre = panel.ClipCentre + panel.ClipOffset, half = panel.ClipSize / 2;
            return canMoveHorizontally && (bounds.Min.X < centre.X - half.X || bounds.Max.X > centre.X + half.X)
                || canMoveVertically && (bounds.Min.Y < centre.Y - half.Y || bounds.Max.Y - (centre.Y + half.Y) > .1f);
        }
    }

    protected override void OnCreate()
    {
        mPanel = null;                          // a copy has its own
        if (panel.Clipping == Clipping.None) panel.Clipping = Clipping.ConstrainOnly;
    }

    // ---- touches

    public void Press(bool pressed)
    {
        if (smoothDragStart && pressed) (mDragStarted, mDragStartOffset) = (false, default);
        if (!pressed) mPressed = false;         // also when it has gone off, or all has room, meanwhile
        if (!IsOn) return;
        var touch = Stage.Current.Touch.Now;
        if (!pressed && mDragID == touch.Id) mDragID = NoDrag;
        mShouldMove = shouldMove;
        if (!mShouldMove) return;
        mPressed = pressed;
        if (pressed)
        {
            var spring = Node.Get<PositionSpring>();
            mCaught = mMomentum.Length() > LeastMomentum || mScroll != 0 || spring != null && spring.Enabled;
            (mMomentum, mScroll) = (default, 0);
            DisableSpring();
            mLastPos = touch.HitPoint;
            var backward = Vector3.Normalize(Vector3.TransformNormal(-Vector3.UnitZ, Node.Matrix));
            mPlane = new(backward, -Vector3.Dot(backward, mLastPos));
            panel.ClipOffset = new(MathF.Round(panel.ClipOffset.X), MathF.Round(panel.ClipOffset.Y));
            var place = Node.LocalPosition;
            Node.LocalPosition = new(MathF.Round(place.X), MathF.Round(place.Y), place.Z);
            return;
        }
        if (restrictWithinPanel && panel.Clipping != Clipping.None && dragEffect == DragEffect.MomentumAndSpring)
            RestrictWithinBounds(false, canMoveHorizontally, canMoveVertically);
        if (!smoothDragStart || mDragStarted || mCaught) onDragFinished?.Invoke();
    }

    /// <summary>One step of the finger whose event came last.</summary>
    public void Drag()
    {
        if (!IsOn || !mShouldMove) return;
        var stage = Stage.Current;
        var touch = stage.Touch.Now;
        if (mDragID == NoDrag) mDragID = touch.Id;
        touch.ClickByMovement = true;
        if (smoothDragStart && !mDragStarted) (mDragStarted, mDragStartOffset) = (true, touch.Total);
        var screen = touch.Position - mDragStartOffset + new Vector2(stage.Width, Stage.Height) / 2;
        var ray = stage.CameraOf(Node).RayAt(screen);
        if ((ray with { Origin = ray.Origin - ray.Direction * Far }).Meet(mPlane) is not { } hit) return;
        var offset = Along(hit - mLastPos);
        mLastPos = hit;
        mMomentum = Vector3.Lerp(mMomentum, mMomentum + offset * (momentumAmount * .01f), .67f);
        if (iOSDragEmulation && Outside.Length() > 1) (offset, mMomentum) = (offset * .5f, mMomentum * .5f);
        MoveAbsolute(offset);
        if (restrictWithinPanel && panel.Clipping != Clipping.None && dragEffect != DragEffect.MomentumAndSpring)
            RestrictWithinBounds(true, canMoveHorizontally, canMoveVertically);
    }

    /// <summary>A step of the wheel.</summary>
    public void Scroll(float delta)
    {
        if (!IsOn || scrollWheelFactor == 0) return;
        if (WheelTaker is not null)
        {
            WheelTaker(delta);
            return;
        }
        DisableSpring();
        mShouldMove = shouldMove;
        if (mScroll < 0 != delta < 0) mScroll = 0;
        mScroll += delta * scrollWheelFactor;
    }

    /// <summary>Moves at once, as far as there is content.</summary>
    public void Pan(Vector2 delta)
    {
        if (!IsOn) return;
        DisableSpring();
        MoveAbsolute(Along(new(delta, 0)));
        if (restrictWithinPanel && panel.Clipping != Clipping.None) RestrictWithinBounds(true, canMoveHorizontally, canMoveVertically);
    }

    // What is left of a way through the scene when only the movable axes count.
    Vector3 Along(Vector3 way)
    {
        if (way.X == 0 && way.Y == 0) return way;
        var local = Node.ToLocal(way) - Node.ToLocal(default);
        return Node.ToWorld(Allowed(local)) - Node.ToWorld(default);
    }

    Vector3 Allowed(Vector3 way) => movement switch
    {
        Movement.Horizontal => new(way.X, 0, 0),
        Movement.Vertical => new(0, way.Y, 0),
        Movement.Unrestricted => new(way.X, way.Y, 0),
        _ => new(way.X * customMovement.X, way.Y * customMovement.Y, 0),
    };

    // Turned towards the player, the wheel leads on: down, or to the right.
    Vector3 WheelWay => movement switch
    {
        Movement.Vertical => Vector3.UnitY,
        Movement.Custom => new(-customMovement.X, customMovement.Y, 0),
        _ => -Vector3.UnitX,
    };

    // ---- what goes on by itself

    protected internal override void OnLateUpdate()
    {
        float seconds = Stage.Current.RealDelta;
        FollowContent();
        FadeScrollbars(seconds);
        if (mShouldMove && !mPressed)
        {
            if (mScroll != 0) mMomentum -= Node.ToWorld(WheelWay * (mScroll * WheelStep * seconds * 60)) - Node.ToWorld(default);
            if (mMomentum.Length() > LeastMomentum)
            {
                mScroll = Spring.Lerp(mScroll, 0, WheelStrength, seconds);
                // Past an edge it hardly coasts on.
                float strength = iOSDragEmulation && Outside.Length() > 1 ? EdgeStrength : MomentumStrength;
                MoveAbsolute(Spring.Dampen(ref mMomentum, strength, seconds));
                if (restrictWithinPanel && panel.Clipping != Clipping.None) RestrictWithinBounds(false, canMoveHorizontally, canMoveVertically);
                if (mMomentum.Length() < LeastMomentum) onDragFinished?.Invoke();
                return;
            }
            mMomentum = default;
        }
        mScroll = 0;
        Spring.Dampen(ref mMomentum, MomentumStrength, seconds);
    }

    public void DisableSpring()
    {
        var spring = Node.Get<PositionSpring>();
        if (spring != null) spring.Enabled = false;
    }

    public void StopScroll()
    {
        (mShouldMove, mMomentum) = (false, default);
        DisableSpring();
    }

    // ---- places

    /// <summary>Brings the content back into the window; false if it is there.</summary>
    public bool RestrictWithinBounds(bool instant, bool horizontal, bool vertical)
    {
        var axes = new Vector2(horizontal ? 1 : 0, vertical ? 1 : 0);
        var back = Outside * axes;
        if (back.Length() <= 1) return false;
        if (instant || dragEffect != DragEffect.MomentumAndSpring)
        {
            MoveRelative(new(back, 0));
            mScroll = 0;
            return true;
        }
        var place = Node.LocalPosition;
        // What leads into the window already, as a page to its middle, goes on.
        var spring = Node.Get<PositionSpring>();
        if (spring != null && spring.Enabled && (OutsideAfter(spring.Target - place) * axes).Length() <= 1) return true;
        PositionSpring.Begin(Node, new(MathF.Round(place.X + back.X), MathF.Round(place.Y + back.Y), place.Z), SpringStrength);
        return true;
    }

    /// <summary>The same for content that has just changed.</summary>
    public bool RestrictWithinBounds(bool instant)
    {
        bounds = Measure();
        return RestrictWithinBounds(instant, true, true);
    }

    // How far the content must move to fill the window. One that is shorter keeps to the side that a reset shows.
    Vector2 Outside => OutsideAfter(default);

    Vector2 OutsideAfter(Vector3 way)
    {
        Vector2 moved = new(way.X, way.Y), min = new Vector2(bounds.Min.X, bounds.Min.Y) + moved, max = new Vector2(bounds.Max.X, bounds.Max.Y) + moved;
        var room = Vector2.Max(default, panel.ClipSize - panel.SoftEdge * 2 - (max - min)) * new Vector2(canMoveHorizontally ? 1 : 0, canMoveVertically ? 1 : 0);
        var share = new Vector2(relativePositionOnReset.X, 1 - relativePositionOnReset.Y);
        return panel.Constrain(min - room * share, max + room * (Vector2.One - share));
    }

    public virtual void MoveRelative(Vector3 relative)
    {
        Node.LocalPosition += relative;
        panel.ClipOffset -= new Vector2(relative.X, relative.Y);
        UpdateScrollbars(false);
    }

    /// <summary>Moves to where the window had this offset.</summary>
    public void MoveTo(Vector2 clipOffset) => MoveRelative(new(panel.ClipOffset - clipOffset, 0));

    /// <summary>Moves by a way through the scene.</summary>
    public void MoveAbsolute(Vector3 absolute) => MoveRelative(Node.ToLocal(absolute) - Node.ToLocal(default));

    /// <summary>
    /// Shows a share of the way: 0 is the left or upper end, 1 the other. Content that is shorter than the window stays where a reset
    /// shows it. To follow a bar, only the window is shifted.
    /// </summary>
    public virtual void SetDragAmount(float x, float y, bool updateScrollbars)
    {
        DisableSpring();
        (mMomentum, mScroll) = (default, 0);    // what was flung before must not carry it on from there
        bounds = Measure();
        if (bounds.Size.X == 0 || bounds.Size.Y == 0) return;
        if (!shouldMoveHorizontally) x = relativePositionOnReset.X;
        if (!shouldMoveVertically) y = relativePositionOnReset.Y;
        Vector2 half = panel.ClipSize / 2 - panel.SoftEdge, offset = panel.ClipOffset;
        if (canMoveHorizontally) offset.X = MathF.Round(float.Lerp(bounds.Min.X + half.X, bounds.Max.X - half.X, x) - panel.ClipCentre.X);
        if (canMoveVertically) offset.Y = MathF.Round(float.Lerp(bounds.Max.Y - half.Y, bounds.Min.Y + half.Y, y) - panel.ClipCentre.Y);
        if (!updateScrollbars) Node.LocalPosition += new Vector3(panel.ClipOffset - offset, 0);
        panel.ClipOffset = offset;
        if (updateScrollbars) UpdateScrollbars(false);
    }

    public void ResetPosition()
    {
        if (!Node.ActiveInTree) return;
        SetDragAmount(relativePositionOnReset.X, relativePositionOnReset.Y, false);
        SetDragAmount(relativePositionOnReset.X, relativePositionOnReset.Y, true);
    }
}
