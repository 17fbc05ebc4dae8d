namespace Game;

/// <summary>Lets the player wear equipment. The ratings follow at once; the server learns of it with OK.</summary>
public sealed class EquipItemPopupVer2 : UIPopup
{
    [Node] EquipUseItemSlots _equipUseItemSlots = null!;
    [Node] EquipHasItemSlots _equipHasItemSlots = null!;
    [Node] EquipPopupOverallInfo _equipPopupOverallInfo = null!;
    [Node] Node emptyLabelObject = null!, goItemSlot = null!;
    List<string> _initUseItems = [];
    Action<TeamRoster>? _refreshRoster;
    Inventory _inventory = new();

    static TeamRoster Roster => GameContext.Instance.GetRoster();

    /// <summary>What was tried on before a look at the shop. Whoever doesn't come straight back from there begins with what is worn.</summary>
    sealed record Tried(List<string> Codes);

    public static void create(Inventory inventory, Action<TeamRoster>? refreshRoster, bool bAutoClose, bool isAccumulate) =>
        Open<EquipItemPopupVer2>("equipItemPopup_ver2", false).SetInfo(inventory, refreshRoster);

    public void ShowSample(JsonNode data) => SetInfo(new(data), null);

    public void SetInfo(Inventory inventory, Action<TeamRoster>? refreshRoster)
    {
        (_inventory, _refreshRoster, _initUseItems) = (inventory, refreshRoster, inventory.getUseItems());
        TryAgain();
        goItemSlot.Active = false;
        Roster.SetItemBufStats(new());
        _equipPopupOverallInfo.SetInfo(Roster);
        _equipUseItemSlots.SetInfo(inventory, goItemSlot, slot => Try(() => inventory.resetItem(slot.getItem())));
        _equipHasItemSlots.SetInfo(inventory, goItemSlot, slot => Try(() => inventory.useItem(slot.getItem())));
        Refresh();
    }

    void TryAgain()
    {
        if (StackContext2.Instance.FindParam(LAYER_TYPE.ROSTER, typeof(Tried)) is not Tried { Codes: var codes }) return;
        StackContext2.Instance.DelParam(LAYER_TYPE.ROSTER, typeof(Tried));
        foreach (var category in Inventory.g_invenCategories)
            if (_inventory.getUseItem(category) is { } worn && !codes.Contains(worn.itemAttrCode)) _inventory.resetItem(worn);
        foreach (var item in _inventory.Items.Where(i => codes.Contains(i.itemAttrCode) && _inventory.getUseItem(i.category) is null).ToList()) _inventory.useItem(item);
    }

    void Try(Action change)
    {
        change();
        Rows.MoveUp();
        NextFrame(Refresh);                             // the tapped cell goes with it
    }

    // The roster itself keeps what the server knows of.
    void Refresh()
    {
        emptyLabelObject.Active = _inventory.Items.Count == 0;
        _equipUseItemSlots.Refresh();
        _equipHasItemSlots.Refresh();
        Wear(_inventory.getUseItems());
        _equipPopupOverallInfo.UpdatePopupOverallInfo(Roster);
        Wear(_initUseItems);
    }

    static void Wear(List<string> codes) =>
        Roster.SetItemBufStats(InventoryScriptEngine.Instance is var engine && engine != null ? engine.getStats(codes) : new());

    static void RefreshStatusBar()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.refresh(StatusBar.REFRESH_TYPE.ALL);
    }

    void OnClickConfirm()
    {
        if (!_inventory.isModified())
        {
            Hide();
            return;
        }
        KivNetAPI.SaveRosterInventory(this, string.Concat(_inventory.getUseItems().Select(code => code + ",")), ProcessInventory);
    }

    void ProcessInventory(JsonNode data)
    {
        Wear(_inventory.getUseItems());
        GameContext.Instance.TakeTeam(data);
        RefreshStatusBar();
        _refreshRoster?.Invoke(Roster);
        Hide();
    }

    /// <summary>The way back leads here again, to what was tried on.</summary>
    void OnClickShop()
    {
        KivNetAPI.GetShop(this, data =>
        {
            if (KivUtils.GetCurrLayer() is DefaultRosterLayer screen) screen.OpenEquipmentNextTime();
            StackContext2.Instance.PushParam(LAYER_TYPE.ROSTER, new Tried(_inventory.getUseItems()));
            UILobby.KeepShop(data);
            UILobby.Instance.gotoShopEquipment(data);
            Popup.Instance.HideAll();
        });
    }
}
