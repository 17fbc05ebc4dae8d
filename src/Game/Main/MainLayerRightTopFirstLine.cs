namespace Game;

/// <summary>Live events, achievements, limited offers and the missions of new players.</summary>
public sealed class MainLayerRightTopFirstLine : Component
{
    [Node] Node btnSpecialProducts = null!, goPackageNotify = null!, missionNewbieBtn = null!, goMissionNotify = null!;
    [Node] Label lbMissionNotify = null!;

    public void SetFirstLine()
    {
        if (GameContext.Instance.getMainInfo() is not { } info) return;
        btnSpecialProducts.Active = info.specialProductEnabled;
        goPackageNotify.Active = info.isNewLimitProductExist;
        ShowMissions();
    }

    protected override void OnCreate() => BannerMissionManager.Instance.Changed += ShowMissions;
    protected override void OnDestroy() => BannerMissionManager.Instance.Changed -= ShowMissions;

    void ShowMissions()
    {
        var missions = BannerMissionManager.Instance;
        int rewards = missions.GetGuideMissionButtonNoticeAmount();
        missionNewbieBtn.Active = !missions.IsHideGuideMissionButton();
        goMissionNotify.Active = rewards > 0;
        lbMissionNotify.Text = $"{rewards}";
    }

    void OnClickLiveEvents()
    {
        if (LiveEventManager.Instance.mainLiveEventSlot is var slot && slot != null) slot.OnClickMainSlot();
    }
}
