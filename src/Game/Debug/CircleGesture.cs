namespace Game;

/// <summary>Knows when a pointer has drawn a large circle and never turned back.</summary>
sealed class CircleGesture
{
    const int FewestPoints = 10;
    const float Step = 10;                      // between two points
    readonly List<Vector2> points = [];

    /// <summary>To be asked in each frame; true once for each circle.</summary>
    public bool IsDone()
    {
        if (Stage.Current.Touch.Fingers is not [{ IsDown: true } finger])
        {
            points.Clear();
            return false;
        }
        if (points.Count == 0 || Vector2.Distance(points[^1], finger.Position) > Step) points.Add(finger.Position);
        if (points.Count < FewestPoints) return false;

        var (way, length, before) = (Vector2.Zero, 0f, Vector2.Zero);
        for (int i = 0; i < points.Count - 2; i++)
        {
            var piece = points[i + 1] - points[i];
            if (Vector2.Dot(piece, before) < 0)
            {
                points.Clear();
                return false;
            }
            (way, length, before) = (way + piece, length + piece.Length(), piece);
        }
        float size = Stage.Current.Width + Stage.Height;
        if (length <= size || way.Length() >= size / 2) return false;
        points.Clear();
        return true;
    }
}
