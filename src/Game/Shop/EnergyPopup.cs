namespace Game;

/// <summary>Refills energy or tickets, enlarges the energy tank and starts the energy time.</summary>
public sealed partial class EnergyPopup : UIPopup
{
    public enum POPUP_TYPE { ENERGY, TICKET }

    [Node] Node _goInfo = null!, _goEnergyInfo = null!, _goEnergyTimeInfo = null!, _goEnergyRechargeSlot = null!, _goEnergyExpansionSlot = null!;
    [Node] KivSwitch _switchTab = null!;
    // one for each kind of popup
    [Node] List<KivRadio> _listRadioTab = [];
    [Node] List<KivToggleButton> _listBtnExpansion = [];
    [Node] List<KivSwitch> _listSwitchFullRecharge = [], _listSwitchUsedExpansion = [];
    [Node] List<KivRemainTimer> _listRemainTimerRecharge = [], _listRemainTimerExpansion = [];

    readonly Dictionary<EnergyInfo.TYPE, EnergyInfo> _dictionaryEnergyInfo = [];
    List<Item> _rechargeItems = [], _expansionItems = [];
    Dictionary<string, int> _ownItems = [];
    Team _pTeam = null!;
    POPUP_TYPE _popupType;
    StatusBar.OnMsgCallback? _onMsgCallback;

    int Kind => (int)_popupType;
    static Team Club => GameContext.Instance.GetTeam();

    public static void create(POPUP_TYPE popupType, bool bForceRechargeTab, Team team, List<Item> rechargeItems, List<Item> expansionItems,
        Dictionary<string, int> ownItems, StatusBar.OnMsgCallback? onMsgCallback, bool isAccumulate) =>
        Open<EnergyPopup>("EnergyPopup", isAccumulate).SetInfo(popupType, bForceRechargeTab, team, rechargeItems, expansionItems, ownItems, onMsgCallback);

    /// <summary>What can be refilled in the one that is open.</summary>
    internal static POPUP_TYPE? Shown
    {
        get
        {
            foreach (var node in Popup.Opened) if (node != null && node.Get<EnergyPopup>() is var popup && popup != null) return popup._popupType;
            return null;
        }
    }

    /// <summary>With its question whether the energy time should start, if they are among these popups.</summary>
    public static void Close(IReadOnlyList<Node?> popups)
    {
        foreach (var popup in popups.Reverse()) if (popup != null && popup.Name is "EnergyTimeActivePopup" or "EnergyPopup") Popup.Instance.Hide(popup);
    }

    public void SetInfo(POPUP_TYPE popupType, bool bForceRechargeTab, Team team, List<Item> rechargeItems, List<Item> expansionItems,
        Dictionary<string, int> ownItems, StatusBar.OnMsgCallback? onMsgCallback)
    {
        (_popupType, _pTeam, _rechargeItems, _expansionItems, _ownItems, _onMsgCallback) = (popupType, team, rechargeItems, expansionItems, ownItems, onMsgCallback);
        _time = GameData.Instance.ServerTime;
        var first = FirstTab(bForceRechargeTab);
        foreach (var type in Enum.GetValues<EnergyInfo.TYPE>())
        {
            var panel = KivUtils.InitSlot(type == EnergyInfo.TYPE.ENERGYTIME ? _goEnergyTimeInfo : _goEnergyInfo, _goInfo);
            _dictionaryEnergyInfo[type] = panel.Get<EnergyInfo>()!;
            panel.Active = true;
            Fill(type);
        }
        KivUtils.SetActiveListGo([_goEnergyInfo, _goEnergyTimeInfo, _goEnergyRechargeSlot, _goEnergyExpansionSlot], false);
        SetRemainTimers();
        _switchTab.SetCase(popupType.ToString());
        _listRadioTab[Kind].SetToggle(first.ToString());
        Show(first);
        GameContext.Instance.updateTeam(team, false);
    }

    EnergyInfo.TYPE FirstTab(bool isRechargeForced)
    {
        bool hasEnergy = _pTeam.energy.currCnt >= GameConstant.NOT_ENOUGH_ENERGY_COUNT;
        if (isRechargeForced) return EnergyInfo.TYPE.RECHARGE;
        if (hasEnergy && _expansionItems.Count > 0 && KivUtils.IsEndRemainTime(_pTeam.energy.extendTime)) return EnergyInfo.TYPE.EXPANSION;
        return StatusBar.Instance != null && (hasEnergy && StatusBar.Instance.isUsableEnergyTime() || StatusBar.Instance.IsCanBePauseEnergyTime)
            ? EnergyInfo.TYPE.ENERGYTIME : EnergyInfo.TYPE.RECHARGE;
    }

