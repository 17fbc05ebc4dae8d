namespace Game;

/// <summary>What a tooltip tells of an item.</summary>
public sealed class TooltipData(string itemAttrCode, string title, string info, int amount)
{
    public string itemAttrCode = itemAttrCode, title = title, info = info;
    public int amount = amount;
}
