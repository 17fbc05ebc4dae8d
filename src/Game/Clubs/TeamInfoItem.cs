namespace Game;

/// <summary>What the club owns: tickets, and things to use.</summary>
public sealed class TeamInfoItem : Component
{
    const string TAB_SPECIALTICKET = "specialTicketItems", Usable = "PLAY_USE", Extension = "EXTEND_MAX_ENERGY";

    [Node] KivRadio m_radioItems = null!;
    [Node] KivSwitch m_switchIsEmpty = null!;
    [Node] KivFastGrid m_grid = null!;
    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbName = null!, m_lbDescr = null!, m_lbUseDescr = null!, m_lbRemainTime = null!;
    [Node] KivButton m_btnUseItem = null!;
    [Node] Node m_goRemainTime = null!, m_goEmptyNoti = null!;
    TeamTotalInfo m_teamTotalInfo = null!;
    InventoryItem? m_selectedItem;
    string shown = "";

    /// <summary>What is seen up close, by its code.</summary>
    internal string? Chosen
    {
        get => m_selectedItem?.itemAttrCode;
        set => Fill(value);
    }

    public void SetInfo(TeamTotalInfo info)
    {
        (m_teamTotalInfo, shown) = (info, "");
        m_radioItems.Init(Math.Max(0, m_radioItems.toggleButtons.FindIndex(b => b.Key == m_radioItems.PressedButtonKey)));
    }

    // Refills and rewards over the page take items and bring some. Who looks at one goes on looking at it.
    protected override void OnUpdate()
    {
        ShowTank();
        if (ReferenceEquals(m_teamTotalInfo.clubOfInventory, GameContext.Instance.GetTeam())) return;
        m_teamTotalInfo.clubOfInventory = GameContext.Instance.GetTeam();
        KivNetAPI.Repeat(this, () => KivNetAPI.GetItemCount(this, data => TakeInventory(data, m_selectedItem?.itemAttrCode)));
    }

    void OnPressRadio()
    {
        if (shown == m_radioItems.PressedButtonKey) return;
        shown = m_radioItems.PressedButtonKey;
        Fill();
    }

    void Fill(string? chosen = null)
    {
        var inventory = m_teamTotalInfo.teamInventory;
        var order = MetaInfoManager.Instance.GetMetaInfoInventory();
        var items = (shown == TAB_SPECIALTICKET ? inventory.specialTicketItems : inventory.playItems)
            .OrderBy(i => order?.GetListOrder(i.itemAttrCode) ?? 0).ThenBy(i => i.itemAttrCode, StringComparer.Ordinal).ToList();
        m_goEmptyNoti.Active = items.Count == 0;
        Show(ClubChoice<InventoryItem>.Fill(m_grid, items, i => i.itemAttrCode == chosen));
        if (chosen is not null && m_selectedItem?.itemAttrCode != chosen) SetAllSlots(null);           // it was the last one, and the next press would use another
    }

    public void SetAllSlots(ClubChoice<InventoryItem>? chosen)
    {
        ClubChoice<InventoryItem>.Select(m_grid, chosen);
        Show(chosen?.item);
    }

    void Show(InventoryItem? item)
    {
        m_selectedItem = item;
        m_switchIsEmpty.SetCase(item is null ? "empty" : "not_empty");
        if (item is null) return;
        KivUtils.SetTexture(item.imgPath ?? "", m_texItem);
        (m_lbName.Text, m_lbDescr.Text, m_lbUseDescr.Text) = (item.name ?? "", CommonFeed.Text(item.descr), CommonFeed.Text(item.useDescr));
        m_btnUseItem.Node.Active = item.itemCategory == Usable;
        ShowTank();
    }

    static ulong TankEnd => GameContext.Instance.GetTeam().energy.extendTime;

    // How long it stays large, and whether that is short enough for using more.
    void ShowTank()
    {
        bool mayUse = ((long)TankEnd - GameData.Instance.ServerTime) / 1000 < GameConstant.remainEnergyExtendTimeLimit;
        if (m_btnUseItem.IsEnable() != mayUse) m_btnUseItem.SetEnable(mayUse, TellTank);
        m_goRemainTime.Active = m_selectedItem is { itemCategory: Usable } item && item.itemAttrCode.Contains(Extension) && !KivUtils.IsEndRemainTime(TankEnd, m_lbRemainTime);
    }

    void TellTank()
    {
        var code = m_selectedItem?.itemAttrCode ?? "";
        ToastPopupManager.Instance.create(Texts.Of(code.Contains(Extension) ? "Energy_TankLimit" : code.StartsWith("TICKET") ? "Energy_UseTicketsAbove" : "Energy_UseAbove",
            (GameConstant.remainEnergyExtendTimeLimit - 1) / 86400, GameConstant.NOT_ENOUGH_ENERGY_COUNT - 1));
    }

    void OnClickUseItem()
    {
        if (m_selectedItem is { } item) KivNetAPI.UseItem(this, data => ProccessUseItem(data, item), ProcessUseItemError, item.itemAttrCode);
    }

    void ProccessUseItem(JsonNode data, InventoryItem used)
    {
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetString(data, "itemResultType") == "MSG") ItemResultMsgPopup.create(JsonUtils.GetString(data, "result"), null, null, false, false);
        else ToastPopupManager.Instance.create(Texts.Of("Club_Used", used.name ?? ""));
        m_teamTotalInfo.clubOfInventory = GameContext.Instance.GetTeam();
        TakeInventory(data, used.itemAttrCode);
    }

    void TakeInventory(JsonNode data, string? chosen = null)
    {
        if (JsonUtils.GetNode(data, "inventory") is { } inventory) m_teamTotalInfo.teamInventory = new(inventory);
        Fill(chosen);
    }

    bool ProcessUseItemError(string code, JsonNode? errorParams)
    {
        if (code == "NOT_EXIST_TEAM_ITEM") KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Alert_Item_001);
        else if (code == "CANNOT_EXTEND_MAX_ENERGY") UIAlertPopup.create("cannotExtendMaxEnergyPopup", JsonUtils.GetInt(errorParams, "limitDays").ToString(), -1, null, false);
        else return false;
        return true;
    }
}

/// <summary>An item in the list.</summary>
public sealed class InventoryItemSlot : UIReuseScrollViewCell
{
    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbCnt = null!;
    [Node] Node m_goSelected = null!;
    ClubChoice<InventoryItem> data = null!;

    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not ClubChoice<InventoryItem> choice) return;
        (Index, data) = (choice.Index, choice);
        KivUtils.SetTexture(data.item.imgPath ?? "", m_texItem);
        KivUtils.SetCntItem(m_lbCnt, data.item.cnt, "×{0}");
        m_goSelected.Active = data.isSelected;
    }

    void OnClickSlot()
    {
        if (!data.isSelected) Node.GetAbove<TeamInfoItem>()!.SetAllSlots(data);
    }
}
