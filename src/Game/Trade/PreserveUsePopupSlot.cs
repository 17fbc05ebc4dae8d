namespace Game;

/// <summary>An item that keeps a card's kind, or the choice to use none.</summary>
public sealed class PreserveUsePopupSlot : Component
{
    [Node(Optional = true)] KivLabelChangerParser? m_lbName;
    [Node(Optional = true)] Label? m_lbCount;
    [Node(Optional = true)] KivSpriteChanger? m_sprKind;
    PreserveUseItem itemInfo = null!;

    public void SetInfo(PreserveUseItem item)
    {
        itemInfo = item;
        if (m_lbName == null || m_lbCount == null || m_sprKind == null) return;
        var kind = item.preserveItemType switch
        {
            TRADE_PRESERVE_USETYPE.MONSTER_PRESERVE => PlayerType.MONSTER, TRADE_PRESERVE_USETYPE.FRANCHISE_PRESERVE => PlayerType.FRANCHISE,
            TRADE_PRESERVE_USETYPE.CLASSIC_PRESERVE => PlayerType.CLASSIC, _ => PlayerType.ULTIMATE,
        };
        m_lbName.SetLabel(item.preserveItemType - TRADE_PRESERVE_USETYPE.MONSTER_PRESERVE);
        m_lbCount.Fill(item.ItemCount);
        m_sprKind.SetSprite(kind.ToString().ToLowerInvariant());
    }

    void OnClick() => Node.GetAbove<PreserveUsePopup>()!.OnClickUsePreserveItem(itemInfo.preserveItemType);
}
