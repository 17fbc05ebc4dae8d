using System.Globalization;

namespace Game;

/// <summary>What a rank earns.</summary>
public sealed class RewardInfoLadder(string rank, string reward)
{
    public readonly string rank = rank, reward = reward;

    /// <summary>"|" parts the lines.</summary>
    public bool IsDoubleLine() => reward.Contains('|');

    /// <summary>The goods with their amounts, as in "Points 9,000, Cash 18"; none if the reward says anything else.</summary>
    public List<KivRewardItemData> Goods()
    {
        var goods = new List<KivRewardItemData>();
        foreach (var part in reward.Split(", "))
        {
            int end = Math.Max(0, part.LastIndexOf(' '));
            var item = MetaInfoItem.Loaded?.dictItem.Values.FirstOrDefault(i => i.name == part[..end]);
            if (item is null || !int.TryParse(part[end..], NumberStyles.Integer | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out int amount)) return [];
            goods.Add(new(item.itemAttrCode, amount));
        }
        return goods;
    }
}
