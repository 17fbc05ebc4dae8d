namespace Game;

/// <summary>
/// The agreement module of this machine. A game that keeps everything here has no terms to agree to, so each start answers yes, once.
/// </summary>
public sealed class AgreementModule
{
    (string Target, string Method) agreement, device;

    public void setUserAgreeCallback(string target, string method) => agreement = (target, method);
    public void setActiveUserCallback(string target, string method) => device = (target, method);

    public void start() => start("LIVE_SERVER");
    public void start(string serverState, bool showNotice) => start(serverState);

    public void start(string serverState)
    {
        Answer(agreement, QmxActiveUserPluginInterface.USER_AGREE_SUCCESS);
        Answer(device, QmxActiveUserPluginInterface.ACTIVE_USER_GETDID_SUCCESS);
    }

    public void showUserAgreeTerms(string? url)
    {
        if (!string.IsNullOrEmpty(url)) Stage.Current.Device.Open(url);
        Answer(agreement, QmxActiveUserPluginInterface.USER_AGREE_TERMS_CLOSE);
    }

    public string getVersion() => "1";
    public string getDID() => GameContext.Instance.getDid() ?? "";

    // Nothing to show, to count or to permit.
    public void useTestServer() { }
    public void setLogged(bool isLogged) { }
    public void setEnableUserAgreeUI() { }
    public void setEnableUserAgreeUI(int colorType) { }
    public void resetUserAgree() { }
    public void onActivityStarted() { }
    public void onActivityStopped() { }
    public void setEnableRequestStoragePermission() { }
    public void showNotice(string target, string method) => PlatformModules.Answer(target, method, "0");
    public void getNoticePopupInfo(string target, string method) => PlatformModules.Answer(target, method, "");
    public void setServerId(string serverId) { }
    public void setGameLanguage(string language) { }
    public void setNetworkTimeoutSeconds(int seconds) { }
    public void requestPermissionViewData(string target, string method) => PlatformModules.Answer(target, method, "");
    public void setIsShowPermissionView(bool isShown) { }
    public void sendFunnelsLogs(string track, string tag) { }
    public void requestUserPermissions(string requests, string target, string method) => PlatformModules.Answer(target, method, "0");

    static void Answer((string Target, string Method) receiver, int code)
    {
        if (receiver.Target is not null) PlatformModules.Answer(receiver.Target, receiver.Method, code.ToString());
    }
}
