namespace Game;

/// <summary>All offers of one pack: the free one first, then by the number of cards.</summary>
public sealed class ScoutCardPackInfoPack(string itemAttrCode)
{
    List<ScoutCardPackInfo> offers = [];

    public readonly string itemAttrCode = itemAttrCode;
    public IReadOnlyList<ScoutCardPackInfo> GetItems() => offers;

    public void AddScoutCardPackInfo(ScoutCardPackInfo offer) => offers = [.. offers.Append(offer).OrderBy(o => !o.IsFree).ThenBy(o => o.cnt)];

    /// <summary>After a purchase: takes what the server now says of the offer; what it says of monsters is for the whole list only.</summary>
    public void Renew(ScoutCardPackInfo bought, ScoutCardPackInfo offer)
    {
        int count = bought.buyCnt + 1;
        if (offer.itemId != bought.itemId) offer = bought;
        (offer.monsterProbEvent, offer.monsterProbRatio, offer.buyCnt) = (bought.monsterProbEvent, bought.monsterProbRatio, Math.Max(count, offer.buyCnt));
        offers = [.. offers.Select(o => o.itemId == bought.itemId ? offer : o)];
    }

    public ScoutCardPackInfo? FindScoutCardPackInfo(int itemId) => offers.Find(o => o.itemId == itemId);
    public ScoutCardPackInfo? GetFreePack() => offers.Find(o => o.IsFree);
    public ScoutCardPackInfo? GetSalePack() => offers.Find(o => o.isSale);
    public ScoutCardPackInfo? GetRemainChancePack() => offers.Find(o => o.limitCntType != Item.LimitCntType.UNLIMIT);
    public ScoutCardPackInfo? GetMonsterEvent() => offers.Find(o => o.monsterProbEvent);
    public bool HasNewPack() => offers.Exists(o => o.isNew);
    public bool HasHitPack() => offers.Exists(o => o.isHit);

    public override string ToString() => $"[ScoutCardPackInfoPack] :  / itemAttrCode : [{itemAttrCode}] / offers : [{string.Join(", ", offers)}]";
}
