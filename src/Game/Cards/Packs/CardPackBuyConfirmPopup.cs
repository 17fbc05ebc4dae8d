namespace Game;

/// <summary>Asks before a card pack is bought.</summary>
public sealed class CardPackBuyConfirmPopup : UIConfirmPopup
{
    [Node] UIDataDictionary popupDataDictionary = null!;
    [Node] PackPicture packPicture = null!;
    [Node] Label mainDescText = null!, labelItemCount = null!, popupTitle = null!;
    [Node] Node btnYes = null!;
    [Node] TextureWidget textureItem = null!;
    [Node("mainDescText")] KivLabelParser mainDescParser = null!;

    public static void create(string popupName, ScoutCardPackInfo scoutCardPackInfo, Callback? yesCallback, Callback? noCallback, bool isAutoClose, bool isAccumulate)
    {
        var popup = Open<CardPackBuyConfirmPopup>(popupName, isAccumulate);
        popup.SetInfo(yesCallback, noCallback, isAutoClose);
        popup.SetInfo(scoutCardPackInfo);
    }

    public void SetInfo(ScoutCardPackInfo pack)
    {
        if (pack.IsFree) (popupTitle.Id, btnYes.GetBelow<Label>()!.Id) = ("Pack_OpenFree", "Pack_Open");
        packPicture.Code = ScoutCardPackUtils.GetCardPackCode(pack.itemAttrCode);
        var data = popupDataDictionary;
        (data[CardPackBuyConfirmPopupKeys.Ap], data[CardPackBuyConfirmPopupKeys.Cash]) = (KivUtils.ConvertComma(pack.ap), KivUtils.ConvertComma(pack.cash));
        data[CardPackBuyConfirmPopupKeys.SaleAp] = KivUtils.ConvertComma(KivUtils.CalcRatioApplied(pack.ap, pack.saleRatio));
        data[CardPackBuyConfirmPopupKeys.SaleCash] = KivUtils.ConvertComma(KivUtils.CalcRatioApplied(pack.cash, pack.saleRatio));
        data[CardPackBuyConfirmPopupKeys.IsSale] = pack.HasSalePrice;
        data[CardPackBuyConfirmPopupKeys.PaymentType] = ScoutCardPackUtils.ComputePaymentTypeCaseString(pack.paymentType);
        if (pack is { paymentType: PaymentType.PAYMENT_TYPE_ITEM, paymentItem: { itemAttrCode: not ("" or "null") } item })
        {
            labelItemCount.Fill(item.cnt);
            KivUtils.SetTexture(MetaInfoItem.PictureOf(item.itemAttrCode), textureItem);
        }
        mainDescText.Text = TextFormat.Fill(mainDescParser.GetLabelFormat(), pack.itemAttrName, $"{pack.cnt}");
    }

    public void ShowSample(JsonNode data) => SetInfo(new ScoutCardPackInfo(data));

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Stage.Current.Keyboard.WentUp(Key.Backspace)) onOkClick();
    }
}
