namespace Game;

/// <summary>The points that bring a reward in the club match.</summary>
public sealed class ClubMatchRewardPopup : UIPopup
{
    [Node] KivRemainTimer timer = null!;
    [Node] StagePath path = null!;

    public static void create(ClubMatchMainInfo info) => Open<ClubMatchRewardPopup>("ClubMatchRewardPopup", isAccumulate: false).SetInfo(info);

    public void SetInfo(ClubMatchMainInfo info)
    {
        timer.SetInfo(info.season.endDate);
        path.SetInfo(info.rank.point, ClubMatchInfoMainLayer.minCompletePoint, info.pointRewardInfos);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new ClubMatchMainInfo(data));

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_002", false);
}
