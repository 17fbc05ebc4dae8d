namespace Game;

/// <summary>The tab that starts, pauses and resumes the energy time.</summary>
public sealed class EnergyTimeInfo : EnergyInfo
{
    public enum EnergyExpansionType { EXPANSION, NOTEXPANSION, PAUSE }

    const string EnergyTimeItem = "ENERGY_FEVER";

    [Node] KivSwitch _switchStart = null!;
    [Node] List<KivButton> _listBtnStart = [];
    [Node] List<KivSpriteChanger> _listButtonSprite = [];
    [Node] List<KivLabelChangerParser> _listButtonLabelChangerParser = [];

    public override void SetInfo(EnergyPopup parentPopup, EnergyPopup.POPUP_TYPE popupType, TYPE type, Team team, List<Item>? items, Dictionary<string, int> ownItems, Node? slotTemplate, Callback? callback)
    {
        (_parentPopup, _popupType, _type, _team, _callback) = (parentPopup, popupType, type, team, callback + PopupCallback);
        _spriteChangerBg.SetSprite(GetBgName());
        UISettings();
    }

    void PopupCallback(Team? team)
    {
        _team = team;
        UISettings();
    }

    void UISettings()
    {
        var bar = StatusBar.Instance;
        if (_team is null) return;
        if (bar == null || !bar.IsEnergyExtension) Show(EnergyExpansionType.NOTEXPANSION, false);
        else if (bar.IsFirstEnergyTime) Show(EnergyExpansionType.EXPANSION, true);
        else if (!bar.IsHaveRemainTimeEnergyTime() && bar.IsTodayEnergyTimeUsable()) Show(EnergyExpansionType.EXPANSION, false);
        else if (bar.IsResumableEnergyTime || bar.IsPausingEnergyTime || bar.IsCanBePauseEnergyTime)
        {
            Show(EnergyExpansionType.PAUSE, true);
            ButtonSpriteTextSetting(!bar.IsResumableEnergyTime && !bar.IsPausingEnergyTime);
        }
        else Show(EnergyExpansionType.EXPANSION, false);
    }

    void Show(EnergyExpansionType button, bool isEnabled)
    {
        _switchStart.SetCase(button.ToString());
        _listBtnStart[(int)button].SetEnable(isEnabled);
    }

    void ButtonSpriteTextSetting(bool isActive)
    {
        KivUtils.SetSprChangerList(_listButtonSprite, isActive ? "_red" : "");
        foreach (var label in _listButtonLabelChangerParser) label.SetLabel(isActive ? 0 : 1);
    }

    public void OnClickEnergyTimeStart() => EnergyTimeActivePopup.create(_callback, true);

    public void OnClickEnergyTimePause() =>
        KivNetAPI.ActivePeriodItem(this, EnergyTimeItem, !StatusBar.Instance.isNowEnergyFeverActive(), data =>
        {
            StatusBar.GetPeriodItems = new(data);
            if (JsonUtils.GetNode(data, "team") is { } team) GameContext.Instance.SetTeam(new(team));
            else if (StatusBar.Instance != null) StatusBar.Instance.refresh(StatusBar.REFRESH_TYPE.ALL);
            UISettings();
            Stage.Current.Touch.Renew();            // a double click doesn't take it back
            _parentPopup.OnClickEnergyTimePause();
        }, OnErrorProcessEnergyTimePauseSuccessCallback);

    bool OnErrorProcessEnergyTimePauseSuccessCallback(string errorCode, JsonNode? errorParams)
    {
        if (errorCode is not ("INVALID_TEAM_PERIOD_ITEM" or "CANNOT_USE_ENERGY_FEVER")) return false;
        DefaultErrorPopup.create(Texts.Find("E_" + errorCode) ?? "", false, null, _parentPopup.OnRemainTimerEnergyTimeCallback, true, errorCode);
        return true;
    }
}
