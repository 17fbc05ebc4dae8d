namespace Game;

/// <summary>A newcomer's missions over the main screen: the first steps, and the way up.</summary>
public sealed class MissionNewbiePopup : UIPopup
{
    const string newbieKey = "new", growthKey = "request";

    [Node] KivRadio _subTab = null!;
    [Node("switchContent")] NewcomerMissions newcomerMissions = null!;
    [Node] KivSwitch switchContent = null!;
    [Node] Node newbieMissionNotice = null!, requestMissionNotice = null!;
    bool hasTaken;

    public static void create(PopupCloseCallback? callback, bool isAccumulate)
    {
        var popup = Open<MissionNewbiePopup>("MissionNewbiePopup", isAccumulate);
        popup.popupCloseCallback = callback;
        popup.SetInfo();
    }

    /// <summary>For previews: the missions.</summary>
    public void ShowSample(JsonNode data)
    {
        NuMissionManager.Instance.ProcessGetNuMission(data);
        SetInfo();
    }

    void SetInfo()
    {
        RefreshPopup();
        Show(NuMissionManager.Instance.BeginsWithGrowth() ? growthKey : newbieKey);
    }

    // A lost answer has closed the popup meanwhile.
    void OnTaken()
    {
        hasTaken = true;
        if (this != null) RefreshPopup();
        else if (UILobby.Exists) UILobby.Instance.RenewScreen();
    }

    void RefreshPopup()
    {
        newcomerMissions.Show(OnTaken);
        GuideMissionLayer.Notice(newbieMissionNotice, NuMissionManager.Instance.CountRewards());
        GuideMissionLayer.Notice(requestMissionNotice, NuMissionManager.Instance.CountGrowthRewards());
    }

    void Show(string panel)
    {
        _subTab.SetToggle(panel);
        switchContent.SetCase(panel);
    }

    void OnClickNewbieMissionTab() => Show(newbieKey);
    void OnClickGMMissionTab() => Show(growthKey);

    // The main screen counts what waits, too.
    public override void onCloseClick()
    {
        base.onCloseClick();
        if (hasTaken && UILobby.Exists) UILobby.Instance.RenewScreen();
    }

    public override void onBackBtnClick() => onCloseClick();
}
