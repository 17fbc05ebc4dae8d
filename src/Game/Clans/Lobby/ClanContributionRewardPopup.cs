namespace Game;

/// <summary>All stages of the clan's activity, and how far it has come.</summary>
public sealed class ClanContributionRewardPopup : UIPopup
{
    // The template has two rows of rewards.
    const int InRow = 3, WrittenRows = 2;
    const float RowHeight = 122;

    [Node] KivRemainTimer m_remainTimer = null!;
    [Node] StagePath path = null!;
    [Node] Node frame = null!;

    public static void create(ClanMainInfo info) => Open<ClanContributionRewardPopup>("clanContributionRewardPopup_ver2", isAccumulate: false).SetInfo(info);

    public void SetInfo(ClanMainInfo info)
    {
        var activity = info.activityInfo;
        m_remainTimer.SetInfo(info.season.endDate);
        // Ordinary stages first; the page turns when all of them are reached.
        var before = activity.pointRewardInfos.FindLast(s => info.isBonus && s.lv < ClanMainInfo._lvBonus);
        var stages = activity.pointRewardInfos.FindAll(s => s.lv >= ClanMainInfo._lvBonus == info.isBonus);
        path.SetInfo(activity.currAllPoint, before?.point ?? 0, stages, info.isBonus);
        frame.SetSize(frame.Width, frame.Height + ((stages.Count + InRow - 1) / InRow - WrittenRows) * RowHeight);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new ClanMainInfo(data));

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_002", true);
}
