namespace Game;

// What can be done with an opened pack: close it, or buy another one.
public sealed partial class CardPackGetPopup
{
    const string ConfirmButton = "confirmButton";

    [Node] Node buttonGameObject = null!;
    [Node] KivButton buttonRepurchase = null!;
    [Node] List<KivSwitch> switchesPurchaseType = [];
    [Node] List<Label> labelsAP = [], labelCash = [];
    [Node] List<ItemImageWithCount> paymentItems = [];
    ScoutCardPackInfo? lastCardPackInfo;
    ScoutCardPackPlayerListLayer? playerListLayer;

    public void UISettings()
    {
        buttonRepurchase.Node.Active = lastCardPackInfo is { paymentType: not PaymentType.PAYMENT_TYPE_FREE };
        if (lastCardPackInfo is not { } pack) return;
        OfferToday().Forget(this);
        buttonRepurchase.SetEnable(!pack.IsSoldOut, ScoutCardPackUtils.SoldOut);
        foreach (var price in switchesPurchaseType) price.SetCase(ScoutCardPackUtils.ComputePaymentTypeCaseString(pack.paymentType));
        if (pack.paymentType == PaymentType.PAYMENT_TYPE_AP) foreach (var label in labelsAP) label.Text = pack.Priced(pack.ap);
        if (pack.paymentType == PaymentType.PAYMENT_TYPE_CASH) foreach (var label in labelCash) label.Text = pack.Priced(pack.cash);
        if (pack is not { paymentType: PaymentType.PAYMENT_TYPE_ITEM, paymentItem: { } payment }) return;
        foreach (var item in paymentItems) item.SetInfo(MetaInfoItem.PictureOf(payment.itemAttrCode), "× {0}", $"{payment.cnt}");
    }

    // Tomorrow prices and rations are others, which the page below then shows.
    async Task OfferToday()
    {
        ulong end = KivUtils.Tomorrow;
        await Until(() => KivUtils.IsEndRemainTime(end));
        buttonRepurchase.Node.Active = false;
    }

    // The coach speaks beside the newcomer's first cards, which stay until he goes on.
    [FromClip] public void OnAnimationFinished_ConfirmButton()
    {
        if (!TutorialManager.IsRunning) return;
        buttonGameObject.Active = false;
        TutorialManager.Instance.SetTutorialPopup("TutorialPopup010_scoutreportnormal", GoOnLearning, false, false, null, true, 0, 0);
    }

    void GoOnLearning()
    {
        Hide();
        TutorialManager.Instance.OnTutorial010Handler();
    }

    public void OnClickClosePopup()
    {
        if (!TutorialManager.IsRunning) OnClickYes();
    }

    public void OnClickRepurchase()
    {
        if (lastCardPackInfo is { } pack && playerListLayer != null) playerListLayer.AskToBuy(pack);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Stage.Current.Keyboard.WentUp(Key.Tab) && Popup.Instance.GetTopMost() == Node) OnClickClosePopup();
    }

    public override void onBackBtnClick()
    {
        if (TutorialManager.IsRunning) LegacyLog.LogWarning("The back key is blocked during the tutorial.");
        else onCloseClick();
    }
}
