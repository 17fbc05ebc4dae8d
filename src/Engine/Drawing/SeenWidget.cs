using SkiaSharp;

namespace Engine;

/// <summary>A widget as the player sees it: how its own space lies on the stage, and the part of the stage where it isn't cut off.</summary>
public readonly record struct SeenWidget(Widget Widget, SKMatrix Matrix, SKRect Window, float Alpha)
{
    /// <summary>How large one of its units appears.</summary>
    public float Scale => Camera.ScaleOf(Matrix);

    /// <summary>Where the whole of it would be seen.</summary>
    public SKRect Box => Matrix.MapRect(Widget.Rect);
}
