namespace Game;

/// <summary>An item in a reward.</summary>
public class RewardItem
{
    public string itemAttrCode = "", imgPath = "", itemName = "";

    public RewardItem() { }

    public RewardItem(string itemCode, string imagePath, string name) => (itemAttrCode, imgPath, itemName) = (itemCode, imagePath, name);

    public RewardItem(JsonNode? data) => (itemAttrCode, imgPath) = (JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetString(data, "imgPath"));

    /// <summary>The amount for money of the reward, else the item's name.</summary>
    public string GetName(NEOKAZ.Reward? reward)
    {
        if (reward is { cash: > 0 } && KivUtils.IsCashItemAttrCode(itemAttrCode)) return KivUtils.Cash(reward.cash);
        if (reward is { ap: > 0 } && KivUtils.IsApItemAttrCode(itemAttrCode)) return KivUtils.Points(reward.ap);
        if (reward is { clanPoint: > 0 } && itemAttrCode == "CP") return KivUtils.ClanPoints(reward.clanPoint);
        if (PrimitiveUtils.IsNullOrEmpty(itemName)) itemName = MetaInfoItem.NameOf(itemAttrCode);
        return itemName;
    }

    public override string ToString() => $"[RewardItem] :  / itemAttrCode : [{itemAttrCode}] / imgPath : [{imgPath}] / itemName : [{itemName}]";
}
