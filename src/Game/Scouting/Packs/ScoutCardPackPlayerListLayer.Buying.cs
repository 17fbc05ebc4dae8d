namespace Game;

// Buying a pack: checks, a question, the request, and the show of what was inside.
public sealed partial class ScoutCardPackPlayerListLayer
{
    ScoutCardPackInfo? last;
    bool isBuying, hasBought;
    int? lastSelectID;                          // of the button that was pressed last

    protected internal override bool IsBusy => isBuying;

    void OnClickLeftBuy() => OnClickBuyCardPack(left);
    void OnClickRightBuy() => OnClickBuyCardPack(right);

    // Enter repeats the last press, while nothing is open.
    protected override void OnUpdate()
    {
        if (lastSelectID is not { } id || !Stage.Current.Keyboard.WentUp(Key.Enter) || TutorialManager.IsRunning || Popup.Instance.IsPopupActivating() || Indicator.Instance.isVisible()) return;
        if (id == left.itemId) OnClickBuyCardPack(left); else if (id == right.itemId) OnClickBuyCardPack(right);
    }

    void OnClickBuyCardPack(ScoutCardPackInfo offer)
    {
        lastSelectID = offer.itemId;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_PURCHASE);
        AskToBuy(offer);
    }

    /// <summary>The opened pack asks for another one in the same way. Whoever says no still has its cards before him.</summary>
    internal void AskToBuy(ScoutCardPackInfo offer)
    {
        if (!ScoutShow.HasRoom(offer.cnt)) return;
        if (TutorialManager.IsRunning) BuyItem(offer);
        else if (offer.IsSoldOut) CommonOKPopup.create(Texts.Of(ScoutCardPackUtils.SoldOut), null, false);
        else if (offer.cash > 0 && CheckMoreThanMaxMileage())
            KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.CL_scoutMileageWarnPopup_001, () => CreateCardPackBuyConfirmPopup(offer, ""), null, true, true, "Popup_Buy");
        else CreateCardPackBuyConfirmPopup(offer, "");
    }

    public bool CheckMoreThanMaxMileage() => mileageInfo is { IsFull: true };

    // It may become free while the question is open.
    public void CreateCardPackBuyConfirmPopup(ScoutCardPackInfo offer, string itemId) =>
        CardPackBuyConfirmPopup.create("cardpackbuyconfirmpopup", offer, () => BuyItem(offer.cnt == left.cnt ? left : offer), null, false, true);

    void BuyItem(ScoutCardPackInfo offer)
    {
        if (isBuying) return;
        isBuying = true;
        last = offer;
        int price = offer.paymentType switch { PaymentType.PAYMENT_TYPE_AP => offer.Paid(offer.ap), PaymentType.PAYMENT_TYPE_CASH => offer.Paid(offer.cash), _ => 0 };
        KivNetAPI.Watch(() => isBuying = false, () =>
        {
            // Only a sale can end before the request arrives.
            if (offer.HasSalePrice) KivNetAPI.BuyItem(this, offer.itemId, price, ProcessBuyItem, ProcessError);
            else KivNetAPI.BuyItem(this, offer.itemId, ProcessBuyItem, ProcessError);
        });
    }

    bool ProcessError(string code, JsonNode? errorParams)
    {
        Popup.Instance.HideAll();
        switch (code)
        {
            case "INVALID_SALE_PRICE": CommonOKPopup.create(Texts.Of("ScoutCardPackPlayerListErrorPopup_001"), OnClickBack, false); return true;
            case "NOT_ENOUGH_TEAM_ITEM" or "NOT_EXIST_TEAM_ITEM": CommonOKPopup.create(Texts.Of("E_NOT_ENOUGH_ULTIMATE_TOKEN"), null, false); return true;
            default: return false;
        }
    }

    void ProcessBuyItem(JsonNode data)
    {
        (isBuying, hasBought) = (false, true);
        Popup.Instance.HideAll();
        ScoutCardPackUtils.CountPurchase(pack.itemAttrCode);
        GameContext.Instance.TakeTeam(data);
        if (mileageInfo is not null && !CheckMoreThanMaxMileage()) mileageInfo.mileage += last!.cash;
        pack.Renew(last!, new(JsonUtils.GetNode(data, "item")));
        var gets = new NEOKAZ.Reward(JsonUtils.GetNode(data, "result")).playerGets;
        foreach (var player in JsonUtils.GetList(JsonUtils.GetNode(data, "result"), "playerGets", g => new TeamPlayer(JsonUtils.GetNode(g, "newPlayer") ?? JsonUtils.GetNode(g, "player"))))
            GameContext.Instance.GetRoster().AddPlayerWithUpgrade(player);
        if (last!.IsFree) KivNetAPI.Repeat(this, () => GameContext.Instance.RefreshTokenInventory(SetDataDictionary).Forget(this));
        else last = pack.FindScoutCardPackInfo(last.itemId) ?? last;            // buying it again counts from here
        SetDataDictionary();
        if (gets.Exists(g => g.newPlayer?.playerType == PlayerType.ULTIMATE)) PlayerGetPopup_hint_ultimate.create(() => Present(gets, null), true, Opened);
        else Present(gets, Opened);
    }

    // The newcomer's pack lies on the shelf as a standard one, and is torn as such.
    string Opened => pack.itemAttrCode == ScoutCardPackUtils.Tutorial ? ScoutCardPackUtils.All : pack.itemAttrCode;

    // Ten cards come out of the pack at once, which is torn open unless it was already seen.
    void Present(List<PlayerGet> gets, string? torn)
    {
        if (gets.Count > 1) CardPackGetPopup.Create(gets, last, $"{last!.itemId}", this, torn);
        else PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_SPECIAL, gets, null, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, null, false, Opened);
    }
}
