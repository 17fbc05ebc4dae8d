namespace Game;

/// <summary>The main screen's way to a newcomer's missions: there until all of them are done, and lit while rewards wait.</summary>
public sealed class MissionNewbieController : Component
{
    [Node] Node _goBtnNewbieMission = null!, _sprNewbieNotice = null!;
    [Node] Label _lbNewbieNotice = null!, lbNewbieMission = null!;
    [Node] List<Node> _listGoReward = [];

    static BannerMissionManager Missions => BannerMissionManager.Instance;

    protected override void OnCreate()
    {
        Missions.Changed += Show;
        Show();
    }

    protected override void OnDestroy() => Missions.Changed -= Show;

    void Show()
    {
        lbNewbieMission.Id = NuMissionManager.Instance.BeginsWithGrowth() ? "Guide_Climb" : "Guide_First";
        SetInfo(Missions.IsNewbieMissionEnd() && Missions.IsGrowthMissionEnd(), Missions.GetNewbieMissionNum() + Missions.GetRequestMissionNum());
    }

    public void SetInfo(bool isNuMissionCleared, int numNoti)
    {
        _goBtnNewbieMission.Active = !isNuMissionCleared && !TutorialManager.IsRunning;
        _sprNewbieNotice.Active = numNoti > 0;
        _lbNewbieNotice.Text = $"{numNoti}";
        foreach (var reward in _listGoReward) reward.Active = numNoti > 0;
    }

    void OnClickNewbieMission() => GetMissionsNu(null);

    public void GetMissionsNu(UIPopup.PopupCloseCallback? callback) => KivNetAPI.GetMissionsNu(this, data =>
    {
        NuMissionManager.Instance.ProcessGetNuMission(data);
        MissionNewbiePopup.create(callback, false);
    }).Forget();
}
