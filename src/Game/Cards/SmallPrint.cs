namespace Game;

/// <summary>Text on a card that stays large enough to read where the card is small, or is left out there.</summary>
public sealed class SmallPrint : Component
{
    const float Least = 10, Smallest = .4f;     // in units of the stage; a card's scale

    float size;
    /// <summary>Cards in a smaller scale do without it.</summary>
    public float DropsBelow;

    protected override void OnAuthor() => size = Node.Get<Label>() is var label && label != null ? label.Size : 0;

    /// <summary>For the scale in which the card is shown.</summary>
    public void Fit(float scale)
    {
        if (DropsBelow > 0) Node.Active = scale >= DropsBelow;
        if (size > 0) Node.Get<Label>()!.Size = Math.Max(size, Least / Math.Max(scale, Smallest));
    }
}
