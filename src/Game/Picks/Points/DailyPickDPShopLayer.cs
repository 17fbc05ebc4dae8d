namespace Game;

/// <summary>What the points of the daily pick buy.</summary>
public sealed class DailyPickDPShopLayer : CommonLayer
{
    [Node] Label lbDPValue = null!;
    [Node] KivRemainTimer remainTimerReset = null!;
    [Node] ScrollView scrollViewItem = null!;
    [Node] DailyPickShopItem goItem = null!;
    readonly List<DailyPickShopItem> items = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        int points = JsonUtils.GetInt(data, "lp");
        lbDPValue.Text = KivUtils.ConvertComma(points);
        remainTimerReset.SetInfo(KivUtils.TimeToAsk(JsonUtils.GetULong(data, "shopResetDate")), true, () => WhenFree(Refresh));
        bool isFirst = items.Count == 0;
        Rows.Fill(items, goItem, JsonUtils.GetList(data, "items", i => new DailyPickShopItemInfo(i)), (slot, item) => slot.SetInfo(item));
        if (!isFirst) return;                                   // after a purchase the list stays where it is
        scrollViewItem.ResetPosition();
        KeepPlace(scrollViewItem);
    }

    void OnClickItem(Node button)
    {
        var item = button.GetAbove<DailyPickShopItem>()!.Item;
        DpShopProductBuyConfirmPopup.create(item, () => Buy(item), scrollViewItem.ResetPosition, false);
    }

    // The answer counts also when the player has gone on. The reward takes the question's place; without one it closes.
    void Buy(DailyPickShopItemInfo item) => KivNetAPI.Watch(() => Popup.Instance.HideSelect(nameof(DpShopProductBuyConfirmPopup)),
        () => KivNetAPI.BuyDPItem(null, item.liveShopItemId, data => CommonRecvRewardPopup.create("MILEAGE", data, Refresh), OnRefused));

    internal override void OnRefused() => WhenFree(Refresh);

    void Refresh()
    {
        if (this != null) KivNetAPI.Repeat(this, () => KivNetAPI.GetDailyPickDPShop(this, SetInfo));
    }

    static bool OnRefused(string code, JsonNode? values)
    {
        if (code is not ("NOT_EXIST_LIVE_SHOP_ITEM" or "CANNOT_BUY_LIVE_SHOP_ITEM")) return false;
        KivUtils.CreateDefaultErrorPopup(code);
        return true;
    }
}

public sealed class DailyPickShopItemInfo(JsonNode? data)
{
    public readonly string name = JsonUtils.GetString(data, "name"), imgPath = JsonUtils.GetString(data, "imgPath"), descr = JsonUtils.GetString(data, "descr");
    public readonly int liveShopItemId = JsonUtils.GetInt(data, "liveShopItemId"), lp = JsonUtils.GetInt(data, "lp"), buyCnt = JsonUtils.GetInt(data, "buyCnt");
    /// <summary>0 is no limit.</summary>
    public readonly int seasonLimit = JsonUtils.GetInt(data, "seasonLimit");

    public bool IsSoldOut => seasonLimit > 0 && buyCnt >= seasonLimit;
}

public sealed class DailyPickShopItem : Component
{
    [Node] TextureWidget texItem = null!;
    [Node] Label lbItemName = null!, lbItemDescr = null!, lbDP = null!, lbPurchasedCnt = null!;
    [Node] KivSwitch switchLimit = null!;
    [Node] KivButton btnItem = null!;

    public DailyPickShopItemInfo Item { get; private set; } = null!;

    public void SetInfo(DailyPickShopItemInfo item)
    {
        Item = item;
        KivUtils.SetTexture(item.imgPath, texItem);
        (lbItemName.Text, lbItemDescr.Text, lbDP.Text) = (item.name, item.descr, KivUtils.ConvertComma(item.lp));
        switchLimit.SetCase(item.seasonLimit > 0 ? "True" : null);
        lbPurchasedCnt.Fill(item.buyCnt, item.seasonLimit);
        btnItem.SetEnable(!item.IsSoldOut, "E_EXCEED_SHOP_ITEM_LIMIT");
    }
}

/// <summary>Asks before points are spent.</summary>
public sealed class DpShopProductBuyConfirmPopup : UIConfirmPopup
{
    [Node] Label lbText = null!, lbDP = null!, lbLimit = null!;
    [Node] TextureWidget texItem = null!;

    public static void create(DailyPickShopItemInfo item, Callback yes, Callback no, bool isAccumulate)
    {
        var popup = Open<DpShopProductBuyConfirmPopup>(nameof(DpShopProductBuyConfirmPopup), isAccumulate);
        popup.Show(item);
        popup.SetInfo(yes, no, bAutoClose: false);
    }

    void Show(DailyPickShopItemInfo item)
    {
        lbText.Fill(item.name);
        lbLimit.Node.Active = item.seasonLimit > 0;
        lbLimit.Fill(item.buyCnt, item.seasonLimit);
        lbDP.Text = KivUtils.ConvertComma(item.lp);
        KivUtils.SetTexture(item.imgPath, texItem);
    }

    /// <summary>For previews: the shop.</summary>
    public void ShowSample(JsonNode data) => Show(new(JsonUtils.GetList(data, "items", i => i).FirstOrDefault()));
}
