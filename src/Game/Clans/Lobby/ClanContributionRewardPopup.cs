namespace Game;

/// <summary>All stages of the clan's activity, and how far it has come.</summary>
public sealed class ClanContributionRewardPopup : UIPopup
{
    [Node] Label m_lbRemainTime = null!;
    [Node("lbTotal")] Label m_lbPoint = null!;
    [Node] Sprite gauge = null!;
    [Node] Node goSlot = null!, stages = null!;
    readonly List<ClanContributionRewardPopupSlot> slots = [];

    public static void create(ClanMainInfo info) => Open<ClanContributionRewardPopup>("clanContributionRewardPopup_ver2", isAccumulate: false).SetInfo(info);

    public void SetInfo(ClanMainInfo info)
    {
        var activity = info.activityInfo;
        m_lbPoint.Text = KivUtils.ConvertComma(activity.currAllPoint);
        KivUtils.IsEndRemainTime(info.season.endDate, m_lbRemainTime);
        // Ordinary stages first; the page turns when all of them are reached.
        Rows.Fill(slots, goSlot, stages, activity.pointRewardInfos.Where(s => s.lv >= ClanMainInfo._lvBonus == info.isBonus), (slot, stage) => slot.SetInfo(stage));
        gauge.Fill = KivUtils.GetGaugeAmount(activity.currAllPoint, activity.totalAllPoint);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new ClanMainInfo(data));

    void OnClickHelp()
    {
        SoundPlayer.Instance.Play("EF_009");
        HelpPopup.create("CL_HelpClan_002", false);
    }
}
