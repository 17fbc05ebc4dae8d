namespace Game;

/// <summary>A guide mission and how far the club has come with it.</summary>
public sealed class MetaGuideMissionInfo : MissionInfo
{
    public const int FINAL_MISSION_STEP = 100;
    const string CorePitcher = "CORE_PIT";

    public readonly string actionCode;
    public readonly int guideMissionStep;
    public readonly List<GuideMissionRewardItem> rewardItems;

    public MetaGuideMissionInfo(MetaGuideMission meta)
    {
        (link, title, lv, goalCnt, guideMissionStep, rewardItems) = (meta.link, meta.title, meta.lv, meta.goalCnt, meta.guideMissionStep, meta.rewardItems);
        actionCode = meta.actionCode == "null" ? "" : meta.actionCode;
        isAllClearMission = actionCode == "";
    }

    /// <summary>Some name a core player, and which of his cards is meant where the club has several.</summary>
    public override string GetTitleString()
    {
        var roster = GameContext.Instance.GetRoster();
        var player = actionCode.StartsWith(CorePitcher, StringComparison.Ordinal) ? roster?.GetCorePitcher() : roster?.GetCoreFielder();
        if (player is null) return title;
        bool isOneOfSeveral = roster!.players.Exists(p => p != player && p.personId == player.personId);
        return TextFormat.Fill(title, isOneOfSeveral ? $"{player.name} ({CardTexts.Kind(player).Replace(' ', '\u00A0')})" : player.name);
    }
}
