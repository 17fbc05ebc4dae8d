namespace Game;

/// <summary>What a reward cell shows.</summary>
public sealed class KivRewardItemData(string itemAttrCode, int amount)
{
    public readonly string itemAttrCode = itemAttrCode;
    public readonly int amount = amount;
}
