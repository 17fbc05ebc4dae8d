namespace Game;

/// <summary>The way from one reward to the next: a bar with a milestone for each, and below it the rewards themselves.</summary>
public sealed class StagePath : Component
{
    [Node] Label lbTotal = null!;
    [Node] KivSwitch switchMilestones = null!;
    [Node] List<KivGauge> gauges = [];
    [Node] Node goSlot = null!, stages = null!;
    readonly List<ClanContributionRewardPopupSlot> slots = [];

    /// <summary>The bar begins at the points that the first reward is counted from.</summary>
    public void SetInfo(int point, int start, List<ClanPointRewardInfo> infos, bool isBonus = false)
    {
        lbTotal.Text = KivUtils.ConvertComma(point);
        Rows.Fill(slots, goSlot, stages, infos, (slot, stage) => slot.SetInfo(stage, isBonus));
        var count = $"{infos.Count}";
        switchMilestones.SetCase(switchMilestones.GetObjectByCase(count) == null ? null : count);               // the rewards tell their points, too
        var gauge = gauges.Find(g => g.Node.ActiveInTree);
        if (gauge == null) return;
        gauge._startValue = start;
        gauge.SetInfo(infos.ConvertAll(s => s.point), Math.Max(start, point), infos[^1].point);
    }
}
