namespace Game;

/// <summary>A choice before a trade: an item, with how many the club has, or none.</summary>
public sealed record PreserveUseItem(TRADE_PRESERVE_USETYPE preserveItemType, int ItemCount);
