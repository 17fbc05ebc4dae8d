namespace Game;

/// <summary>The ways to pay an instructor: cash, a try, or a sure ticket.</summary>
public sealed class PlayerUpgradeConfirmUseItem : UIPopup
{
    [Node] KivButton _btnTryItem = null!, _btnSpecialItem = null!;
    [Node] Label m_lbCashNormal = null!, m_lbItemNormal = null!, _listLbTryItem = null!;
    [Node] TextureWidget _texTryItem = null!, m_texItem = null!;
    [Node] Node _goSaleUpgrade = null!;
    Action? cancel, useCash, odds;
    Action<UpgradeByInstructorPopup.IDX_INSTRUCT_ITEM>? useItem;

    public static void create(InstructorPrice price, Action onCancel, Action onUseCash, Action<UpgradeByInstructorPopup.IDX_INSTRUCT_ITEM> onUseItem, Action onOdds, bool isAccumulate)
    {
        var popup = Open<PlayerUpgradeConfirmUseItem>("playerUpgradeConfirmUseItem", isAccumulate);
        (popup.cancel, popup.useCash, popup.useItem, popup.odds) = (onCancel, onUseCash, onUseItem, onOdds);
        popup.SetInfo(price);
    }

    public void ShowSample(JsonNode data) => SetInfo(new InstructorPrice(data));

    void SetInfo(InstructorPrice price)
    {
        var sale = UpgradeByInstructorPopup.Sale;
        KivUtils.SetTexture(price.ticketImgPath, m_texItem);
        KivUtils.SetTexture(price.tryTicketImgPath, _texTryItem);
        (m_lbItemNormal.Text, _listLbTryItem.Text) = ($"{price.ticketCnt}", $"{price.tryTicketCnt}");
        _btnTryItem.SetEnable(price.tryTicketCnt > 0, "E_NOT_HAVE");
        _btnSpecialItem.SetEnable(price.ticketCnt > 0, "E_NOT_HAVE");
        m_lbCashNormal.Text = KivUtils.ConvertComma(KivUtils.CalcRatioApplied(price.cash, sale?.ratio ?? 0));
        _goSaleUpgrade.Active = sale is not null;
        if (sale is not null) CloseAtMidnight();
    }

    void OnClickCash() => Answer(useCash);
    void OnClickSpecialItem() => Answer(() => useItem?.Invoke(UpgradeByInstructorPopup.IDX_INSTRUCT_ITEM.SPC_UP_TICKET));
    void OnClickTryItem() => Answer(() => useItem?.Invoke(UpgradeByInstructorPopup.IDX_INSTRUCT_ITEM.TRY_UP_TICKET));
    void showSkillProbClick() => odds?.Invoke();

    public override void onCloseClick() => Answer(cancel);
    public override void onBackBtnClick() => onCloseClick();

    void Answer(Action? then)
    {
        Hide();
        then?.Invoke();
    }
}
