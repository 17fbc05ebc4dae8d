namespace Game;

/// <summary>Counts what the guide missions ask for.</summary>
public sealed class GuideMissionManager : SingletonBehaviour<GuideMissionManager>
{
    public static new GuideMissionManager Instance => GetOrCreateInstance();

    public void AddCountMission(MissionCounter missionCounter) => LegacyLog.Log("guide mission: " + missionCounter);
    public void BannerShow() => LegacyLog.Log("guide mission: show the banner");
    public void BannerHide() => LegacyLog.Log("guide mission: hide the banner");
    public void SetCoreFielderId(int playerId) => LegacyLog.Log("guide mission: fielder " + playerId);
    public void SetCorePitcherId(int playerId) => LegacyLog.Log("guide mission: pitcher " + playerId);

    public Task RefreshMissionInfo()
    {
        LegacyLog.Log("guide mission: ask anew");
        return Task.CompletedTask;
    }
}

public abstract class MissionCounter;

public sealed class MissionCounterPlayerMaxLevel(TeamRoster roster) : MissionCounter
{
    public TeamRoster Roster => roster;
}
