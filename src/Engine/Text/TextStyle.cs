namespace Engine;

/// <summary>Everything a style says about a text.</summary>
public sealed record TextStyle
{
    public string Font = "text600";
    public float Size = 14;
    public float Spacing, LineSpacing;          // more room after each character and between lines
    public Fill? Fill;
    public Stroke Shadow, Outline;
    public bool Capitals;
    public bool InDefaultFont;                  // with the same faces in every language

    /// <summary>From one line to the next.</summary>
    public float Pitch => Size * 1.25f + LineSpacing;
}
