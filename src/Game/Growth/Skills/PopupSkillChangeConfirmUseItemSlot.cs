namespace Game;

/// <summary>One way to pay for a new skill.</summary>
public sealed class PopupSkillChangeConfirmUseItemSlot : Component
{
    [Node] KivSwitch slotTypeSwitch = null!;
    [Node] TextureWidget cash_slotImage = null!, ap_slotImage = null!, skill_slotImage = null!, wish_slotImage = null!;
    [Node] Label cash_normal_label = null!, ap_normal_label = null!, skill_normal_label = null!;
    [Node] Node cash_sale_mark = null!, ap_sale_mark = null!;
    [Node] KivButton skill_buton = null!;
    internal PopupSkillChangeConfirmUseItem parentPopup = null!;
    SkillPriceItem? itemData;

    internal void ShowPrice(SkillPrice price, SaleEvent? sale)
    {
        // Ordinary kinds pay in points.
        if (price.cash == 0) Show("ap", ap_slotImage, "itemAttr/EVT_AP_N.png");
        else Show("cash", cash_slotImage, "itemAttr/EVT_CASH_N.png");
        ap_normal_label.Text = KivUtils.ConvertComma(KivUtils.CalcRatioApplied(price.ap, sale?.ratio ?? 0));
        cash_normal_label.Text = KivUtils.ConvertComma(KivUtils.CalcRatioApplied(price.cash, sale?.ratio ?? 0));
        cash_sale_mark.Active = ap_sale_mark.Active = sale is not null;
    }

    internal void ShowTicket(SkillPriceItem item)
    {
        itemData = item;
        Show("ticket", skill_slotImage, item.imgPath);
        skill_normal_label.Text = $"{item.count}";
        skill_buton.SetEnable(item.count > 0, "E_NOT_HAVE");
    }

    internal void ShowWish() => Show("wish", wish_slotImage, "itemAttr/SELECT_SKILL_LV3_ALL.png");

    void Show(string type, TextureWidget picture, string imgPath)
    {
        Node.Active = true;
        slotTypeSwitch.SetCase(type);
        KivUtils.SetTexture(imgPath, picture);
    }

    void OnClickCash() => parentPopup.OnPay();
    void OnClickTicket() => parentPopup.OnTicket(itemData!);
    void OnClickWish() => parentPopup.OnWish();
}
