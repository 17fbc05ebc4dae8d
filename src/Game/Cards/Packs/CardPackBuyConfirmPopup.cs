namespace Game;

/// <summary>Asks before a card pack is bought.</summary>
public sealed class CardPackBuyConfirmPopup : UIConfirmPopup
{
    [Node] UIDataDictionary popupDataDictionary = null!;
    [Node] PackPicture packPicture = null!;
    [Node] Label mainDescText = null!, labelItemCount = null!, lbOwned = null!, popupTitle = null!;
    [Node] Node btnYes = null!;
    [Node] TextureWidget textureItem = null!;
    [Node("mainDescText")] KivLabelParser mainDescParser = null!;

    public static void create(string popupName, ScoutCardPackInfo scoutCardPackInfo, Callback? yesCallback, Callback? noCallback, bool isAutoClose, bool isAccumulate)
    {
        var popup = Open<CardPackBuyConfirmPopup>(popupName, isAccumulate);
        popup.SetInfo(yesCallback, noCallback, isAutoClose);
        popup.SetInfo(scoutCardPackInfo);
        if (scoutCardPackInfo.paymentItem is { } item) KivNetAPI.GetItemCount(popup, data => popup.ShowOwned(new TeamInventory(data["inventory"]).Count(item.itemAttrCode)));
    }

    void ShowOwned(int count)
    {
        lbOwned.Node.Active = true;
        lbOwned.Fill(count);
    }

    /// <summary>The same question for a pack that is sold elsewhere than in the shop.</summary>
    public static void create(string code, string name, int cards, bool isFree, bool isCash, int price, int toPay, Callback yesCallback)
    {
        var payment = isFree ? PaymentType.PAYMENT_TYPE_FREE : isCash ? PaymentType.PAYMENT_TYPE_CASH : PaymentType.PAYMENT_TYPE_AP;
        var popup = Open<CardPackBuyConfirmPopup>("cardpackbuyconfirmpopup", true);
        popup.SetInfo(yesCallback, null, true);
        popup.SetInfo(code, name, cards, payment, price, toPay, toPay < price);
    }

    public void SetInfo(ScoutCardPackInfo pack)
    {
        SetInfo(pack.itemAttrCode, pack.itemAttrName, pack.cnt, pack.paymentType, pack.getPrice(), KivUtils.CalcRatioApplied(pack.getPrice(), pack.saleRatio), pack.HasSalePrice);
        if (pack is not { paymentType: PaymentType.PAYMENT_TYPE_ITEM, paymentItem: { itemAttrCode: not ("" or "null") } item }) return;
        labelItemCount.Fill(item.cnt);
        KivUtils.SetTexture(MetaInfoItem.PictureOf(item.itemAttrCode), textureItem);
    }

    void SetInfo(string code, string name, int cards, PaymentType payment, int price, int salePrice, bool isSale)
    {
        if (payment == PaymentType.PAYMENT_TYPE_FREE) (popupTitle.Id, btnYes.GetBelow<Label>()!.Id) = ("Pack_OpenFree", "Pack_Open");
        if (isSale) CloseAtMidnight();
        packPicture.Code = ScoutCardPackUtils.GetCardPackCode(code);
        var data = popupDataDictionary;
        data[CardPackBuyConfirmPopupKeys.Ap] = data[CardPackBuyConfirmPopupKeys.Cash] = KivUtils.ConvertComma(price);
        data[CardPackBuyConfirmPopupKeys.SaleAp] = data[CardPackBuyConfirmPopupKeys.SaleCash] = KivUtils.ConvertComma(salePrice);
        data[CardPackBuyConfirmPopupKeys.IsSale] = isSale;
        data[CardPackBuyConfirmPopupKeys.PaymentType] = ScoutCardPackUtils.ComputePaymentTypeCaseString(payment);
        mainDescText.Text = TextFormat.Fill(mainDescParser.GetLabelFormat(), name, $"{cards}");
    }

    public void ShowSample(JsonNode data) => SetInfo(new ScoutCardPackInfo(data));

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Stage.Current.Keyboard.WentUp(Key.Backspace)) onOkClick();
    }
}
