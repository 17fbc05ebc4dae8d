namespace Game;

/// <summary>Counts what the guide missions ask for.</summary>
public sealed class GuideMissionManager : SingletonBehaviour<GuideMissionManager>
{
    public void AddCountMission(MissionCounter missionCounter) => LegacyLog.Log("guide mission: " + missionCounter);
}

public abstract class MissionCounter;

public sealed class MissionCounterPlayerMaxLevel(TeamRoster roster) : MissionCounter
{
    public TeamRoster Roster => roster;
}
