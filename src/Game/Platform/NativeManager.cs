namespace Game;

/// <summary>The platform's own games service.</summary>
public sealed class NativeManager : SingletonBehaviour<NativeManager>
{
    public static new NativeManager Instance => GetOrCreateInstance();

    public void SignIn() => LegacyLog.Log("games service: sign in");
    public void ShowAchievementsUI() => Closed.Say("achievements");
}
