namespace Game;

/// <summary>Draws the picture of its node with factors that the template chooses.</summary>
public sealed class KivBlendingSprite : Component
{
    public BlendFactor SrcMode, DstMode;

    protected override void OnCreate()
    {
        if (Node.Get<Sprite>() is var sprite && sprite != null) sprite.Blend = new(SrcMode, DstMode);
    }
}
