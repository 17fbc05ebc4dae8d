using Game;

namespace NEOKAZ;

/// <summary>What the server gave the club for something.</summary>
public sealed class Reward
{
    public string content = "";
    /// <summary>What it was for, where the popup's title doesn't say it.</summary>
    public string purpose = "";
    public int giftMsgId, ap, cash, clanPoint, clanActivityPoint;
    public List<PlayerGet> playerGets = [];
    public List<RewardItem> rewardItems = [];
    public List<GiftBox> giftBoxes = [];
    public List<string> badgeCodes = [];
    public List<TraitBox> traitBoxes = [];

    public Reward() { }

    public Reward(JsonNode? data)
    {
        content = JsonUtils.GetText(data, "content");
        (giftMsgId, ap, cash) = (JsonUtils.GetInt(data, "giftMsgId"), JsonUtils.GetInt(data, "ap"), JsonUtils.GetInt(data, "cash"));
        (clanPoint, clanActivityPoint) = (JsonUtils.GetInt(data, "clanPoint"), JsonUtils.GetInt(data, "clanActivityPoint"));
        playerGets = JsonUtils.GetList(data, "playerGets", p => new PlayerGet(p));
        rewardItems = JsonUtils.GetList(data, "rewardItems", i => new RewardItem(i));
        giftBoxes = JsonUtils.GetList(data, "giftBoxes", b => new GiftBox(b));
        badgeCodes = JsonUtils.GetList(data, "badgeCodes", code => $"{code}");
        traitBoxes = JsonUtils.GetList(data, "traitBoxes", b => new TraitBox(b));
    }

    public string GetRewardContent() => ap >= 1 ? KivUtils.Points(ap) : cash >= 1 ? KivUtils.Cash(cash) : content;

    public bool HasPacks => rewardItems.Exists(i => i.itemAttrCode.StartsWith("PACK_", StringComparison.Ordinal));

    /// <summary>How many players in it are delivered to the post box.</summary>
    public int PostBoxItems => rewardItems.Count(i => i.itemAttrCode.StartsWith("E_PLAYER_", StringComparison.Ordinal));
    public bool ExistPostBoxItem() => PostBoxItems > 0;

    public override string ToString() =>
        $"[Reward] : content : {content} / ap : {ap} / cash : {cash} / clanPoint : {clanPoint} / clanActivityPoint : {clanActivityPoint} / "
        + $"\n(playerGets)\n{string.Concat(playerGets)}\n(rewardItems)\n{string.Concat(rewardItems)}\n(giftBoxes)\n{string.Concat(giftBoxes)}"
        + $"\n(badgeCodes)\n{string.Concat(badgeCodes.Select(c => $"badgeCode : {c} , "))}\n(traitBoxes)\n{string.Concat(traitBoxes)}";
}
