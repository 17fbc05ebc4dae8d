namespace Game;

/// <summary>A guide mission and how far the club has come with it.</summary>
public sealed class MissionInfo(MetaGuideMission meta, int count, bool isClear)
{
    public MetaGuideMission Meta => meta;
    public int Count => count;

    public bool IsClear() => isClear;

    /// <summary>Some name a core player.</summary>
    public string GetTitleString()
    {
        var roster = GameContext.Instance.GetRoster();
        var core = roster?.corePlayerIds.ElementAtOrDefault(meta.actionCode.StartsWith("CORE_PIT") ? 1 : 0) ?? 0;
        return TextFormat.Fill(meta.title, roster?.GetPlayer(core)?.name ?? "");
    }
}
