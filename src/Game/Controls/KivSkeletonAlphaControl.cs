namespace Game;

/// <summary>Tints an animated figure with a colour that others animate.</summary>
public sealed class KivSkeletonAlphaControl : Component
{
    Widget? skeletonAnimation;
    public Colour color = new(1, 1, 1);

    protected override void OnCreate() => skeletonAnimation = Node.Get<Widget>();
    protected override void OnEnable() => color = new(1, 1, 1);

    protected override void OnUpdate()
    {
        if (skeletonAnimation != null) skeletonAnimation.Colour = color;
    }
}
