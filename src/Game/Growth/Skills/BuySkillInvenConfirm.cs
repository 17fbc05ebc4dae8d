namespace Game;

/// <summary>Sells one more place on a player's bench, for money or for an item.</summary>
public sealed class BuySkillInvenConfirm : UIPopup
{
    [Node] KivSwitch _switchType = null!, _switchNormalPriceType = null!;
    [Node] Label _lbNormalAP = null!, _lbNormalCASH = null!, _lbsItemITEM = null!;
    [Node] TextureWidget _texturItem = null!;
    [Node] Node goItem = null!;
    PlayerSkillController? _target;

    public static void create(SkillPrice price, PlayerSkillController target, bool isAccumulate)
    {
        var popup = Open<BuySkillInvenConfirm>("buySkillInvenConfirm", isAccumulate);
        popup._target = target;
        popup.SetInfo(price.slotPrice ?? new(null));
    }

    public void ShowSample(JsonNode data) => SetInfo(new ItemSlotPrice(data));

    void SetInfo(ItemSlotPrice price)
    {
        _switchNormalPriceType.SetCase(price.cash >= 1 ? "CASH" : "AP");
        (_lbNormalCASH.Text, _lbNormalAP.Text) = (KivUtils.ConvertComma(price.cash), KivUtils.ConvertComma(price.ap));
        _switchType.SetCase(price.ticketCnt >= 1 ? "useitem" : "normal");
        goItem.Active = price.ticketCnt >= 1;
        if (price.ticketCnt < 1) return;
        KivUtils.SetTexture(price.ticketImgPath, _texturItem);
        _lbsItemITEM.Fill(price.ticketCnt);
    }

    void OnClickNoramlBuy() => Buy(false);
    void OnClickItemBuy() => Buy(true);

    void Buy(bool useTicket) => _target!.OnBuySkillSlotConfirm(useTicket);

    public override void onCloseClick()
    {
        if (_target != null) _target.checkSelectSkillItem(); else Hide();
    }

    public override void onBackBtnClick() => onCloseClick();
}
