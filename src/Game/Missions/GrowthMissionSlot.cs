namespace Game;

/// <summary>A league to reach, or a strength, and what that pays.</summary>
public sealed class GrowthMissionSlot : Component
{
    public enum MissionState { PROGRESS, REWARD, CLEAR, NONE }

    [Node] KivSwitch switchMissionState = null!;
    [Node] TextureWidget texReward = null!;
    [Node] Label cashLabel = null!;
    [Node(Optional = true)] KivSpriteChanger? leagueSpriteChanger, teamRankSpriteChanger;
    [Node(Optional = true)] Label? teamRankLabel;
    MissionGrowth mission = null!;
    Action? then;

    /// <summary>Where its row begins, if this is the next step: the row then opens with it, so that each reward lies where the last one lay.</summary>
    public Node? RowStart { private get; set; }

    // as soon as the row has its length
    protected override void OnStart()
    {
        if (RowStart != null) NextFrame(() => Open(Node.GetAbove<ScrollView>()!, Node.LocalPosition.X - RowStart.LocalPosition.X));
    }

    static void Open(ScrollView row, float way)
    {
        row.ResetPosition();                    // measures it
        float rest = row.bounds.Size.X + 2 * row.panel.SoftEdge.X - row.panel.ClipSize.X;
        if (rest > 0) row.SetDragAmount(Math.Min(1, way / rest), 0, false);
    }

    public void SetInfo(MissionGrowth mission, Action then)
    {
        (this.mission, this.then) = (mission, then);
        switchMissionState.SetCase($"{(mission.isReceived ? MissionState.CLEAR : mission.isCleared ? MissionState.REWARD : mission.isProgress ? MissionState.PROGRESS : MissionState.NONE)}");
        KivUtils.SetTexture(mission.imgPath, texReward);
        cashLabel.Text = KivUtils.ConvertComma(mission.amount);
        if (leagueSpriteChanger != null) leagueSpriteChanger.SetSprite($"{mission.goalCnt}");
        if (teamRankSpriteChanger != null) teamRankSpriteChanger.SetSprite(GameConstant.GetOverallGrade(mission.goalCnt));
        if (teamRankLabel != null) teamRankLabel.Text = KivUtils.ConvertComma(mission.goalCnt);
    }

    void OnClickGetReward()
    {
        if (mission.CanGetReward) MissionRewards.Take(mission, then);
    }
}
