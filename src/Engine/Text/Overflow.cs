namespace Engine;

/// <summary>What happens when a text is larger than its label.</summary>
public enum Overflow
{
    /// <summary>The text becomes smaller, down to 80%, then ends with "…".</summary>
    Shrink,
    /// <summary>What has no room is left out.</summary>
    Clamp,
    /// <summary>The label is as large as its text, up to its OverflowWidth, where lines break.</summary>
    ResizeFreely,
    /// <summary>Lines break at the label's width, and it is as high as they need.</summary>
    ResizeHeight,
}
