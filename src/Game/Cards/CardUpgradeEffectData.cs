namespace Game;

/// <summary>The clip that greets a card of so many upgrades.</summary>
[Authored]
public sealed class CardUpgradeEffectData
{
    public int grade;
    public ClipPlayer? animation;
}
