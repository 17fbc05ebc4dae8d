namespace Game;

/// <summary>Asks whether an item should keep the kind of one of the cards.</summary>
public sealed class PreserveUsePopup : UIPopup
{
    [Node] Node m_goNotUseItemSlot = null!, m_goUseItemSlot = null!;
    Action<TRADE_PRESERVE_USETYPE>? callback;

    public static void create(List<PreserveUseItem> items, Action<TRADE_PRESERVE_USETYPE> callback) => Open<PreserveUsePopup>("PreserveUsePopup_useItem", false).SetInfo(items, callback);

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetList(data, "items", i => new PreserveUseItem((TRADE_PRESERVE_USETYPE)JsonUtils.GetInt(i, "use"), JsonUtils.GetInt(i, "count"))), _ => { });

    void SetInfo(List<PreserveUseItem> items, Action<TRADE_PRESERVE_USETYPE> callback)
    {
        this.callback = callback;
        foreach (var item in items)
        {
            var template = item.preserveItemType == TRADE_PRESERVE_USETYPE.NOT_USE ? m_goNotUseItemSlot : m_goUseItemSlot;
            Rows.Add<PreserveUsePopupSlot>(template).SetInfo(item);
        }
    }

    internal void OnClickUsePreserveItem(TRADE_PRESERVE_USETYPE use)
    {
        Hide();
        callback?.Invoke(use);
    }
}
