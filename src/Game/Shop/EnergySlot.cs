namespace Game;

/// <summary>An item that refills energy or tickets or enlarges the tank: used if the club has one, else bought.</summary>
public sealed class EnergySlot : Component
{
    [Node] KivSwitch _switchOwn = null!;
    [Node] List<Label> _listLbOwnName = [], _listLbOwnCount = [], _listLbBuyName = [], _listLbCash = [];
    [Node] List<KivSpriteChanger> _listSpriteEnergy = [];
    [Node] List<KivButton> _listButton = [];

    public Item Item { get; private set; } = null!;

    public void SetInfo(EnergyPopup.POPUP_TYPE popupType, EnergyInfo.TYPE type, Item item, Dictionary<string, int> ownItems, bool bEnableButton)
    {
        Item = item;
        bool isOwned = ownItems.TryGetValue(item.itemAttrCode, out int count);
        _switchOwn.SetCase(isOwned ? "TRUE" : "FALSE");
        // tickets have their number in the name
        var size = (popupType, type) is (EnergyPopup.POPUP_TYPE.ENERGY, EnergyInfo.TYPE.RECHARGE) && item.itemAttrCode.Split('_') is [_, .., var amount] ? $" +{amount}" : "";
        KivUtils.SetTextUILabelList(isOwned ? _listLbOwnName : _listLbBuyName, item.name + size);
        KivUtils.SetTextUILabelList(isOwned ? _listLbOwnCount : _listLbCash, isOwned ? count.ToString() : KivUtils.ConvertComma(item.cash));
        SetOwnSprite(popupType, type);
        SetEnable(bEnableButton);
    }

    public void SetEnable(bool isEnabled)
    {
        foreach (var button in _listButton) button.SetEnable(isEnabled);
    }

    void SetOwnSprite(EnergyPopup.POPUP_TYPE popupType, EnergyInfo.TYPE type) => KivUtils.SetSprChangerList(_listSpriteEnergy,
        (popupType == EnergyPopup.POPUP_TYPE.ENERGY ? "energy" : "ticket") + (type == EnergyInfo.TYPE.EXPANSION ? "Exp" : "Cha") + (Item.itemAttrCode.Split('_') is [_, .., var size] ? size : ""));

    public void OnClickUseItem() => KivNetAPI.UseItem(this, process, ProcessError, Item.itemAttrCode);

    public void OnClickBuyItem()
    {
        KivNetAPI.GetItemCount(this, data => ItemBuyConfirm.Create(Item, new TeamInventory(data["inventory"]).HasItemCount(Item), OnConfirmBuy, null, null, true, true));
    }

    void OnConfirmBuy() => KivNetAPI.BuyItem(this, Item.itemId, process, ProcessError);

    void process(JsonNode data)
    {
        bool hadTank = !KivUtils.IsEndRemainTime(GameContext.Instance.GetTeam().energy.extendTime);
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetString(data, "itemResultType") == "MSG") ItemResultMsgPopup.create(JsonUtils.GetString(data, "result"), null, null, true, true);
        else Popup.Instance.Hide();
        // With the larger tank comes the energy time, which is offered there.
        if (StatusBar.Instance != null && !hadTank && !KivUtils.IsEndRemainTime(GameContext.Instance.GetTeam().energy.extendTime)) StatusBar.Instance.AskForRefills(EnergyPopup.POPUP_TYPE.ENERGY);
    }

    internal static bool ProcessError(string errorCode, JsonNode? errorParams)
    {
        switch (errorCode)
        {
            case "NOT_ENOUGH_CASH": NotEnoughCashPopup.create(null, true, errorParams); return true;            // the refills stay below
            case "NOT_EXIST_TEAM_ITEM": KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Alert_Item_001); return true;
            case "CANNOT_EXTEND_MAX_ENERGY":
                UIAlertPopup.create("cannotExtendMaxEnergyPopup", JsonUtils.GetInt(errorParams, "limitDays").ToString(), -1, null, true);
                return true;
            default: return false;
        }
    }
}
