namespace Game;

/// <summary>What each place of the daily pick earns, as it was shown before.</summary>
public sealed class DailyPickRewardInfoPopup : LadderRewardInfoPopup
{
    public static void create(List<RewardInfoLadder> rewards, bool isAccumulate)
    {
        var popup = Open<DailyPickRewardInfoPopup>("DailyPickRewardInfoPopup_ver1", isAccumulate);
        popup.m_listRewardInfo.AddRange(rewards);
        popup.GenerateSlotList();
    }
}
