namespace Game;

/// <summary>Chooses the clubs that a new card may come from. Three choices are kept.</summary>
public sealed class TradeTeamOptionPopup : UIPopup
{
    [Node] Node m_goTeam = null!;
    [Node] KivToggleButton m_allClickButton = null!;
    [Node] KivButton m_buttonOk = null!;
    [Node] KivRadio m_toggleBtnRadio = null!;
    [Node] TradePlayerCount m_teamSelectCount = null!;
    [Node] KivSwitch m_switchWarning = null!;
    [Node] List<Label> m_minSelectTeam = [];
    readonly List<KivToggleButton> teamToggleButtons = [];
    TradeTeamOption tradeTeamOption = null!;
    Action<TradeTeamOption>? callback;
    int currSaveSlotIndex;

    int Min => tradeTeamOption.GetSelectMinCount();

    public static void Create(TradeTeamOption option, Action<TradeTeamOption> callback) => Open<TradeTeamOptionPopup>("TradeTeamOptionPopup", false).SetInfo(option, callback);

    public void ShowSample(JsonNode data) => SetInfo(new(JsonUtils.GetList(data, "teams", t => (string)t!), JsonUtils.GetInt(data, "min")), _ => { });

    void SetInfo(TradeTeamOption option, Action<TradeTeamOption> callback)
    {
        (tradeTeamOption, this.callback, currSaveSlotIndex) = (option, callback, TradeTeamOption.SavedSlot);
        m_toggleBtnRadio.SetToggle(currSaveSlotIndex);
        foreach (var label in m_minSelectTeam) label.Fill(Min);
        m_teamSelectCount.SetColorChangeCondition((count, _) => count < Min);
        foreach (var code in TeamData.Offered)
        {
            var copy = Rows.Add(m_goTeam);
            foreach (var logo in copy.All<KivLogoChanger>()) logo.SetInfo(code);
            copy.GetBelow<Label>()!.Text = Script.DeckSvc.NameOf(code);
            teamToggleButtons.Add(copy.Get<KivToggleButton>()!);
            teamToggleButtons[^1].Key = code;
        }
        Show();
    }

    void Show()
    {
        foreach (var button in teamToggleButtons) button.SetState(tradeTeamOption.IsSelect(button.Key));
        SetButtonState();
    }

    void SetButtonState()
    {
        int count = tradeTeamOption.GetSelectCount();
        m_allClickButton.SetState(count == teamToggleButtons.Count);
        m_buttonOk.SetEnable(count >= Min);
        m_teamSelectCount.SetInfo(count, teamToggleButtons.Count);
        m_switchWarning.SetCase(count < Min ? "special" : "normal");
    }

    void OnClickToggleButton(Node node)
    {
        var button = node.Get<KivToggleButton>()!;
        tradeTeamOption.SetSelect(button.Key, button.IsSelected);
        SetButtonState();
    }

    void OnClickAllSelectToggle()
    {
        foreach (var button in teamToggleButtons) tradeTeamOption.SetSelect(button.Key, m_allClickButton.IsSelected);
        Show();
    }

    void OnClickOK()
    {
        TradeTeamOption.SavedSlot = currSaveSlotIndex;
        tradeTeamOption.SaveSelectTeamCodes(currSaveSlotIndex);
        callback?.Invoke(tradeTeamOption);
        Hide();
    }

    // What hasn't been confirmed is dropped, but the confirmed choice may have been saved anew on the way to another one.
    public override void onCloseClick()
    {
        callback?.Invoke(TradeTeamOption.Load(TradeTeamOption.SavedSlot, Min));
        Hide();
    }

    public override void onBackBtnClick() => onCloseClick();

    // ---- the choices that are kept

    void OnClickSaveSlotButton()
    {
        int previous = currSaveSlotIndex;
        currSaveSlotIndex = int.Parse(m_toggleBtnRadio.PressedButtonKey);
        if (previous == currSaveSlotIndex) return;
        if (TradeTeamOption.Load(previous, Min).selectTeamOptions.ToHashSet().SetEquals(tradeTeamOption.selectTeamOptions))
        {
            UiSettings();
            return;
        }
        CommonYesNoPopup.create(Texts.Of("TradeTeamOptionPopup_005", previous + 1), () => SaveAndGoOn(previous), UiSettings, true, true).m_backSelector = () => Return(previous);
    }

    void SaveAndGoOn(int previous)
    {
        if (tradeTeamOption.GetSelectCount() >= Min)
        {
            tradeTeamOption.SaveSelectTeamCodes(previous);
            UiSettings();
            return;
        }
        Return(previous);
        CommonOKPopup.create(Texts.Of("TradeTeamOptionPopup_006", Min), null, true);
    }

    void Return(int previous) => m_toggleBtnRadio.SetToggle(currSaveSlotIndex = previous);

    void UiSettings()
    {
        tradeTeamOption = TradeTeamOption.Load(currSaveSlotIndex, Min);
        Show();
    }
}
