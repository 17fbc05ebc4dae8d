namespace Game;

/// <summary>A kept note that a better deck may be offered.</summary>
public sealed class TeamDeckChangeData
{
    public int teamId;
    public bool isChange;

    const string Name = nameof(TeamDeckChangeData);

    public static void Keep(int teamId, bool isChange) => JsonDataManager.SaveClass(new TeamDeckChangeData { teamId = teamId, isChange = isChange }, Name, Name, true);

    public static bool IsChanged(int teamId) => JsonDataManager.IsFileExists(Name, Name) && JsonDataManager.LoadClass<TeamDeckChangeData>(Name, Name) is { isChange: true } kept && kept.teamId == teamId;
}
