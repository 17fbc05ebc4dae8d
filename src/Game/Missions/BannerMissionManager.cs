namespace Game;

/// <summary>The banner that shows the next mission on each screen.</summary>
public sealed class BannerMissionManager : SingletonBehaviour<BannerMissionManager>
{
    public static new BannerMissionManager Instance => GetOrCreateInstance();

    public void BannerDestroy() => LegacyLog.Log("mission banner: away");
    public Task OpenGuideMissionBanner() => Say("open");
    public Task RequestMissionInfo() => Say("ask anew");

    static Task Say(string what)
    {
        LegacyLog.Log("mission banner: " + what);
        return Task.CompletedTask;
    }
}
