namespace Game;

/// <summary>Makes a button for each value that players can be filtered by, and one for all.</summary>
public sealed class KivPlayerFilterList : Component
{
    public LIST_TYPE _listType;
    public string _strSlotName = "", _strKeyOfTotalBtn = "";
    [Node] Node _goSlot = null!;
    [Node] Node _gridList = null!;
    [Node(Optional = true)] KivRadio? _radio;
    public bool _useTotalSlot = true, _useRadio = true;
    readonly List<KivToggleButton> buttons = [];

    public void SetInfo(List<string> strList, Action<KivToggleButton>? callBack)
    {
        if (_useTotalSlot) CreateSlot(null, true, callBack);
        foreach (var value in strList) CreateSlot(value, false, callBack);
        _goSlot.Active = false;
        if (_radio == null || !_useRadio) return;
        _radio.Enabled = true;
        foreach (var button in buttons) if (!_radio.toggleButtons.Contains(button)) _radio.AddToggleButton(button);
    }

    public void CreateSlot(string? value, bool isTotalSlot, Action<KivToggleButton>? callBack)
    {
        var node = KivUtils.InitSlot(_goSlot, _gridList);
        node.Active = true;
        var slot = node.Get<PlayerFilterBtnSlot>()!;
        var key = isTotalSlot ? _strKeyOfTotalBtn : value!;
        slot.SetInfo(_listType, value, isTotalSlot, callBack);
        slot.SetKey(key);
        slot.SetObjName(_strSlotName + key);
        buttons.Add(slot.GetKivToggleBtn());
    }

    public List<KivToggleButton> GetListKivToggleBtn() => buttons;
}
