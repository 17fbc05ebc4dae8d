namespace Game;

/// <summary>The missions of new players.</summary>
public sealed class NuMissionManager : SingletonBehaviour<NuMissionManager>
{
    public static new NuMissionManager Instance => GetOrCreateInstance();

    public void AddCountMission(MissionCounter missionCounter) => LegacyLog.Log("mission of new players: " + missionCounter);

    public Task RequestMissionStateInfo()
    {
        LegacyLog.Log("missions of new players: ask anew");
        return Task.CompletedTask;
    }
}
