namespace Game;

/// <summary>Achievements, limited offers and the missions of new players.</summary>
public sealed class MainLayerRightTopFirstLine : Component
{
    [Node] Node btnSpecialProducts = null!, goPackageNotify = null!, missionNewbieBtn = null!, goMissionNotify = null!;
    [Node] Label lbMissionNotify = null!;

    public void SetFirstLine()
    {
        if (GameContext.Instance.getMainInfo() is not { } info) return;
        btnSpecialProducts.Active = info.specialProductEnabled;
        goPackageNotify.Active = info.isNewLimitProductExist;
        int rewards = info.nuMissionRewardCnt + info.nuGrowthMissionRewardCnt;
        missionNewbieBtn.Active = !info.isNuMissionFinished;
        goMissionNotify.Active = rewards > 0;
        lbMissionNotify.Text = $"{rewards}";
    }
}
