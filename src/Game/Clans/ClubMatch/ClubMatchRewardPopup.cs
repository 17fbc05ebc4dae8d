namespace Game;

/// <summary>The points that bring a reward in the club match.</summary>
public sealed class ClubMatchRewardPopup : UIPopup
{
    const int InRow = 3;                        // the version whose rewards stand in a row

    [Node] KivSwitch switchVersion = null!;
    [Node] List<KivRemainTimer> timers = [];
    [Node("path")] List<StagePath> paths = [];

    public static void create(ClubMatchMainInfo info) => Open<ClubMatchRewardPopup>("ClubMatchRewardPopup", isAccumulate: false).SetInfo(info);

    public void SetInfo(ClubMatchMainInfo info)
    {
        switchVersion.SetCase(info.version == InRow ? "ver1" : "ver2");
        foreach (var timer in timers)
        {
            timer.Node.Active = !KivUtils.IsEndRemainTime(info.season.endDate);         // the reward of the last season may still wait
            timer.SetInfo(info.season.endDate);
        }
        foreach (var path in paths) path.SetInfo(info.rank.point, ClubMatchInfoMainLayer.minCompletePoint, info.pointRewardInfos);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new ClubMatchMainInfo(data));

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_005", true);
}
