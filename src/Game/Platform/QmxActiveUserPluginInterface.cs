/*
 * Declares the calls the game can make on the agreement module and the numbers that go with them,
 * leaving the work to QmxActiveUserPlugin. Calls that take an object name and a method name return
 * nothing themselves; the pair says where the answer is to go.
 */
namespace Game;

/// <summary>The publisher's agreement module: terms, permissions, notices and the device's id.</summary>
public abstract class QmxActiveUserPluginInterface : QmxCommonPluginInterface
{
    /// <summary>
    /// Several groups share one list and reuse the same small numbers, so a value means something
    /// only within its group: 1 is at once USER_AGREE_TERMS_CLOSE, STAGING_SERVER and
    /// POPUP_NOTSHOW. The server numbers are what StateOf in QmxActiveUserPlugin distinguishes.
    /// </summary>
    public const int USER_AGREE_SUCCESS = 0, USER_AGREE_TERMS_CLOSE = 1, ACTIVE_USER_GETDID_SUCCESS = 0, ACTIVE_USER_GETDID_FAIL = 1,
        USER_AGREE_COLOR_TYPE_WHITE = 0, USER_AGREE_COLOR_TYPE_BLACK = 1, LIVE_SERVER = 0, STAGING_SERVER = 1, SANDBOX_SERVER = 2, POPUP_SHOW = 0, POPUP_NOTSHOW = 1;

    public abstract void useTestServer();
    public abstract void start();
    public abstract void startEx(int serverState);
    public abstract void startWithoutNotice(int serverState, bool showNoticePopup);
    public abstract string getVersion();
    public abstract void setLogged(bool isLogged);
    public abstract string getDID();
    public abstract void setUserAgreeCallback(string objectName, string methodName);
    public abstract void setActiveUserCallback(string objectName, string methodName);
    public abstract void setEnableUserAgreeUI();
    public abstract void setEnableUserAgreeUI(int colorType);
    public abstract void showUserAgreeTerms();
    /// <summary>
    /// The url may be null, which is also what the overload without arguments passes.
    /// </summary>
    public abstract void showUserAgreeTerms(string? url);
    public abstract void resetUserAgree();
    public abstract void onApplicationResumed();
    public abstract void onApplicationPaused();
    public abstract void setEnableRequestStoragePermission();
    public abstract void showNotice(string objectName, string methodName);
    public abstract void getNoticePopupInfo(string objectName, string methodName);
    public abstract void setServerId(string serverId);
    public abstract void setGameLanguage(string gameLanguage);
    public abstract void setNetworkTimeoutSeconds(int seconds);
    public abstract void requestPermissionViewData(string objectName, string methodName);
    /// <summary>
    /// An int used as a switch: 1 means on, and the implementation takes other values as off.
    /// </summary>
    public abstract void setPermissionViewState(int isOn);
    public abstract void sendFunnelsLogs(string funnelsTrack, string optionTag);
    public abstract void requestUserPermissions(string requests, string objectName, string methodName);
}
