namespace Game;

/// <summary>What upgraded all-stars and awards add for the whole team, and how far the team has come.</summary>
public sealed class AllstarRecordEffectInfoPopup : UIPopup
{
    public enum SynergyType { allstar, gold, silver }

    [Node] KivRadio synergyTab = null!;
    [Node] KivLabelChangerParser labelPlayerNum = null!, labelRecordEffect = null!;
    [Node] AllstarRecordEffectInfoPopupAllstar allstar = null!;
    [Node] AllstarRecordEffectInfoPopupGold gold = null!;
    [Node] AllstarRecordEffectInfoPopupSilver silver = null!;
    TeamRoster teamRoster = null!;
    string prevSynergyTabKey = "";

    public static void create(TeamRoster roster, PopupCloseCallback? closed, bool isAccumulate) =>
        Open<AllstarRecordEffectInfoPopup>("AllstarRecordEffectInfoPopup", isAccumulate).setInfo(roster, closed);

    public void setInfo(TeamRoster roster, PopupCloseCallback? closed)
    {
        (teamRoster, popupCloseCallback) = (roster, closed);
        synergyTab.Init(0);
    }

    void SynergyTypeChange()
    {
        if (synergyTab.PressedButtonKey == prevSynergyTabKey) return;
        prevSynergyTabKey = synergyTab.PressedButtonKey;
        var type = Enum.Parse<SynergyType>(prevSynergyTabKey);
        labelPlayerNum.SetLabel((int)type);
        labelRecordEffect.SetLabel((int)type);
        foreach (var (i, tab) in new AllstarRecordEffectInfoPopupPublic[] { allstar, gold, silver }.Index())
        {
            tab.Node.Active = i == (int)type;
            tab.SlotDestroy();
            if (i == (int)type) tab.UISetting(teamRoster);
        }
    }

    public void onClickedOK() => OnClickYes();
    public override void onBackBtnClick() => OnClickYes();

    public void ShowSample(JsonNode data) => setInfo(GameContext.Instance.GetRoster(), null);
}
