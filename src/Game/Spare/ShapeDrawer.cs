/*
 * Computes the points of an ellipse and gives them to a LineRenderer on the same node. After
 * DrawShape has drawn once, OnUpdate compares the public shape fields with a stored copy and
 * redraws when they differ, or when the followed node has moved. Colours and widths go straight to
 * the line and need no new points.
 */
namespace Game;

/// <summary>The outline of a circle or ellipse around a point, which may follow a node.</summary>
public sealed class ShapeDrawer : Component
{
    public int segments = 60;
    public float horizRadius = 10, vertRadius = 10, offset = 1;
    public Axis axis = Axis.Z;
    public Vector3 TargetPos;
    public float startWidth = 10, endWidth = 10;
    public Colour startColor = new(1, 0, 0), endColor = new(1, .92f, .016f);
    public Node? FollowTargetTransform;
    LineRenderer? line;
    bool checkValuesChanged;
    (int, float, float, float, Axis) previous;

    (int, float, float, float, Axis) Values => (segments, horizRadius, vertRadius, offset, axis);

    protected override void OnStart() => LineInit();

    protected override void OnEnable() => Show(true);
    protected override void OnDisable() => Show(false);

    void Show(bool isShown)
    {
        if (line != null) line.Enabled = isShown;
    }

    public void LineInit()
    {
        line = Node.GetOrAdd<LineRenderer>();
        SetWidth(startWidth, endWidth);
        SetColors(startColor, endColor);
    }

    public void SetColors(Colour startCol, Colour endCol)
    {
        (startColor, endColor) = (startCol, endCol);
        // Without a line the fields above keep the colours until LineInit applies them.
        if (line != null) (line.StartColour, line.EndColour) = (startCol, endCol);
    }

    public void SetWidth(float startWidth, float endWidth)
    {
        (this.startWidth, this.endWidth) = (startWidth, endWidth);
        if (line != null) (line.StartWidth, line.EndWidth) = (startWidth, endWidth);
    }

    /// <summary>The first call before its start only prepares it.</summary>
    public void DrawShape(Vector3 targetPos, int segmentCount, float horizonSize, float verticalSize, Axis axis, Node? followTarget)
    {
        if (line == null)
        {
            LineInit();
            return;
        }
        (TargetPos, segments, horizRadius, vertRadius, this.axis, FollowTargetTransform) = (targetPos, segmentCount, horizonSize, verticalSize, axis, followTarget);
        // Taken now, so the next update does not draw the same shape again.
        UpdateValuesChanged();
        CreatePoints();
        checkValuesChanged = true;
    }

    protected override void OnUpdate()
    {
        if (checkValuesChanged && previous != Values)
        {
            CreatePoints();
            UpdateValuesChanged();
        }
        if (FollowTargetTransform == null || FollowTargetTransform.Position == TargetPos) return;
        // Kept for the comparison above, so a node at rest causes no redraw.
        TargetPos = FollowTargetTransform.Position;
        CreatePoints();
    }

    public void UpdateValuesChanged() => previous = Values;

    /// <summary>Closed: the last point is the first.</summary>
    public void CreatePoints()
    {
        if (line == null) return;
        var points = new Vector2[segments + 1];
        for (int i = 0; i <= segments; i++)
        {
            // Expects at least one segment. With 60, each step is 6 degrees: i = 0 gives sin 0 and
            // cos 1, i = 15 gives sin 1 and cos 0.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / segments);
            float s = sin * horizRadius, c = cos * vertRadius;
            // Z gives the full outline; the other two show it edge-on, as a level line at height
            // offset for Y and an upright one at offset otherwise.
            points[i] = new Vector2(TargetPos.X, TargetPos.Y) + axis switch { Axis.Z => new(s, c), Axis.Y => new(c, offset), _ => new Vector2(offset, c) };
        }
        line.Points = points;
    }
}
