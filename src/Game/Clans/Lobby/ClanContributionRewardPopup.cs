namespace Game;

/// <summary>All stages of the clan's activity, and how far it has come.</summary>
public sealed class ClanContributionRewardPopup : UIPopup
{
    [Node] Label m_lbRemainTime = null!;
    [Node] StagePath path = null!;

    public static void create(ClanMainInfo info) => Open<ClanContributionRewardPopup>("clanContributionRewardPopup_ver2", isAccumulate: false).SetInfo(info);

    public void SetInfo(ClanMainInfo info)
    {
        var activity = info.activityInfo;
        KivUtils.IsEndRemainTime(info.season.endDate, m_lbRemainTime);
        // Ordinary stages first; the page turns when all of them are reached.
        var before = activity.pointRewardInfos.FindLast(s => info.isBonus && s.lv < ClanMainInfo._lvBonus);
        path.SetInfo(activity.currAllPoint, before?.point ?? 0, activity.pointRewardInfos.FindAll(s => s.lv >= ClanMainInfo._lvBonus == info.isBonus), info.isBonus);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new ClanMainInfo(data));

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_002", false);
}
