namespace Game;

/// <summary>Counts what the guide missions ask for.</summary>
public sealed class GuideMissionManager : SingletonBehaviour<GuideMissionManager>
{
    int coreFielderId, corePitcherId;

    public static new GuideMissionManager Instance => GetOrCreateInstance();

    public void AddCountMission(MissionCounter missionCounter) => LegacyLog.Log("guide mission: " + missionCounter);
    public void BannerShow() => LegacyLog.Log("guide mission: show the banner");
    public void BannerHide() => LegacyLog.Log("guide mission: hide the banner");
    public void SetCoreFielderId(int playerId) => coreFielderId = playerId;
    public void SetCorePitcherId(int playerId) => corePitcherId = playerId;
    public bool IsCorePlayer(int playerId) => playerId == coreFielderId || playerId == corePitcherId;
    public bool IsEndMissions() => true;

    public Task RefreshMissionInfo()
    {
        LegacyLog.Log("guide mission: ask anew");
        return Task.CompletedTask;
    }
}

public abstract class MissionCounter;

/// <summary>A change of places in which the core fielder may be one of the two.</summary>
public sealed class MissionCounterCoreFielderChange(int srcPlayerId, int dstPlayerId) : MissionCounter
{
    public bool Contains(int playerId) => playerId == srcPlayerId || playerId == dstPlayerId;
}

public sealed class MissionCounterPlayerMaxLevel(TeamRoster roster) : MissionCounter
{
    public TeamRoster Roster => roster;
}
