namespace Game;

/// <summary>A pack on the shelf.</summary>
public sealed class ScoutCardPackSlot : Component
{
    [Node("packRoot")] PackPicture picture = null!;
    [Node] Label lbName = null!, lbCount = null!;
    [Node] KivSwitch switchPrice = null!, switchBottomState = null!;
    [Node] List<Label> lbPrice = [], lbOldPrice = [];
    [Node] List<Node> sale = [];
    [Node("labelChangerParserChanceType")] KivLabelChangerParser chance = null!;
    [Node] KivRemainTimer goRemainTimer = null!;
    [Node] Node notiObjSale = null!, notiObjNew = null!, notiObjHot = null!, notiObjMonster = null!;
    [Node] Label labelsSaleRatio = null!;
    [Node] ItemImageWithCount paymentItem = null!;
    string code = "";

    /// <summary>When the free pack is back, all of the shelf is shown anew.</summary>
    public void SetInfo(ScoutCardPackInfoPack pack, ScoutCardPackInfo offer, Action onFree)
    {
        code = pack.itemAttrCode;
        picture.Code = ScoutCardPackUtils.GetCardPackCode(code);
        (lbName.Text, lbCount.Text) = (offer.itemAttrName, $"{offer.cnt}");
        switchPrice.SetCase(ScoutCardPackUtils.ComputePaymentTypeCaseString(offer.paymentType));
        foreach (var label in lbPrice) label.Text = offer.Priced(offer.getPrice());
        foreach (var label in lbOldPrice) label.Text = KivUtils.ConvertComma(offer.getPrice());
        foreach (var old in sale) old.Active = offer.HasSalePrice;
        if (TutorialManager.IsRunning) pack = new(code);                // nothing that the coach doesn't speak of
        (notiObjNew.Active, notiObjHot.Active, notiObjMonster.Active) = (pack.HasNewPack(), pack.HasHitPack(), pack.GetMonsterEvent() is not null);
        notiObjSale.Active = pack.GetSalePack() is not null;
        if (pack.GetSalePack() is { } cheaper) labelsSaleRatio.Fill(cheaper.saleRatio);
        long free = ScoutCardPackUtils.GetFreeCardPackEndDate(pack);
        if (pack.GetRemainChancePack() is { } limited)
        {
            switchBottomState.SetCase("remainChance");
            chance.SetLabel(limited.limitCntType switch { Item.LimitCntType.MONTHLY => 0, Item.LimitCntType.WEEKLY => 1, _ => 2 }, $"{limited.buyCnt}", $"{limited.limitCnt}");
        }
        else switchBottomState.SetCase(free > 0 ? "remainTime" : null);
        if (free > 0) goRemainTimer.SetInfo((ulong)free + 1, onFree);
        if (offer.paymentItem is { } payment) paymentItem.SetInfo(MetaInfoItem.PictureOf(payment.itemAttrCode), "× {0}", $"{payment.cnt}");
    }

    void OnClickPackSlot() => Node.GetAbove<ScoutCardPackMainLayer>()!.OnClickCardPack(code);
}
