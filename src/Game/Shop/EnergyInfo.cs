namespace Game;

/// <summary>A tab of the energy popup: what can be used or bought.</summary>
public class EnergyInfo : Component
{
    public delegate void Callback(Team? team);

    public enum TYPE { RECHARGE, EXPANSION, ENERGYTIME }
    public enum INFOMSG_TYPE { ENERGY_RECHARGE, ENERGY_EXPANSION, TICKET_RECHARGE, TICKET_EXPANSION }

    const int MostTickets = 5;
    const string ForLargerTank = "ENERGY_30";

    [Node] protected KivSpriteChanger _spriteChangerBg = null!;
    [Node(Optional = true)] KivLabelChangerParser? _labelChangerParserInfo;
    [Node(Optional = true)] Node? _grid;
    protected EnergyPopup _parentPopup = null!;
    protected EnergyPopup.POPUP_TYPE _popupType;
    protected TYPE _type;
    protected Team? _team;
    protected Callback? _callback;

    public virtual void SetInfo(EnergyPopup parentPopup, EnergyPopup.POPUP_TYPE popupType, TYPE type, Team team, List<Item>? items, Dictionary<string, int> ownItems, Node? slotTemplate, Callback? callback)
    {
        (_parentPopup, _popupType, _type, _team, _callback) = (parentPopup, popupType, type, team, callback);
        _spriteChangerBg.SetSprite(GetBgName());
        SetInfoLabel();
        InstantiateSlots(items ?? [], ownItems, slotTemplate!);
    }

    public string GetBgName() =>
        (_popupType == EnergyPopup.POPUP_TYPE.ENERGY ? "energy" : "ticket") + _type switch { TYPE.RECHARGE => "Cha2", TYPE.EXPANSION => "Exp2", _ => "Time2" };

    public void SetInfoLabel()
    {
        if (_labelChangerParserInfo == null) return;
        int text = GetInfoMsgIndex();
        if (text == 0) _labelChangerParserInfo.SetLabel(text, (GameConstant.NOT_ENOUGH_ENERGY_COUNT - 1).ToString()); else _labelChangerParserInfo.SetLabel(text);
    }

    public int GetInfoMsgIndex() => (int)((_popupType, _type) switch
    {
        (EnergyPopup.POPUP_TYPE.ENERGY, TYPE.EXPANSION) => INFOMSG_TYPE.ENERGY_EXPANSION,
        (EnergyPopup.POPUP_TYPE.TICKET, TYPE.RECHARGE) => INFOMSG_TYPE.TICKET_RECHARGE,
        (EnergyPopup.POPUP_TYPE.TICKET, TYPE.EXPANSION) => INFOMSG_TYPE.TICKET_EXPANSION,
        _ => INFOMSG_TYPE.ENERGY_RECHARGE,
    });

    public void InstantiateSlots(List<Item> items, Dictionary<string, int> ownItems, Node slotTemplate)
    {
        foreach (var old in _grid!.Children.ToArray()) old.DestroyNow();
        foreach (var item in items)
        {
            var slot = KivUtils.InitSlot(slotTemplate, _grid);
            slot.Active = true;
            slot.Get<EnergySlot>()!.SetInfo(_popupType, _type, item, ownItems, IsEnableButton(item));
        }
    }

    public void RenewButtons(Team team)
    {
        _team = team;
        foreach (var slot in Node.All<EnergySlot>(inactive: false)) slot.SetEnable(IsEnableButton(slot.Item));
    }

    /// <summary>Nobody may waste what wouldn't fit.</summary>
    public bool IsEnableButton(Item item)
    {
        var extendTime = GameContext.Instance.GetTeam().energy.extendTime;
        return (_popupType, _type) switch
        {
            (EnergyPopup.POPUP_TYPE.TICKET, _) => _team!.ticket.currCnt < MostTickets,
            (_, TYPE.EXPANSION) => ((long)extendTime - GameData.Instance.ServerTime) / 1000 < GameConstant.remainEnergyExtendTimeLimit,
            (_, TYPE.RECHARGE) => _team!.energy.currCnt < GameConstant.NOT_ENOUGH_ENERGY_COUNT && (item.itemAttrCode != ForLargerTank || !KivUtils.IsEndRemainTime(extendTime)),
            _ => true,
        };
    }
}
