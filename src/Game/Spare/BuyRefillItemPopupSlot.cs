namespace Game;

/// <summary>A row of a plain list of refills: the item is used if the club has one, else one is bought.</summary>
public sealed class BuyRefillItemPopupSlot : Component
{
    const string Use = "0", Buy = "1", Buyable = "0", NotBuyable = "1";

    [Node] KivSwitch m_switchHasItem = null!, m_switchIsBuyAble = null!;
    [Node] List<TextureWidget> m_listTexItem = [];
    [Node] Node m_goItem = null!;
    [Node] List<Label> m_listLbItemCount = [], m_listLbCash = [];
    Item item = null!;
    bool isClickBuyBtn;

    public void SetInfo(Item item, Dictionary<string, int> ownItems)
    {
        this.item = item;
        bool isOwned = ownItems.TryGetValue(item.itemAttrCode, out int count);
        if (isOwned) foreach (var label in m_listLbItemCount) label.Fill(count);
        else if (item.cash != 0) KivUtils.SetTextUILabelList(m_listLbCash, KivUtils.ConvertComma(item.cash));
        m_goItem.Active = item.imgPath != "";
        if (m_goItem.Active) foreach (var picture in m_listTexItem) KivUtils.SetTexture(item.imgPath, picture);
        m_switchHasItem.SetCase(isOwned && item.buyable ? Use : Buy);
        m_switchIsBuyAble.SetCase(item.buyable ? Buyable : NotBuyable);
    }

    /// <summary>Only the first press counts, whatever comes of it.</summary>
    public void OnBuyBtnClick()
    {
        if (isClickBuyBtn) return;
        isClickBuyBtn = true;
        if (m_switchHasItem.GetCase() == Use) KivNetAPI.UseItem(this, Process, ProcessError, item.itemAttrCode);
        else KivNetAPI.BuyItem(this, item.itemId, Process, ProcessError);
    }

    static void Process(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        Popup.Instance.Hide();
        if (JsonUtils.GetString(data, "itemResultType") == "MSG") ItemResultMsgPopup.create(JsonUtils.GetString(data, "result"), null, null, true, true);
    }

    static bool ProcessError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode is not ("NOT_EXIST_TEAM_ITEM" or "CANNOT_EXTEND_MAX_ENERGY")) return false;
        Popup.Instance.Hide();
        return EnergySlot.ProcessError(errorCode, errorParams);
    }
}
