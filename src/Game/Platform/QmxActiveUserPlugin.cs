/*
 * Translates typed calls into calls by name on a platform object that is constructed together with
 * the plugin. Arguments mostly pass through unchanged; the exceptions are the server state, which
 * StateOf turns into a platform object, and the permission view's switch, which becomes a bool.
 * Results that come later go to the object and method whose names the caller passes, not through
 * this class. The method names in the strings belong to the module, so renaming a C# method must
 * leave them alone.
 */
namespace Game;

/// <summary>Hands every call on to the agreement module.</summary>
public sealed class QmxActiveUserPlugin : QmxActiveUserPluginInterface
{
    internal const string ModuleClass = "com.dortek.module.activeuser.plugin.ActiveUserPlugin", ServerStates = "com.dortek.module.manager.ModuleManager$SERVER_STATE";

    /// <summary>
    /// Made by the field's initialiser, so PlatformModules must already be able to supply the
    /// instance and the current activity when the plugin is created.
    /// </summary>
    readonly PlatformObject activeUser = PlatformModules.Instance.Construct(ModuleClass, PlatformModules.CurrentActivity);

    public override void useTestServer() => activeUser.Call("useTestServer");
    public override void start() => activeUser.Call("start");
    /// <summary>
    /// The module knows one name, start, with different arguments: none, a state, or a state and
    /// the popup switch.
    /// </summary>
    public override void startEx(int serverState) => activeUser.Call("start", StateOf(serverState));
    public override void startWithoutNotice(int serverState, bool showNoticePopup) => activeUser.Call("start", StateOf(serverState), showNoticePopup);
    public override string getVersion() => activeUser.Call<string>("getVersion");
    public override void setLogged(bool isLogged) => activeUser.Call("setLogged", isLogged);
    public override string getDID() => activeUser.Call<string>("getDID");
    public override void setUserAgreeCallback(string objectName, string methodName) => activeUser.Call("setUserAgreeCallback", objectName, methodName);
    public override void setActiveUserCallback(string objectName, string methodName) => activeUser.Call("setActiveUserCallback", objectName, methodName);
    public override void setEnableUserAgreeUI() => activeUser.Call("setEnableUserAgreeUI");
    public override void setEnableUserAgreeUI(int colorType) => activeUser.Call("setEnableUserAgreeUI", colorType);
    /// <summary>
    /// Goes through the other overload, so the module is called with one argument either way, null
    /// standing for no address given.
    /// </summary>
    public override void showUserAgreeTerms() => showUserAgreeTerms(null);
    public override void showUserAgreeTerms(string? url) => activeUser.Call("showUserAgreeTerms", url);
    public override void resetUserAgree() => activeUser.Call("resetUserAgree");
    /// <summary>
    /// The module speaks of an activity that starts and stops where the game speaks of resuming and
    /// pausing; the two calls form a pair.
    /// </summary>
    public override void onApplicationResumed() => activeUser.Call("onActivityStarted");
    public override void onApplicationPaused() => activeUser.Call("onActivityStopped");
    public override void setEnableRequestStoragePermission() => activeUser.Call("setEnableRequestStoragePermission");
    public override void showNotice(string objectName, string methodName) => activeUser.Call("showNotice", objectName, methodName);
    public override void getNoticePopupInfo(string objectName, string methodName) => activeUser.Call("getNoticePopupInfo", objectName, methodName);
    public override void setServerId(string serverId) => activeUser.Call("setServerId", serverId);
    public override void setGameLanguage(string gameLanguage) => activeUser.Call("setGameLanguage", gameLanguage);
    public override void setNetworkTimeoutSeconds(int seconds) => activeUser.Call("setNetworkTimeoutSeconds", seconds);
    public override void requestPermissionViewData(string objectName, string methodName) => activeUser.Call("requestPermissionViewData", objectName, methodName);
    /// <summary>
    /// Only 1 turns the view on; 0, 2 or a negative number turns it off.
    /// </summary>
    public override void setPermissionViewState(int isOn) => activeUser.Call("setIsShowPermissionView", isOn == 1);
    public override void sendFunnelsLogs(string funnelsTrack, string optionTag) => activeUser.Call("sendFunnelsLogs", funnelsTrack, optionTag);
    public override void requestUserPermissions(string requests, string objectName, string methodName) => activeUser.Call("requestUserPermissions", requests, objectName, methodName);

    /// <summary>
    /// Fetches the static field of the module's state class that has the matching name. 2 gives
    /// SANDBOX_SERVER and 1 gives STAGING_SERVER; 0 and any unknown number, such as 7, fall through
    /// to LIVE_SERVER, so a new state needs its own case here.
    /// </summary>
    static PlatformObject StateOf(int serverState) => PlatformModules.Instance.Field(ServerStates, serverState switch
    {
        SANDBOX_SERVER => "SANDBOX_SERVER",
        STAGING_SERVER => "STAGING_SERVER",
        _ => "LIVE_SERVER",
    });
}
