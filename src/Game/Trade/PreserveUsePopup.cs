using Trades;

namespace Game;

/// <summary>Asks whether an item should keep the kind of one of the cards.</summary>
public sealed class PreserveUsePopup : UIPopup
{
    const int Few = 2, WidthForFew = 480;

    [Node] Node m_goNotUseItemSlot = null!, m_goUseItemSlot = null!, frame = null!;
    [Node] Label m_lbText = null!;
    Action<TRADE_PRESERVE_USETYPE>? callback;

    public static void create(List<PreserveUseItem> items, Action<TRADE_PRESERVE_USETYPE> callback) => Open<PreserveUsePopup>("PreserveUsePopup_useItem", false).SetInfo(items, callback);

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetList(data, "items", i => new PreserveUseItem((TRADE_PRESERVE_USETYPE)JsonUtils.GetInt(i, "use"), JsonUtils.GetInt(i, "count"))), _ => { });

    void SetInfo(List<PreserveUseItem> items, Action<TRADE_PRESERVE_USETYPE> callback)
    {
        this.callback = callback;
        if (items.Count(i => i.preserveItemType != TRADE_PRESERVE_USETYPE.NOT_USE) == 1) m_lbText.Id = "TradeKeep_UseText";
        m_lbText.Text += "\n" + HowStrong(items);
        if (items.Count <= Few && !items.Exists(i => i.preserveItemType == TRADE_PRESERVE_USETYPE.MONSTER_PRESERVE)) frame.SetSize(WidthForFew, frame.Height);
        foreach (var item in items)
        {
            var template = item.preserveItemType == TRADE_PRESERVE_USETYPE.NOT_USE ? m_goNotUseItemSlot : m_goUseItemSlot;
            Rows.Add<PreserveUsePopupSlot>(template).SetInfo(item);
        }
    }

    // The best cards may go for a weaker one here, too.
    static string HowStrong(List<PreserveUseItem> items)
    {
        if (items.Exists(i => i.preserveItemType is not (TRADE_PRESERVE_USETYPE.NOT_USE or TRADE_PRESERVE_USETYPE.MONSTER_PRESERVE))) return Texts.Of("TradeKeep_KindOnly");
        var monster = TradeForecast.OfKind((int)PlayerType.MONSTER).Rows[0];
        return Texts.Of("Trade_MonsterRange", monster.Least, monster.Most);
    }

    internal void OnClickUsePreserveItem(TRADE_PRESERVE_USETYPE use)
    {
        Hide();
        callback?.Invoke(use);
    }
}
