namespace Game;

/// <summary>The game's own part of the platform: sharing is copying, and a desktop game may do what it needs.</summary>
public sealed class NativePlugin
{
    public void CallShareIntent(GameActivity activity) => SharePopup.Create(Texts.Of("Share_Message"), GameActivity.LinkWith(""), _ => { });
    public void checkPermission(GameActivity activity, string[] permissions) => PlatformModules.Answer(nameof(NativeManager), nameof(NativeManager.OnPermissionState), "0");
}
