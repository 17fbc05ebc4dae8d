namespace Engine;

/// <summary>The nine points of a rectangle, row by row.</summary>
public enum Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public static class PivotExtensions
{
    /// <summary>The point as a share of width and height, from the top left.</summary>
    public static Vector2 Share(this Pivot pivot) => new((int)pivot % 3 / 2f, (int)pivot / 3 / 2f);
}
