namespace Game;

/// <summary>The shop's page for the mileage that comes with purchases.</summary>
public sealed class ShopMileageLayer : CommonLayer
{
    [Node] Label m_lbNumMileage = null!;
    [Node] Node m_goSlot = null!;
    readonly List<ShopMileageSlot> m_listShopMileageSlot = [];

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data!);
        if (data is JsonObject) UILobby.KeepShop(data);
        if (GameData.Instance.CurrentShopData is { } shop) Show(shop); else RefrashMyMileage();
        KeepPlace(m_goSlot.GetAbove<ScrollView>()!);
    }

    void Show(JsonNode data)
    {
        ShowMileage(data);
        AskAfter(KivUtils.Tomorrow, RefrashMyMileage);          // a new month sells everything again
        Rows.Fill(m_listShopMileageSlot, m_goSlot, MileageItem.getList(JsonUtils.GetNode(data, "mileageItems")), (slot, item) => slot.SetInfo(item, this));
    }

    void ShowMileage(JsonNode data) => m_lbNumMileage.Text = KivUtils.ConvertComma(JsonUtils.GetInt(data, "mileage"));

    internal override void OnRefused() => WhenFree(RefrashMyMileage);

    void RefrashMyMileage() => KivNetAPI.Repeat(this, () => KivNetAPI.GetShop(this, data =>
    {
        UILobby.KeepShop(data);
        Show(data);
    }));

    public void onConfirmBuyClick(int mileageItemId) => KivNetAPI.BuyMileageItem(this, mileageItemId, processBuyMileage, processBuyMileageError);

    void processBuyMileage(JsonNode data)
    {
        GameContext.Instance._bCallShopMainApi = true;
        ShowMileage(data);
        CommonRecvRewardPopup.create("MILEAGE", data, RefrashMyMileage);
    }

    bool processBuyMileageError(string errorCode, JsonNode? errorParams)
    {
        switch (errorCode)
        {
            case "NOT_ENOUGH_MILEAGE": UIAlertPopup.create("notEnoughMileagePopup", RefrashMyMileage, false); return true;
            case "EXCEED_MAX_TEAM_ITEM_CNT": return ShopCommonLayer.Tell("exceedMaxTeamItemPopup", errorParams);
            case "EXCEED_SHOP_ITEM_LIMIT": KivUtils.CreateDefaultErrorCommonOkPopup(errorCode, RefrashMyMileage); return true;
            default: return false;
        }
    }
}
