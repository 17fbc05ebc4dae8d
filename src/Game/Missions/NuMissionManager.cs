namespace Game;

/// <summary>The missions of new players.</summary>
public sealed class NuMissionManager : SingletonBehaviour<NuMissionManager>
{
    public static new NuMissionManager Instance => GetOrCreateInstance();

    public Task RequestMissionStateInfo()
    {
        LegacyLog.Log("missions of new players: ask anew");
        return Task.CompletedTask;
    }
}
