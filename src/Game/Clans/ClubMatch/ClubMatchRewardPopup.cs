namespace Game;

/// <summary>The points that bring a reward in the club match.</summary>
public sealed class ClubMatchRewardPopup : UIPopup
{
    [Node("lbTotal")] Label m_lbPoint = null!;
    [Node] KivRemainTimer timer = null!;
    [Node] Sprite gauge = null!;
    [Node] Node goSlot = null!, stages = null!;
    readonly List<ClanContributionRewardPopupSlot> slots = [];

    public static void create(ClubMatchMainInfo info) => Open<ClubMatchRewardPopup>("ClubMatchRewardPopup", isAccumulate: false).SetInfo(info);

    public void SetInfo(ClubMatchMainInfo info)
    {
        m_lbPoint.Text = KivUtils.ConvertComma(info.rank.point);
        timer.SetInfo(info.season.endDate);
        Rows.Fill(slots, goSlot, stages, info.pointRewardInfos, (slot, stage) => slot.SetInfo(stage));
        gauge.Fill = KivUtils.GetGaugeAmount(info.pointRewardInfos.Count(s => s.point <= info.rank.point), info.pointRewardInfos.Count);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new ClubMatchMainInfo(data));

    void OnClickHelp()
    {
        SoundPlayer.Instance.Play("EF_009");
        HelpPopup.create("CL_HelpClan_002", false);
    }
}
