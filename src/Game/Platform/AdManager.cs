namespace Game;

/// <summary>Advertisements that the player may watch for a reward.</summary>
public sealed class AdManager : SingletonBehaviour<AdManager>
{
    public static new AdManager Instance => GetOrCreateInstance();

    public void Initialize() => LegacyLog.Log("advertisements: begin");
    public void LoadAdMobRV() => LegacyLog.Log("advertisements: load");
}
