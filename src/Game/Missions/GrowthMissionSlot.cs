namespace Game;

/// <summary>A league to reach, or a strength, and what that pays.</summary>
public sealed class GrowthMissionSlot : Component
{
    public enum MissionState { PROGRESS, REWARD, CLEAR, NONE }

    [Node] KivSwitch switchMissionState = null!;
    [Node] TextureWidget texReward = null!;
    [Node] Label cashLabel = null!;
    [Node] Node goReward = null!;
    [Node(Optional = true)] KivSpriteChanger? leagueSpriteChanger, teamRankSpriteChanger;
    [Node(Optional = true)] KivSwitch? leagueName;
    [Node(Optional = true)] Label? teamRankLabel;
    MissionGrowth mission = null!;
    Action? then;

    public void SetInfo(MissionGrowth mission, Action then)
    {
        (this.mission, this.then) = (mission, then);
        switchMissionState.SetCase($"{(mission.isReceived ? MissionState.CLEAR : mission.isCleared ? MissionState.REWARD : mission.isProgress ? MissionState.PROGRESS : MissionState.NONE)}");
        KivUtils.SetTexture(mission.imgPath, texReward);
        cashLabel.Text = KivUtils.ConvertComma(mission.amount);
        TooltipToggle.Name(goReward, Path.GetFileNameWithoutExtension(mission.imgPath), mission.amount);
        if (leagueSpriteChanger != null) leagueSpriteChanger.SetSprite($"{mission.goalCnt}");
        if (leagueName != null) leagueName.SetCase($"{mission.goalCnt}");
        if (teamRankSpriteChanger != null) teamRankSpriteChanger.SetSprite(GameConstant.GetOverallGrade(mission.goalCnt));
        if (teamRankLabel != null) teamRankLabel.Text = KivUtils.ConvertComma(mission.goalCnt);
    }

    void OnClickGetReward()
    {
        if (mission.CanGetReward) MissionRewards.Take(mission, then);
    }
}
