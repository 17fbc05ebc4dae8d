namespace Game;

/// <summary>An item that was won in several games.</summary>
public sealed class AutoRewardItem(string itemCode, string imagePath) : RewardItem(itemCode, imagePath, MetaInfoItem.NameOf(itemCode))
{
    public int amount = 1;
}
