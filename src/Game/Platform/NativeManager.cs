namespace Game;

/// <summary>What the platform has around the game: its achievements, sharing and permissions. Their answers come to its name.</summary>
public sealed class NativeManager : SingletonBehaviour<NativeManager>
{
    public delegate void PermissionGrantedCallback();
    public delegate void PermissionDeniedCallback();

    internal const string PluginClass = CsConfig.APP_ID + ".Plugin";
    const string Denied = "-1";

    public string bundleID = PluginClass;
    PermissionGrantedCallback? m_permissionGrantedCallback;
    PermissionDeniedCallback? m_permissionDeniedCallback;

    public static new NativeManager Instance => GetOrCreateInstance();

    PlatformObject Plugin => PlatformModules.Instance.OpenClass(bundleID);

    public void SignIn() => PlatformModules.CurrentActivity.Call("signInClicked");
    public void SignOut() => PlatformModules.CurrentActivity.Call("signOutclicked");
    public void ShowAchievementsUI() => PlatformModules.CurrentActivity.Call("ShowAchievementsUI");
    public void IncrementAchievement(string achievementID, int steps) => PlatformModules.CurrentActivity.Call("IncrementAchievement", achievementID, steps);
    public void OpenWeb() => Plugin.Call("CallShareIntent", PlatformModules.CurrentActivity);

    /// <summary>One step for each achievement of a series.</summary>
    public void IncrementAchievements(string series)
    {
        foreach (var achievement in Achievements.Of(series)) IncrementAchievement(achievement.Id, 1);
    }

    public void CheckPermission(string permission, PermissionGrantedCallback? grantedCallback, PermissionDeniedCallback? deniedCallback)
    {
        (m_permissionGrantedCallback, m_permissionDeniedCallback) = (grantedCallback, deniedCallback);
        Plugin.Call("checkPermission", PlatformModules.CurrentActivity, new[] { permission });
    }

    // ---- answers

    public void OnPermissionState(string mmsg)
    {
        if (mmsg == Denied) OnPermissionDenied(mmsg); else OnPermissionGranted(mmsg);
    }

    void OnPermissionGranted(string mmsg)
    {
        LegacyLog.Log("permission granted: " + mmsg);
        m_permissionGrantedCallback?.Invoke();
    }

    void OnPermissionDenied(string mmsg)
    {
        LegacyLog.Log("permission denied: " + mmsg);
        m_permissionDeniedCallback?.Invoke();
    }
}
