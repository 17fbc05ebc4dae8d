namespace Game;

/// <summary>Tries the platform's sign-in, achievements and permissions, and notes what came of it.</summary>
public sealed class GPGSTest : Component
{
    const int Steps = 10;

    [Node] Label m_result = null!;

    void OnClickLogin()
    {
        NativeManager.Instance.SignIn();
        AddLog("SignInCallback()");
        NativeManager.Instance.CheckPermission("files", OnPermissionGranted, OnPermissionDenied);
    }

    void OnClickShow() => NativeManager.Instance.ShowAchievementsUI();

    void OnClickIncrement()
    {
        foreach (var achievement in Achievements.Of(Achievements.Games)) NativeManager.Instance.IncrementAchievement(achievement.Id, Steps);
    }

    void OnClickOut() => NativeManager.Instance.SignOut();

    void OnPermissionGranted() => AddLog("OnPermissionGranted()");
    void OnPermissionDenied() => AddLog("OnPermissionDenied()");

    void AddLog(string text) => m_result.Text += text + "\n";
}