    // ---- tabs

    public void OnPressRadio() => Show(Enum.Parse<EnergyInfo.TYPE>(_listRadioTab[Kind].PressedButtonKey));

    void Show(EnergyInfo.TYPE chosen)
    {
        foreach (var (type, panel) in _dictionaryEnergyInfo) panel.Node.Active = type == chosen;
        Fill(chosen);
        if (_expansionItems.Count > 0) return;
        _listBtnExpansion[Kind].Disabled = true;
        _listSwitchUsedExpansion[Kind].Node.Active = false;
    }

    void Fill(EnergyInfo.TYPE type) =>
        _dictionaryEnergyInfo[type].SetInfo(this, _popupType, type, _pTeam, FindListItem(type), _ownItems, FindSlot(type), OnEnergyInfoCallback);

    // What can be used depends on how full the tank is, and how large. The items stay: one of them may be about to be bought.
    void RenewButtons()
    {
        foreach (var panel in _dictionaryEnergyInfo.Values) panel.RenewButtons(_pTeam);
    }

    public List<Item>? FindListItem(EnergyInfo.TYPE type) =>
        type switch { EnergyInfo.TYPE.RECHARGE => _rechargeItems, EnergyInfo.TYPE.EXPANSION => _expansionItems, _ => null };

    public Node? FindSlot(EnergyInfo.TYPE type) =>
        type switch { EnergyInfo.TYPE.RECHARGE => _goEnergyRechargeSlot, EnergyInfo.TYPE.EXPANSION => _goEnergyExpansionSlot, _ => null };

    public Refillable GetRefillable() => _popupType == POPUP_TYPE.ENERGY ? _pTeam.energy : _pTeam.ticket;

    // ---- what runs

    void SetRemainTimers()
    {
        SetRemainTimerRecharging();
        SetRemainTimerExpansion();
        SetRemainTimerEnergyTime();
    }

    void SetRemainTimerRecharging()
    {
        var counter = GetRefillable();
        _listSwitchFullRecharge[Kind].SetCase(counter.time == 0 ? "TRUE" : "FALSE");
        if (counter.time != 0) _listRemainTimerRecharge[Kind].SetInfo(counter.time + (ulong)counter.period * 1000, RechargeNext);
    }

    // The session refills its own counter; this one may be a copy.
    void RechargeNext()
    {
        GameContext.Instance.refill(GetRefillable());
        SetRemainTimerRecharging();
        RenewButtons();
    }

    void SetRemainTimerExpansion()
    {
        bool isOver = KivUtils.IsEndRemainTime(Club.energy.extendTime);
        _listSwitchUsedExpansion[Kind].SetCase(isOver ? "FALSE" : "TRUE");
        if (!isOver) _listRemainTimerExpansion[Kind].SetInfo(Club.energy.extendTime, () =>
        {
            SetRemainTimerExpansion();
            RenewButtons();
        });
    }

    /// <summary>A panel has changed the energy time.</summary>
    public void OnEnergyInfoCallback(Team? team)
    {
        if (team is not null) _pTeam = team;
        SetRemainTimers();
        RenewButtons();
        _onMsgCallback?.Invoke(new(MSG_TYPE.MAINLAYER_FEVERTIME_REFRESH));
        _onMsgCallback?.Invoke(new(MSG_TYPE.LEAGUEMAINLAYER_FEVERTIME_REFRESH));
    }

    public void onMsg(Msg msg)
    {
        if (msg.msgType != (int)MSG_TYPE.ENERGYPOPUP_FEVERTIME_REFRESH) return;
        OnEnergyInfoCallback(Club);
        OnRemainTimerEnergyTimeCallback();              // only the server knows what a new day has brought
    }

    public void OnClickConfirm() => Popup.Instance.Hide();

    public override void onBackBtnClick() => OnClickConfirm();

    public void ShowSample(JsonNode data)
    {
        List<Item> Items(string key) => JsonUtils.GetList(data, key, i => new Item(i));
        SetInfo(JsonUtils.GetString(data, "type") == nameof(POPUP_TYPE.TICKET) ? POPUP_TYPE.TICKET : POPUP_TYPE.ENERGY, true, Club, Items("items"), Items("extendItems"),
            JsonUtils.GetCounts(data, "ownItems"), null);
    }
}
